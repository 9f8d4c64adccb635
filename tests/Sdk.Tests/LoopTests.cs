/*
 * Checks the work that the program does frame by frame: actions handed to the main thread, calls
 * delayed by frames or seconds, and listeners called at intervals. Nothing moves until a test asks
 * the host for frames or seconds, so the tests can look at the state between two steps. Most
 * results are gathered in _calls, in the order in which the work ran.
 */
using System;
using System.Collections.Generic;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Misc;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class LoopTests
{
    readonly List<string> _calls = [];

    [Fact]
    public async Task Work_from_another_thread_runs_in_order_at_the_next_frame_whatever_fails()
    {
        using var run = new ProgramRun();
        var main = Environment.CurrentManagedThreadId;
        Task? failing = null;
        var worker = new Thread(() =>
        {
            MainThreadDispatcher.Enqueue(() => _calls.Add(Environment.CurrentManagedThreadId == main ? "first" : "elsewhere"));
            MainThreadDispatcher.Enqueue(static () => throw new InvalidOperationException());
            // The inner action is queued while the queue is being worked off, and still runs in
            // the same frame.
            MainThreadDispatcher.Enqueue(() => MainThreadDispatcher.Enqueue(() => _calls.Add("asked for by another")));
            failing = MainThreadDispatcher.EnqueueAsync(static () => throw new ArgumentException());
        });
        worker.Start();
        // Once the thread has ended, all its work is queued and failing is set; the empty list
        // then shows that queueing runs nothing by itself.
        worker.Join();
        Assert.Empty(_calls);

        run.Host.Frames();

        Assert.Equal(["first", "asked for by another"], _calls);
        // EnqueueAsync passes the exception on through its task, unlike Enqueue, whose caller does
        // not learn of it.
        await Assert.ThrowsAsync<ArgumentException>(() => failing!);
    }

    [Fact]
    public void Work_on_the_main_thread_may_wait_for_a_thread_that_adds_more()
    {
        using var run = new ProgramRun();
        var added = new ManualResetEventSlim();
        MainThreadDispatcher.Enqueue(() =>
        {
            Task.Run(() =>
            {
                MainThreadDispatcher.Enqueue(static () => { });
                added.Set();
            });
            // If the queue stayed locked while its work runs, the other thread could not add to it
            // and this wait would end as "blocked" after five seconds instead of hanging for good.
            _calls.Add(added.Wait(TimeSpan.FromSeconds(5)) ? "added" : "blocked");
        });

        run.Host.Frames();

        Assert.Equal(["added"], _calls);
    }

    [Fact]
    public void Delayed_calls_count_frames_and_real_time_and_outlive_the_scene()
    {
        using var run = new ProgramRun();
        // The delays are asked for from within a frame, so 0 frames means this same frame and 1
        // the next.
        MainThreadDispatcher.Enqueue(() =>
        {
            CoroutineManager.InvokeAfterFrames(() => _calls.Add("at once"), 0);
            CoroutineManager.InvokeAfterFrames(() => _calls.Add("next frame"), 1);
            CoroutineManager.InvokeAfterSecondsRealtime(_calls.Add, "a second later", 1);
            CoroutineManager.Stop(CoroutineManager.InvokeAfterSecondsRealtime(_calls.Add, "stopped", 1));
        });

        run.Host.Frames();
        Assert.Equal(["at once"], _calls);
        run.Host.Frames();
        Assert.Equal(["at once", "next frame"], _calls);

        Scenes.Load("Second");
        // With the scale at 0 game time stands still, so only real time can bring the last call:
        // it is missing after 0.9 seconds and there after 1.1.
        Clock.Scale = 0;
        run.Host.Run(0.9);
        Assert.Equal(2, _calls.Count);
        run.Host.Run(0.2);
        Assert.Equal(["at once", "next frame", "a second later"], _calls);
    }

    [Fact]
    public void A_periodic_listener_hears_the_time_passed_and_rests_while_paused_unless_allowed()
    {
        using var run = new ProgramRun();
        var resting = new List<float>();
        var always = new List<float>();
        Action<float> addResting = resting.Add;
        PeriodicUpdater.AddPeriodicUpdateListener(addResting, 1, updateOnPause: false, PauseReason.All);
        PeriodicUpdater.AddPeriodicUpdateListener(always.Add, 1, updateOnPause: true, PauseReason.All);

        run.Host.Run(1.5);
        AppPauseTracker.NotifyPause(PauseReason.Purchase);
        run.Host.Run(2);
        AppPauseTracker.NotifyResume(PauseReason.Purchase);
        // The resting listener was called once in the first 1.5 seconds and not during the pause;
        // the other counted all 3.5 seconds and was called three times.
        Assert.Single(resting);
        Assert.Equal(3, always.Count);

        // Half a second was counted before the pause.
        run.Host.Run(0.6);
        Assert.Equal(2, resting.Count);
        // Listeners get the time that really passed, which may exceed the interval by a little
        // because calls come only with a frame.
        Assert.All(resting, seconds => Assert.InRange(seconds, 1, 1.05f));

        PeriodicUpdater.RemovePeriodicUpdateListener(addResting);
        run.Host.Run(3);
        Assert.Equal(2, resting.Count);
    }

    [Fact]
    public void A_periodic_listener_may_take_itself_out_and_come_back_while_called()
    {
        using var run = new ProgramRun();
        var calls = 0;
        void Restart(float seconds)
        {
            calls++;
            PeriodicUpdater.RemovePeriodicUpdateListener(Restart);
            // An interval of 0 means a call in each frame. Added again during its own call, the
            // listener must wait for the next frame, so five frames make exactly five calls.
            PeriodicUpdater.AddPeriodicUpdateListener(Restart, 0, updateOnPause: false, PauseReason.All);
        }
        PeriodicUpdater.AddPeriodicUpdateListener(Restart, 0, updateOnPause: false, PauseReason.All);

        run.Host.Frames(5);

        Assert.Equal(5, calls);
    }
}
