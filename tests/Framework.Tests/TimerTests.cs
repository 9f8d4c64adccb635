/*
 * Checks timers against a clock that the tests move by hand. The clock is registered in the
 * bootstrap context as the time provider, the timers in the project context, and commands go
 * through the speaker. Pass sets the clock and then lets the program run, so timers notice a
 * change of time only there. Bells count their rings in each test, while the constructor follows
 * every countdown and collects the time left at each tick.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class TimerTests : IDisposable
{
    readonly TestProgram _program;
    readonly Speaker _speaker = new();
    readonly Watch _watch = new();
    readonly List<TimeSpan> _ticks = [];

    public TimerTests()
    {
        _program = new TestProgram(
            bootstrap: c => c.Register<Watch>().FromInstance(_watch).To<ITimerProvider>(),
            project: c =>
            {
                c.Register<Speaker>().FromInstance(_speaker).NonLazy();
                c.RegisterTimer<Bell>();
                c.RegisterTimer<Countdown>();
            });
        _speaker.FollowTimer<Countdown>(timer => _ticks.Add(timer.TimeLeftRounded));
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_timer_rings_once_at_its_end_by_the_program_clock_and_leaves_out_pauses()
    {
        var rings = 0;
        _speaker.FollowTimer<Bell>(() => rings++);
        _speaker.StartTimer(Ringing(minutes: 5));
        // One timer of a kind can run at a time, and a refused start leaves the running bell as it
        // was.
        Assert.Throws<TimerAlreadyStartedException>(() => _speaker.StartTimer(Ringing(minutes: 1)));
        // The bell is not paused, so this must change nothing.
        _speaker.UnpauseTimer<Bell>();

        Pass(minutes: 4);
        _speaker.PauseTimer<Bell>();
        Pass(minutes: 10);
        _speaker.UnpauseTimer<Bell>();
        // Four minutes ran before the pause and half a minute after it, which makes 4.5 of 5. The
        // ten paused minutes do not count.
        Pass(minutes: 0.5);
        Assert.Equal(0, rings);

        Pass(minutes: 1);
        // The bell rang in the pass before, 5.5 minutes in. This one shows that it does not ring
        // again.
        Pass(minutes: 1);
        Assert.Equal(1, rings);
        // The bell that rang no longer blocks its kind, so no stop is needed. An end that already
        // lies in the past rings on the next pass.
        _speaker.StartTimer(Ringing(minutes: -1));
        Pass(minutes: 0);
        Assert.Equal(2, rings);
    }

    [Fact]
    public void A_listener_may_start_the_next_timer_of_the_same_kind()
    {
        var rings = 0;
        _speaker.FollowTimer<Bell>(() =>
        {
            rings++;
            // Stops the kind while its own bell is ringing, which clears the way for the start in
            // the next line.
            _speaker.StopTimer<Bell>();
            _speaker.StartTimer(Ringing(minutes: 1));
        });
        _speaker.StartTimer(Ringing(minutes: 0));

        Pass(minutes: 0);
        // The new bell is due in a minute, so running again at the same time must not ring it.
        Pass(minutes: 0);
        Assert.Equal(1, rings);
        Pass(minutes: 1);
        Assert.Equal(2, rings);
    }

    /// <summary>
    /// The last number is the expected gap between ticks in minutes. With 48 hours left, days and
    /// hours are shown and change hourly; with 24, the next change is one of minutes; with one
    /// hour, it is one of seconds.
    /// </summary>
    [Theory]
    [InlineData(UpdateType.TwoMostSignificant, 48, 60)]
    [InlineData(UpdateType.TwoMostSignificant, 24, 1)]
    [InlineData(UpdateType.TwoMostSignificant, 1, 1 / 60.0)]
    [InlineData(UpdateType.DayCappedSecondly, 25, 60)]
    [InlineData(UpdateType.DayCappedSecondly, 24, 1 / 60.0)]
    [InlineData(UpdateType.Minutely, 48, 1)]
    public void A_countdown_ticks_as_often_as_its_display_changes(UpdateType type, double hoursLeft, double minutesToTick)
    {
        var countdown = new Countdown();
        countdown.Setup(_watch.Now.AddHours(hoursLeft), type);
        _speaker.StartTimer(countdown);

        Pass(minutes: 0);
        // The first tick comes at once. Nine tenths of the gap must bring no second one, and 0.11
        // more makes 1.01 gaps, just past it: 54 and then 60.6 minutes for a gap of 60.
        Pass(minutesToTick * 0.9);
        Assert.Single(_ticks);
        Pass(minutesToTick * 0.11);
        Assert.Equal(2, _ticks.Count);
    }

    [Fact]
    public void A_countdown_that_was_away_ticks_once_and_ends_at_zero()
    {
        var countdown = new Countdown();
        countdown.Setup(_watch.Now.AddHours(2), UpdateType.Secondly);
        // A countdown can be set up only once.
        Assert.Throws<InvalidOperationException>(() => countdown.Setup(_watch.Now));
        _speaker.StartTimer(countdown);

        Pass(minutes: 0);
        Pass(minutes: 60);
        // Goes 30 minutes past the end. The time left is held at zero instead of turning negative,
        // and the pass after it adds no tick.
        Pass(minutes: 90);
        Pass(minutes: 1);

        Assert.Equal([TimeSpan.FromHours(2), TimeSpan.FromHours(1), TimeSpan.Zero], _ticks);
    }

    [Fact]
    public void A_countdown_goes_on_when_the_clock_is_set_back()
    {
        var countdown = new Countdown();
        countdown.Setup(_watch.Now.AddHours(2), UpdateType.Secondly);
        _speaker.StartTimer(countdown);

        Pass(minutes: 0);
        // The end time stands, so a clock set back by 30 minutes leaves 150 instead of 120. A next
        // tick still bound to the old time would keep the countdown silent for half an hour.
        Pass(minutes: -30);
        Pass(minutes: 0);
        Pass(minutes: 1);

        Assert.Equal([TimeSpan.FromMinutes(120), TimeSpan.FromMinutes(150), TimeSpan.FromMinutes(149)], _ticks);
    }

    [Fact]
    public void A_countdown_begins_although_the_clock_was_set_back_since_its_start()
    {
        var countdown = new Countdown();
        countdown.Setup(_watch.Now.AddHours(2), UpdateType.Secondly);
        _speaker.StartTimer(countdown);

        // The clock moves back before the first pass, so the very first tick already shows 150
        // minutes.
        Pass(minutes: -30);

        Assert.Equal([TimeSpan.FromMinutes(150)], _ticks);
    }

    /// <summary>
    /// The interval is in milliseconds and the countdown lasts five seconds. Steps of two seconds
    /// give 5, 3, 1 and no tick at zero, because the next would fall after the end. An interval of
    /// 0 gives only the first and the last tick.
    /// </summary>
    [Theory]
    [InlineData(1000, new[] { 5, 4, 3, 2, 1, 0 })]
    [InlineData(2000, new[] { 5, 3, 1 })]
    [InlineData(0, new[] { 5, 0 })]
    public void A_countdown_that_makes_up_for_missed_ticks_counts_from_its_start(long interval, int[] secondsLeft)
    {
        var countdown = new Countdown();
        countdown.Setup(_watch.Now.AddSeconds(5), interval, skipMissedInvocations: false);
        _speaker.StartTimer(countdown);

        Pass(minutes: 0);
        // One jump far past the end, so the ticks after the first are all made up for in this
        // pass.
        Pass(minutes: 10);

        Assert.Equal(secondsLeft.Select(s => (double)s), _ticks.Select(t => Math.Round(t.TotalSeconds)));
    }

    void Pass(double minutes)
    {
        // The clock has to move before the frames run, or the timers would see the old time. Zero
        // runs the program without moving it, and a negative value sets it back.
        _watch.Now = _watch.Now.AddMinutes(minutes);
        _program.Host.Frames();
    }

    Bell Ringing(double minutes)
    {
        var bell = new Bell();
        // Setup takes a moment, not a duration, so the end is counted from the clock as it stands
        // at this call.
        bell.Setup(_watch.Now.AddMinutes(minutes));
        return bell;
    }

    sealed class Bell : Timer;

    sealed class Countdown : UpdatingTimer;

    sealed class Watch : ITimerProvider
    {
        public DateTime Now { get; set; } = new(2026, 6, 15, 12, 0, 0);

        public bool IsServerTime => true;
    }
}
