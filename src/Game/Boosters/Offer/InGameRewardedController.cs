/*
 * Runs the offer as a state machine that knows neither timers nor views: the bridge reports words,
 * timers and popups, the view controller reports clicks, and the side effects carry out what is
 * decided here. The way is Idle, EntryDelay, Visible, PlayingAd, Terminal, with a failed video
 * leading back from PlayingAd to Visible. Nothing leads out of Terminal. Handlers may be called at
 * any time, so those that depend on a state check it before they act.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Progress;

namespace Velk.Boosters.Offer;

/// <summary>Offers coins for a video, once in a level: it waits, counts down, and goes without a word.</summary>
public sealed class InGameRewardedController : IDismissible
{
    /// <summary>
    /// Lower settings are raised to this: a delay of 3 seconds becomes 5, while 15 stays 15.
    /// </summary>
    const int MIN_ENTRY_DELAY_SECONDS = 5;

    /// <summary>
    /// Seconds that have already caused a nod; a tick may bring the same number twice.
    /// </summary>
    readonly HashSet<int> _shakeFired = [];

    [Resolve] readonly InGameRewardedConfig _config = null!;
    [Resolve] readonly IInGameRewardedSideEffects _fx = null!;
    [Resolve] readonly ProgressTracker _progressTracker = null!;

    public enum State
    {
        Idle = 0,
        EntryDelay = 1,
        Visible = 2,
        PlayingAd = 3,
        Terminal = 4,
    }

    public State CurrentState { get; private set; }

    /// <summary>The level is left. An answer about a video may still be on its way.</summary>
    public void Dismiss() => CurrentState = State.Terminal;

    public void OnFirstWordFound()
    {
        // The bridge calls this for each found word; only the first finds Idle.
        if (CurrentState != State.Idle)
            return;
        if (_progressTracker.CurrentLevel < _config.MinLevel)
        {
            // Terminal, not Idle, so that later words don't ask again.
            CurrentState = State.Terminal;
            return;
        }
        if (_config.EntryDelaySeconds < MIN_ENTRY_DELAY_SECONDS)
        {
            ConsoleLog.Warning(
                $"[InGameRewarded] EntryDelaySeconds ({_config.EntryDelaySeconds}) below floor {MIN_ENTRY_DELAY_SECONDS}; clamping.");
        }
        CurrentState = State.EntryDelay;
        _fx.StartEntryTimer(Math.Max(_config.EntryDelaySeconds, MIN_ENTRY_DELAY_SECONDS));
    }

    public void OnEntryTimerEnd()
    {
        if (CurrentState != State.EntryDelay)
            return;
        CurrentState = State.Visible;
        // The view must open before its clock is set, since the display call does nothing without
        // a view. Setting it here shows the full time before the first tick.
        _fx.OpenView();
        _fx.StartCountdownTimer(_config.VisibleDurationSeconds);
        _fx.UpdateTimerDisplay(_config.VisibleDurationSeconds);
    }

    public void OnCountdownTick(int remainingSeconds)
    {
        if (CurrentState != State.Visible)
            return;
        _fx.UpdateTimerDisplay(remainingSeconds);
        // Only an exact match nods: with [30, 10], a tick of 30 nods once, and 29 does nothing.
        if (Array.IndexOf(_config.ShakeAtRemainingSeconds, remainingSeconds) >= 0 && _shakeFired.Add(remainingSeconds))
            _fx.PerformShake();
    }

    public void OnCountdownEnd()
    {
        if (CurrentState == State.Visible)
            Leave();
    }

    public void OnClick()
    {
        if (CurrentState != State.Visible)
            return;
        // The state changes before the video is asked for, so an answer that comes at once is
        // accepted and a second click is ignored.
        CurrentState = State.PlayingAd;
        _fx.PauseTimers();
        _fx.ShowRewardedAd(OnAdResult);
    }

    public void OnAdResult(bool success)
    {
        // A paid video ends in Terminal, so a repeated answer can't pay twice.
        if (CurrentState != State.PlayingAd)
            return;
        if (success)
        {
            _fx.GrantReward(_config.RewardCoinAmount);
            Leave();
            return;
        }
        CurrentState = State.Visible;
        _fx.UnpauseTimers();
    }

    public void OnAllWordsFound()
    {
        // Only these two states have a view to close; in the others, stopping the timers is
        // enough.
        if (CurrentState is State.Visible or State.PlayingAd)
        {
            Leave();
            return;
        }
        CurrentState = State.Terminal;
        _fx.StopAllTimers();
    }

    public void OnPopupOpenChanged(bool anyOpen)
    {
        // A popup that closes during a video must not restart the countdown; OnAdResult does that.
        if (anyOpen)
            _fx.PauseTimers();
        else if (CurrentState != State.PlayingAd)
            _fx.UnpauseTimers();
    }

    void Leave()
    {
        CurrentState = State.Terminal;
        _fx.StopAllTimers();
        _fx.CloseView();
    }
}
