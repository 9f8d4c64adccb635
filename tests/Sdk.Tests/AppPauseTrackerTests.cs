/*
 * Follows how reasons to pause come and go and what the listeners of AppPauseTracker hear of it.
 * Start begins a run and adds two persistent listeners that write into one shared list: reasons
 * with a plus or minus, the state as "paused" or "running". The tests then compare that list as a
 * whole, so the order between the two kinds of calls is checked too.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AppPauseTrackerTests
{
    /// <summary>
    /// xUnit makes a new object for each test, so the list starts empty every time.
    /// </summary>
    readonly List<string> _calls = [];

    [Fact]
    public void Leaving_the_program_is_a_pause_until_one_frame_after_the_return()
    {
        using var run = Start();

        run.Host.Pause(true);
        Assert.Equal(PauseReason.Unknown, AppPauseTracker.PauseReason);
        // Coming back does not end the pause at once. It still counts right after this call, and
        // the next frame reports the end.
        run.Host.Pause(false);
        Assert.True(AppPauseTracker.IsPaused);
        run.Host.Frames();

        Assert.Equal([$"{PauseReason.User}+", "paused", $"{PauseReason.User}-", "running"], _calls);
    }

    [Fact]
    public void An_ad_that_sends_the_program_to_the_background_is_not_the_player_leaving()
    {
        using var run = Start();

        AppPauseTracker.NotifyPause(PauseReason.Interstitial);
        run.Host.Pause(true);
        // Reasons may overlap. "paused" is heard with the first and "running" only after the last
        // has gone, and the trip to the background adds no reason of its own while the ad holds
        // the pause.
        AppPauseTracker.NotifyPause(PauseReason.Purchase);
        run.Host.Pause(false);
        run.Host.Frames(2);
        AppPauseTracker.NotifyResume(PauseReason.Interstitial);
        AppPauseTracker.NotifyResume(PauseReason.Purchase);

        Assert.Equal(["Interstitial+", "paused", "Purchase+", "Interstitial-", "Purchase-", "running"], _calls);
    }

    [Fact]
    public void A_reason_that_does_not_fit_is_logged_and_changes_nothing()
    {
        using var run = Start();
        Log.SetLogRate(LogLevel.Error);

        AppPauseTracker.NotifyPause(PauseReason.None);
        AppPauseTracker.NotifyResume(PauseReason.Purchase);
        AppPauseTracker.NotifyPause(PauseReason.Interstitial);
        // The second pause with the same reason is not counted, it only logs an error.
        AppPauseTracker.NotifyPause(PauseReason.Interstitial);

        Assert.Equal(["Interstitial+", "paused"], _calls);
        Assert.Equal(
            [
                "QUASSEL/LCYCLE: Trying to pause with reason None",
                "QUASSEL/LCYCLE: Trying to resume with a reason that was not paused with: Purchase",
                "QUASSEL/LCYCLE: Trying to pause with a reason that was already paused with: Interstitial",
            ],
            run.SdkLines(LogKind.Error));
    }

    [Fact]
    public void Plain_listeners_end_with_their_scene()
    {
        using var run = Start();
        // This listener is not persistent, so loading another scene removes it, while the two from
        // Start go on hearing.
        AppPauseTracker.AddPauseStateChangedListener(_ => _calls.Add("old scene"));
        Scenes.Load("Second");
        run.Host.Frames();

        AppPauseTracker.NotifyPause(PauseReason.Share);

        Assert.Equal(["Share+", "paused"], _calls);
    }

    ProgramRun Start()
    {
        var run = new ProgramRun();
        AppPauseTracker.AddPersistentPauseStateChangedListener(paused => _calls.Add(paused ? "paused" : "running"));
        AppPauseTracker.AddPersistentPauseReasonChangedListener((reason, paused) => _calls.Add(reason + (paused ? "+" : "-")));
        return run;
    }
}
