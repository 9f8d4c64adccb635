/*
 * Checks that sending events, resolving services and running a frame in which nothing changes
 * allocate no managed memory on the calling thread. Each test starts a TestProgram in which
 * _speaker is bound as a non-lazy instance, so that the test can send, resolve or start timers
 * through it, and then hands the work to AssertFree, which measures it.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

/// <summary>What happens all the time in play must leave nothing for the garbage collector.</summary>
public sealed class AllocationTests
{
    readonly Speaker _speaker = new();

    [Fact]
    public void Events_and_look_ups_allocate_nothing()
    {
        using var program = new TestProgram(
            bootstrap: c =>
            {
                c.RegisterEvent<Tick>();
                c.Register<string>().FromInstance("far");
            },
            scene: c => c.Register<Speaker>().FromInstance(_speaker).NonLazy());
        var heard = 0;
        for (var i = 0; i < 10; i++)
        {
            // Without this copy the ten closures would share i and each add 10; with it they add 0
            // to 9, which makes 45 for a send.
            var step = i;
            _speaker.FollowEvent<Tick>(() => heard += step);
        }
        var tick = new Tick();

        AssertFree(() => _speaker.SendEvent(tick));
        AssertFree(() => _speaker.Resolve<string>());
        Assert.NotEqual(0, heard);
    }

    [Fact]
    public void A_frame_without_news_allocates_nothing()
    {
        using var program = new TestProgram(project: c =>
        {
            c.Register<Speaker>().FromInstance(_speaker).NonLazy();
            c.RegisterTimer<Countdown>();
        });
        var countdown = new Countdown();
        countdown.Setup(new DateTime(2030, 1, 1), UpdateType.TwoMostSignificant);
        _speaker.StartTimer(countdown);

        AssertFree(() => program.Host.Frames());
    }

    internal static void AssertFree(Action action)
    {
        // Runs 50 times unmeasured first, so that one-time costs such as compiling and filling
        // caches don't count.
        for (var i = 0; i < 50; i++)
            action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            action();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    sealed class Tick : Event;

    sealed class Countdown : UpdatingTimer;
}
