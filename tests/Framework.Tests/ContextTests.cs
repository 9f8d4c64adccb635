/*
 * Tests how contexts are nested, started, refreshed and ended. The bootstrap, project and scene
 * arguments of TestProgram bind services at the root, below it and in the scene, and
 * RegisterContext adds a sub-context made from a template. The tests keep a reference to a bound
 * instance to resolve through it, or pass a shared calls list to Sender and Worker, so that the
 * order of starts, events, frames and dismissals can be compared as text. Failures during a start
 * or a frame are looked for in program.Log.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class ContextTests
{
    [Fact]
    public void A_service_is_seen_from_below_and_not_from_above()
    {
        var (project, scene) = (new Speaker(), new Listener());
        using var program = new TestProgram(
            bootstrap: c => c.Register<string>().FromInstance("from the root"),
            project: c => c.Register<Speaker>().FromInstance(project).NonLazy(),
            scene: c => c.Register<Listener>().FromInstance(scene).NonLazy());

        // A look-up goes upwards from the context of the asking service: scene, project, root.
        // Nothing leads down, so the project's speaker can't find the Listener of the scene.
        Assert.Equal("from the root", scene.Resolve<string>());
        Assert.Same(project, scene.Resolve<Speaker>());
        Assert.Null(project.Resolve<Listener>(throwIfNotFound: false));
        var failure = Assert.Throws<ServiceResolutionException>(() => project.Resolve<Listener>());
        Assert.Equal(
            $"Service '{typeof(Listener)}' can not be resolved by service '{typeof(Speaker)}' located in context 'ProjectContext'.",
            failure.Message);
        Assert.Throws<ServiceNotFoundException>(() => new Speaker().Resolve<string>());
    }

    [Fact]
    public void Services_begin_in_the_order_of_their_bindings_and_hear_each_other_only_when_all_stand()
    {
        var calls = new List<string>();
        using var program = new TestProgram(project: c =>
        {
            c.RegisterEvent<Greeting>();
            c.Register<Sender>("first").FromInstance(new Sender("first", calls)).NonLazy();
            // Bound without NonLazy and resolved by nobody, so it never begins and is missing from
            // the calls.
            c.Register<Sender>("unused").FromInstance(new Sender("unused", calls));
            c.Register<Sender>("second").FromInstance(new Sender("second", calls)).NonLazy();
            c.RegisterContext().FromPrefab(TestProgram.ContextTemplate(
                "Inner", inner => inner.Register<Sender>().FromInstance(new Sender("inner", calls)).NonLazy()));
        });

        // Each Sender sends before it follows, yet "first" hears its own greeting: events are held
        // until the services of the project and of the inner context have begun. They are then
        // delivered in the order they were sent, each to the listeners in the order they followed.
        Assert.Equal(
            [
                "first begins", "second begins", "inner begins",
                "first hears first", "second hears first", "inner hears first",
                "first hears second", "second hears second", "inner hears second",
                "first hears inner", "second hears inner", "inner hears inner",
            ],
            calls);
    }

    [Fact]
    public void A_context_refreshes_its_services_every_frame_and_dismisses_them_at_its_end()
    {
        var calls = new List<string>();
        using var program = new TestProgram(scene: c =>
        {
            // The failing worker comes first, so that "b" in the calls shows that one failure
            // doesn't cost the others their turn.
            c.Register<Worker>("a").FromInstance(new Worker("a", calls, fails: true)).NonLazy();
            c.Register<Worker>("b").FromInstance(new Worker("b", calls, fails: false)).NonLazy();
        });

        program.Host.Frames();
        // The frame after this load ends the old scene without another refresh, so each worker
        // works once, not twice.
        Scenes.Load("Second");
        program.Host.Frames();

        Assert.Equal(["a works", "b works", "a leaves", "b leaves"], calls);
        Assert.Contains("a cannot work", program.Log);
    }

    [Fact]
    public void A_development_build_too_dismisses_every_service_of_a_scene_that_ends()
    {
        var calls = new List<string>();
        using var program = new TestProgram(isDevelopment: true, scene: c =>
        {
            c.Register<Worker>("a").FromInstance(new Worker("a", calls, fails: true)).NonLazy();
            c.Register<Worker>("b").FromInstance(new Worker("b", calls, fails: false)).NonLazy();
        });
        Assert.NotNull(SceneContextCreator.sceneContext);

        Scenes.Load("Second");
        program.Host.Frames();

        Assert.Equal(["a leaves", "b leaves"], calls);
        Assert.Contains("a cannot leave", program.Log);
        Assert.Null(SceneContextCreator.sceneContext);
    }

    [Fact]
    public void A_failed_start_takes_neither_events_nor_services_from_the_others()
    {
        var calls = new List<string>();
        var sender = new Sender("project", calls);
        using var program = new TestProgram(
            bootstrap: c =>
            {
                c.Register<string>().FromInstance("from the root");
                // The root has no Speaker, so filling the marked field fails while the root
                // starts. The exception goes to the log and the program is still built.
                c.Register<NeedsSpeaker>().FromNew().NonLazy();
            },
            project: c =>
            {
                c.RegisterEvent<Greeting>();
                c.Register<Sender>().FromInstance(sender).NonLazy();
            });
        Assert.Contains(nameof(ServiceResolutionException), program.Log);

        // Read for its effect, not its value: the project context has to stand before the calls
        // are compared.
        _ = RootContextCreator.ProjectContext;

        Assert.Equal(["project begins", "project hears project"], calls);
        Assert.Equal("from the root", sender.Resolve<string>());
    }

    [Fact]
    public void A_parent_offers_what_its_sub_context_exposes_and_refuses_a_second_offer()
    {
        static Template<Context> Inner(string text) => TestProgram.ContextTemplate("Inner", c =>
        {
            c.Register<string>().FromInstance(text);
            // Bound below but not exposed, so the listener in the parent must not find it.
            c.Register<Speaker>().FromNew();
        });
        var speaker = new Listener();
        // Ends before the second program starts, because the contexts are reached through static
        // members.
        using (new TestProgram(project: c =>
        {
            c.Register<Listener>().FromInstance(speaker).NonLazy();
            c.RegisterContext().FromPrefab(Inner("from below")).Expose<string>();
        }))
        {
            Assert.Equal("from below", speaker.Resolve<string>());
            Assert.Null(speaker.Resolve<Speaker>(throwIfNotFound: false));
        }

        using var twice = new TestProgram(project: c =>
        {
            c.RegisterContext().FromPrefab(Inner("one")).Expose<string>();
            c.RegisterContext().FromPrefab(Inner("two")).Expose<string>();
        });
        // Both inner contexts offer a string without an id. The second offer is refused with a
        // message in the log, and the constructor doesn't throw.
        Assert.Contains("Service 'System.String' is already adopted.", twice.Log);
    }

    [Fact]
    public void The_roots_and_their_sub_contexts_outlive_the_scene()
    {
        var calls = new List<string>();
        using var program = new TestProgram(
            project: c => c.RegisterContext().FromPrefab(TestProgram.ContextTemplate(
                "Inner", inner => inner.Register<Worker>().FromInstance(new Worker("inner", calls, fails: false)).NonLazy())));

        Scenes.Load("Second");
        // Two frames give two refreshes and no "inner leaves": the sub-context belongs to the
        // project, not to the scene.
        program.Host.Frames(2);

        Assert.Equal(["inner works", "inner works"], calls);
    }

    sealed class Greeting(string from) : Event
    {
        public string From => from;
    }

    sealed class Listener;

    sealed class NeedsSpeaker
    {
        [Resolve] readonly Speaker _speaker = null!;

        public Speaker Speaker => _speaker;
    }

    sealed class Sender(string name, List<string> calls) : IInitializable
    {
        public void Initialize()
        {
            calls.Add($"{name} begins");
            this.SendEvent(new Greeting(name));
            this.FollowEvent<Greeting>(greeting => calls.Add($"{name} hears {greeting.From}"));
        }
    }

    sealed class Worker(string name, List<string> calls, bool fails) : IRefreshable, IDismissible
    {
        public void Refresh()
        {
            calls.Add($"{name} works");
            if (fails)
                throw new InvalidOperationException($"{name} cannot work");
        }

        public void Dismiss()
        {
            calls.Add($"{name} leaves");
            if (fails)
                throw new InvalidOperationException($"{name} cannot leave");
        }
    }
}
