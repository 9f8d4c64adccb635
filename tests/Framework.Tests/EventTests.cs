/*
 * Pins down when, in which order and to whom events are delivered. Start binds _speaker in the
 * project context and registers A to D, C and D also under their interfaces; the tests then follow
 * and send through _speaker and compare the names gathered in _calls. Hear sends its answers
 * before it notes its own name, so an event delivered at once would show up ahead of its cause.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class EventTests
{
    readonly List<string> _calls = [];
    readonly Speaker _speaker = new();

    [Fact]
    public void Listeners_are_called_by_order_and_then_as_they_came()
    {
        using var program = Start();
        Action early = () => _calls.Add("early");
        _speaker.FollowEvent<A>(() => _calls.Add("last"), invocationOrder: 1);
        _speaker.FollowEvent<A>(early);
        _speaker.FollowEvent<A>(() => _calls.Add("later"));
        _speaker.FollowEvent<A>(a => _calls.Add($"first with {a.Text}"), invocationOrder: -1);

        _speaker.SendEvent(new A("text"));
        Assert.Equal(["first with text", "early", "later", "last"], _calls);

        // A new listener takes the place that one of its order has left.
        _calls.Clear();
        _speaker.UnfollowEvent<A>(early);
        _speaker.FollowEvent<A>(() => _calls.Add("new"));
        _speaker.SendEvent(new A(""));
        // Leaves out the first entry, the text of the listener with order -1. "new" stands where
        // "early" was, ahead of "later", although it was added after it.
        Assert.Equal(["new", "later", "last"], _calls[1..]);
    }

    [Fact]
    public void What_listeners_send_waits_for_the_event_in_progress_and_goes_before_what_waited_already()
    {
        using var program = Start();
        _speaker.FollowEvent<A>(() => Hear("A", new B(), new C()));
        _speaker.FollowEvent<A>(() => Hear("A again"));
        _speaker.FollowEvent<B>(() => Hear("B", new D()));
        _speaker.FollowEvent<C>(() => Hear("C"));
        _speaker.FollowEvent<D>(() => Hear("D"));

        // The first listener of A sends B and C, which wait until "A again" is done. B then sends
        // D, and D goes ahead of C, which was waiting already: B, D, C.
        _speaker.SendEvent(new A(""));

        Assert.Equal(["A", "A again", "B", "D", "C"], _calls);
    }

    [Fact]
    public void Events_held_during_a_start_are_delivered_one_after_the_other()
    {
        using var program = new TestProgram(project: c =>
        {
            c.RegisterEvent<A>();
            c.RegisterEvent<B>();
            c.Register<Chain>().FromInstance(new Chain(_calls)).NonLazy();
        });

        Assert.Equal(["A", "A again", "B"], _calls);
    }

    [Fact]
    public void A_listener_is_known_by_its_object_and_method()
    {
        using var program = Start();
        var other = new Counter();
        var counter = new Counter();
        _speaker.FollowEvent<A>(counter.Count);
        _speaker.FollowEvent<A>(other.Count);
        // Writing counter.Count makes a new delegate each time, so listeners are compared by
        // object and method, here and in UnfollowEvent. The same pair twice is refused, while the
        // same method on another object is a listener of its own.
        Assert.Throws<ArgumentException>(() => _speaker.FollowEvent<A>(counter.Count));

        _speaker.UnfollowEvent<A>(counter.Count);
        _speaker.SendEvent(new A(""));

        Assert.Equal((0, 1), (counter.Total, other.Total));
    }

    [Fact]
    public void Following_an_interface_follows_the_events_registered_with_it()
    {
        using var program = Start();
        Action<ILetter> listener = letter => _calls.Add(letter.GetType().Name);
        _speaker.FollowEvent(listener);

        _speaker.SendEvent(new C());
        _speaker.SendEvent(new D());
        // Sent under the interface type the event reaches nobody, though it doesn't throw either;
        // the one "D" in the calls comes from the send before.
        _speaker.SendEvent<ILetter>(new D());
        _speaker.UnfollowEvent(listener);
        _speaker.SendEvent(new D());

        Assert.Equal(["C", "D"], _calls);
        Assert.Throws<EventResolutionException>(() => _speaker.SendEvent(new Unknown()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_listener_never_stops_the_events_that_follow(bool isDevelopment)
    {
        using var program = Start(isDevelopment);
        _speaker.FollowEvent<A>(() => throw new InvalidOperationException("broken on purpose"));
        _speaker.FollowEvent<B>(() => Hear("B"));

        // A development build shows the failure at once.
        var failure = Record.Exception(() => _speaker.SendEvent(new A("")));
        // If the failed event still counted as in progress, this one would be left waiting. B has
        // to be heard in both kinds of build.
        _speaker.SendEvent(new B());

        Assert.Equal(isDevelopment, failure is InvalidOperationException);
        Assert.Equal(["B"], _calls);
    }

    TestProgram Start(bool isDevelopment = false) => new(isDevelopment: isDevelopment, project: c =>
    {
        c.Register<Speaker>().FromInstance(_speaker).NonLazy();
        c.RegisterEvent<A>();
        c.RegisterEvent<B>();
        c.RegisterEvent<C>(includeInterfaces: true);
        c.RegisterEvent<D>(includeInterfaces: true);
    });

    void Hear(string name, params Event[] answers)
    {
        foreach (var answer in answers)
        {
            // SendEvent takes the event type from the variable, so each answer is cast to its own
            // class; passed as Event it would be sent under that type.
            if (answer is B b)
                _speaker.SendEvent(b);
            if (answer is C c)
                _speaker.SendEvent(c);
            if (answer is D d)
                _speaker.SendEvent(d);
        }
        _calls.Add(name);
    }

    interface ILetter : IEvent;

    sealed class A(string text) : Event
    {
        public string Text => text;
    }

    sealed class B : Event;

    sealed class C : Event, ILetter;

    sealed class D : Event, ILetter;

    sealed class Unknown : Event;

    sealed class Counter
    {
        public int Total { get; private set; }

        public void Count() => Total++;
    }

    sealed class Chain(List<string> calls) : IInitializable
    {
        public void Initialize()
        {
            this.FollowEvent<A>(() =>
            {
                // Sent while A, itself held during the start, is being delivered, so B has to wait
                // until "A again" is done.
                this.SendEvent(new B());
                calls.Add("A");
            });
            this.FollowEvent<A>(() => calls.Add("A again"));
            this.FollowEvent<B>(() => calls.Add("B"));
            this.SendEvent(new A(""));
        }
    }
}
