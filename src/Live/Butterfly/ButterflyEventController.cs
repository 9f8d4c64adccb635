/*
 * Runs the life of the butterfly as a state machine: Idle, Catching, Waiting, Ready, and back to
 * Idle. Callers start, count down and end the catch; the timer then ends the rest through
 * ExpireWaiting, and ResetToIdle closes the round once the gift is dealt with. The fields here
 * last as long as the scene, the session carries a rest into the next scene, and the data manager
 * stores counts and the waiting gift. Initialize rebuilds the state from those two, and changes of
 * state are announced as a full snapshot.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Statistics;

namespace Velk.Butterfly;

/// <summary>Knows where the butterfly is, and tells everyone when that changes. There is at most one.</summary>
public sealed class ButterflyEventController : IInitializable, IDismissible
{
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;
    [Resolve] readonly ButterflyEventSession _session = null!;
    [Resolve] readonly ButterflyAudioSource _sounds = null!;
    [Resolve] readonly StatsService _stats = null!;

    /// <summary>
    /// Set only while the timer runs. Null outside a rest, and also during a rest of zero seconds.
    /// </summary>
    DateTime? _restEnd;

    public ButterflyState State { get; private set; }

    public ButterflyColor? ActiveColor { get; private set; }

    /// <summary>The word that it sits on.</summary>
    public string? CatchingWord { get; private set; }

    public int CatchingMovesLeft { get; private set; }

    public void Initialize()
    {
        this.FollowStream<SceneLoadingStream>(LeaveLevel, SceneLoadingStream.Order.First);
        this.FollowTimer<ButterflyEventUpdateTimer>(Tick);
        // A stored gift goes before a rest in the session. With neither, the state stays Idle.
        if (_data.Data.ReadyRewardColor is not ButterflyColor.None and var ready)
            (State, ActiveColor) = (ButterflyState.Ready, ready);
        else if (_session.WaitingColor is { } resting)
            GoOnResting(resting);
        RequestRefresh();
    }

    public void Dismiss()
    {
        // The rest stands still between scenes: with 120 seconds left here, the next scene's
        // Initialize starts a new timer of 120 seconds.
        if (State == ButterflyState.Waiting && _restEnd != null)
            _session.WaitingRemainingSeconds = (float)Math.Max(0, RestLeft.TotalSeconds);
        this.UnfollowStream<SceneLoadingStream>(LeaveLevel);
        this.UnfollowTimer<ButterflyEventUpdateTimer>(Tick);
        this.StopTimer<ButterflyEventUpdateTimer>();
    }

    /// <summary>How the butterfly stands now.</summary>
    public ButterflyEventStateRefreshEvent Snapshot()
    {
        var data = _data.Data;
        // Without an end time, as when FinalizeCatch announces a rest of zero seconds, the
        // remaining time comes from the session.
        return new()
        {
            State = State,
            ActiveColor = ActiveColor,
            CatchingMovesLeft = CatchingMovesLeft,
            WaitingRemaining = State != ButterflyState.Waiting ? TimeSpan.Zero
                : _restEnd != null ? RestLeft : TimeSpan.FromSeconds(_session.WaitingRemainingSeconds),
            ReadyRewardColor = data.ReadyRewardColor == ButterflyColor.None ? null : data.ReadyRewardColor,
            OrangeCount = data.OrangeCount,
            GoldenCount = data.GoldenCount,
            PurpleCount = data.PurpleCount,
            BlueCount = data.BlueCount,
        };
    }

    public void RequestRefresh() => this.SendEvent(Snapshot());

    /// <summary>
    /// Replaces whatever state there was, so call it only when no butterfly rests or has left a
    /// gift.
    /// </summary>
    public void StartCatching(ButterflyColor color, string word)
    {
        (State, ActiveColor, CatchingWord, CatchingMovesLeft) = (ButterflyState.Catching, color, word, _config.CatchMoveBudget);
        RequestRefresh();
    }

    public void DecrementMoves()
    {
        if (State != ButterflyState.Catching)
            return;
        // Reaching 0 does not change the state; the butterfly leaves only through EscapeButterfly.
        CatchingMovesLeft = Math.Max(0, CatchingMovesLeft - 1);
        RequestRefresh();
    }

    public void EscapeButterfly()
    {
        // A rest or a waiting gift is left alone, so going to the menu loses only a butterfly that
        // was not caught yet.
        if (State != ButterflyState.Catching)
            return;
        (State, ActiveColor, CatchingWord, CatchingMovesLeft) = (ButterflyState.Idle, null, null, 0);
        RequestRefresh();
    }

    /// <summary>Its word was found: it rests, and leaves something afterwards.</summary>
    public void FinalizeCatch(PCGRandom rng)
    {
        if (State != ButterflyState.Catching || ActiveColor is not { } color)
            return;
        // The count goes up only in ExpireWaiting, so the very first butterfly still finds a total
        // of zero here and gets the short first wait.
        var rest = DecideWaitSeconds(_config, _data.Data, color, rng);
        (_session.WaitingColor, _session.WaitingRemainingSeconds) = (color, rest);
        (State, CatchingWord, CatchingMovesLeft) = (ButterflyState.Waiting, null, 0);
        if (rest > 0)
            Rest(rest);
        // Followers see Waiting even when the rest is zero; ExpireWaiting needs that state and
        // then announces Ready.
        RequestRefresh();
        if (rest <= 0)
            ExpireWaiting();
    }

    public static float DecideWaitSeconds(ButterflyEventConfig config, ButterflyEventData data, ButterflyColor color, PCGRandom rng)
    {
        if (config.SkipCountdown)
            return 0;
        if (data.IsFirstButterfly)
            return config.FirstButterflyWaitSeconds;
        var (min, max) = config.GetWaitMinutesRange(color);
        // The + 1 lets the longest time be drawn too: a range of 3 to 5 gives 180, 240 or 300
        // seconds.
        return rng.NextInt(min, max + 1) * 60;
    }

    public void ExpireWaiting()
    {
        // A second call finds the state changed and does nothing, so a catch is counted once.
        if (State != ButterflyState.Waiting || ActiveColor is not { } color)
            return;
        // Both data calls save by themselves; they are wrapped together because the count and its
        // gift belong to the same catch.
        PersistentData.SaveTogether(() =>
        {
            _data.IncrementCount(color);
            _stats.Record("butterfly", 1);
            _data.SetReadyReward(color);
        });
        EndRest();
        State = ButterflyState.Ready;
        _sounds.PlayGiftReady();
        RequestRefresh();
    }

    /// <summary>The gift has been seen: the next one may come.</summary>
    public void ResetToIdle()
    {
        // After TakeReadyReward the colour is None already, and this call must then be skipped: it
        // would wipe the id and the taken colour, by which the data manager can bring the gift
        // back at the next load.
        if (_data.Data.ReadyRewardColor != ButterflyColor.None)
            _data.SetReadyReward(null);
        (State, ActiveColor) = (ButterflyState.Idle, null);
        RequestRefresh();
    }

    TimeSpan RestLeft => _restEnd is { } end && end > DateExtension.Now ? end - DateExtension.Now : TimeSpan.Zero;

    void GoOnResting(ButterflyColor color)
    {
        ActiveColor = color;
        // With no time left, or with the countdown switched off, the gift is given right here.
        // Initialize sends the refresh afterwards.
        if (_session.WaitingRemainingSeconds > 0 && !_config.SkipCountdown)
        {
            State = ButterflyState.Waiting;
            Rest(_session.WaitingRemainingSeconds);
            return;
        }
        // Its rest ended between two scenes.
        PersistentData.SaveTogether(() =>
        {
            _data.IncrementCount(color);
            _data.SetReadyReward(color);
        });
        EndRest();
        State = ButterflyState.Ready;
    }

    void Rest(float seconds)
    {
        _restEnd = DateExtension.Now.AddSeconds(seconds);
        this.CountDownTo<ButterflyEventUpdateTimer>(_restEnd.Value);
    }

    /// <summary>
    /// Clears the colour in the session as well, or the next scene would take up the same rest
    /// again.
    /// </summary>
    void EndRest()
    {
        (_session.WaitingColor, _session.WaitingRemainingSeconds, _restEnd) = (null, 0, null);
        this.StopTimer<ButterflyEventUpdateTimer>();
    }

    void Tick(ButterflyEventUpdateTimer timer)
    {
        if (timer.TimeLeftExact <= TimeSpan.Zero)
        {
            ExpireWaiting();
            return;
        }
        // Keeps the session close to the timer while the scene runs.
        _session.WaitingRemainingSeconds = (float)timer.TimeLeftExact.TotalSeconds;
        RequestRefresh();
    }

    void LeaveLevel(SceneLoadingStream stream)
    {
        try
        {
            if (stream.TargetScene == Scene.Menu)
                EscapeButterfly();
        }
        finally
        {
            // Reached for every target scene, and even if a follower of the refresh throws.
            stream.End();
        }
    }
}
