/*
 * Starts a headless program in each test and steps its host by frames or seconds to see when the
 * loader hold ends. The tests check who is told of that end, that a failing listener does not
 * block it, and how a failing service is logged. Listeners write to _calls, so its order is the
 * order in which they were told.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class StartTests
{
    readonly List<string> _calls = [];

    [Fact]
    public void The_game_may_begin_within_a_few_frames_and_everyone_who_waits_hears_it_first()
    {
        using var run = new ProgramRun();
        // This listener adds another one while it is being told; the added one must still be
        // heard, and the hold must still read True at that moment.
        Initializer.AddLoaderHoldCompletedListener(() =>
        {
            _calls.Add($"waiting, held: {Initializer.LoaderHoldRequired()}");
            Initializer.AddLoaderHoldCompletedListener(() => _calls.Add("added while told"));
        });
        Initializer.AddLoaderHoldCompletedListener(null);
        Assert.Empty(_calls);

        run.Host.Frames(4);
        Assert.False(Initializer.LoaderHoldRequired());
        Initializer.AddLoaderHoldCompletedListener(() => _calls.Add("too late to wait"));

        Assert.Equal(["waiting, held: True", "added while told", "too late to wait"], _calls);
    }

    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 1)]
    public void A_fetch_that_never_ends_holds_the_game_up_for_a_limited_time_without_pauses(bool isOnline, float limit)
    {
        using var run = new ProgramRun(isOnline: isOnline, beforeStart: static () => OnlineServices.FetchTime = double.PositiveInfinity);

        // Paused time does not count: for a limit of 6, 3 + 2.9 = 5.9 seconds count and the hold
        // stays; 0.3 more make 6.2 and it is gone.
        run.Host.Run(limit / 2);
        AppPauseTracker.NotifyPause(PauseReason.Purchase);
        run.Host.Run(10);
        AppPauseTracker.NotifyResume(PauseReason.Purchase);
        run.Host.Run(limit / 2 - 0.1);
        Assert.True(Initializer.LoaderHoldRequired());

        run.Host.Run(0.3);
        Assert.False(Initializer.LoaderHoldRequired());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_listener_that_fails_does_not_keep_the_game_from_beginning(bool isDevelopment)
    {
        using var run = new ProgramRun(isDevelopment);
        Initializer.AddLoaderHoldCompletedListener(static () => throw new InvalidOperationException());

        run.Host.Frames(4);

        Assert.False(Initializer.LoaderHoldRequired());
    }

    [Fact]
    public void A_service_that_fails_to_start_is_named_in_the_log()
    {
        using var run = new ProgramRun();
        Log.SetLogRate(LogLevel.Error);

        Assert.False(Initializer.Try(Broken));

        Assert.StartsWith("QUASSEL/DATA: Velk.Tests.Sdk.StartTests.Broken method is broken:\nSystem.NotSupportedException: why", run.SdkLines(LogKind.Error)[0]);
    }

    /// <summary>
    /// The expected log line contains the full name of this method, so renaming it, the class or
    /// the namespace fails the test.
    /// </summary>
    static void Broken() => throw new NotSupportedException("why");
}
