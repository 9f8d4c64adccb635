using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

/// <summary>Runs a round against the clock: from where it was left to the last copy, or to the last second.</summary>
public sealed class BonusLevelController : IInitializable, IDismissible
{
    public const string CoinSource = "bonus_level";

    const float SAVE_THROTTLE_SECONDS = 3;
    const float LastMoment = 0.01f;

    [Resolve] readonly BonusLevelDataLoader _loader = null!;
    [Resolve] readonly BonusLevelConfig _config = null!;
    [Resolve] readonly BonusLevelProgress _bonusProgress = null!;
    [Resolve] readonly BonusTimerService _timer = null!;
    [Resolve] readonly BonusSessionStore _store = null!;
    [Resolve] readonly InteractionManager _interaction = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly IPlayerLevel _progress = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    float _sinceSave;

    /// <summary>The round is over; true when every copy was found in time.</summary>
    public event Action<bool>? LevelEnded;

    /// <summary>Asked when the time is up; whoever says true holds the round and goes on with it, or ends it.</summary>
    public Func<bool>? TimeoutGate { get; set; }

    public LevelPhase Phase { get; private set; }

    public int Target => _loader.CurrentTarget;

    public string Word => _loader.CurrentWord ?? "";

    public int LastCompletedLevel { get; private set; }

    public int LastFoundCount { get; private set; }

    public int LastTarget { get; private set; }

    public float LastRemainingSeconds { get; private set; }

    /// <summary>What the round has brought. It is the player's already, but no counter has shown it.</summary>
    public int LastEarnedCoins { get; private set; }

    public void Initialize()
    {
        _loader.GetCurrentLevel();
        var index = _bonusProgress.Current;
        // Other settings have given the round another board since it was left.
        if (_store.GetSavedTarget(index) is var saved and >= 0 && saved != Target)
        {
            _session.Clear();
            _store.Clear(index);
        }
        _timer.StartStage(_loader.AllottedSeconds, _store.GetRemaining(index, _loader.AllottedSeconds));
        _store.SaveTarget(index, Target);
        // A program that was killed may have kept a copy without its coins, or the other way round.
        _store.AddEarnedCoins(index, _session.FoundWordsCount * Math.Max(0, _config.CoinsPerWord) - _store.GetEarnedCoins(index));
        _timer.OnExpired += EndTime;
        ScreenShotCapturer.AddAtWorkListener(KeepClock);
        this.FollowStream<SceneUnloadingStream>(Leave, SceneUnloadingStream.Order.First);
    }

    public void Dismiss()
    {
        _timer.OnExpired -= EndTime;
        ScreenShotCapturer.RemoveAtWorkListener(KeepClock);
        this.UnfollowStream<SceneUnloadingStream>(Leave);
    }

    /// <summary>Lets the clock run, while the board can be played and the player is at it.</summary>
    public void FrameTick(float deltaTime)
    {
        // Also from the first moment of a popup: the time must not run out under it. Pictures let time race.
        if (!App.HasFocus || ScreenShotCapturer.IsAtWork || Phase == LevelPhase.Ended
            || _interaction.IsBlocked(InteractionGroup.Game) || _screens.ActiveScreen != null)
            return;
        _timer.Tick(deltaTime);
        _sinceSave += deltaTime;
        if (_sinceSave >= SAVE_THROTTLE_SECONDS)
            SaveNow();
    }

    public void NotifyWordFound() => SaveNow();

    public void SaveNow()
    {
        _sinceSave = 0;
        // Without any time the round would count as not begun, and the clock start anew.
        if (Phase == LevelPhase.Playing)
            _store.Save(_bonusProgress.Current, Target, MathF.Max(_timer.Remaining, LastMoment));
    }

    /// <summary>Opens the board again after the time was up.</summary>
    public void Extend(float seconds)
    {
        _interaction.Unblock(InteractionGroup.Game);
        _timer.Extend(seconds);
        SaveNow();
    }

    public void CompleteLevel()
    {
        if (Phase == LevelPhase.Ended)
            return;
        Phase = LevelPhase.Ended;
        _timer.Pause();
        // All or nothing: a power cut in between must neither cost the coins nor give them twice.
        PersistentData.SaveTogether(End);
    }

    void KeepClock(bool isAtWork)
    {
        if (isAtWork)
            SaveNow();
    }

    void End()
    {
        var index = _bonusProgress.Current;
        LastCompletedLevel = index;
        LastFoundCount = _session.FoundWordsCount;
        LastTarget = Target;
        LastRemainingSeconds = _timer.Remaining;
        LastEarnedCoins = GrantCoins(index);
        _store.Clear(index);
        _bonusProgress.Advance(_loader.ProbeTotalLevels());
        _store.Clear(_bonusProgress.Current);
        LevelEnded?.Invoke(LastRemainingSeconds > 0);
    }

    // Before anything is celebrated, so that nobody who leaves loses them.
    int GrantCoins(int index)
    {
        var coins = _store.TakeEarnedCoins(index);
        var round = $"{_store.DomainKey}.{_progress.CurrentLevel}.{index}";
        if (coins > 0)
            _rewards.GrantOnce(CoinSource, round, [_rewards.CreateRewardItemData(RewardType.Coin, coins)], CoinSource);
        return coins;
    }

    void EndTime()
    {
        // Nothing that is found from now on belongs to this round.
        _interaction.Block(InteractionGroup.Game);
        if (TimeoutGate?.Invoke() != true)
            CompleteLevel();
    }

    void Leave(SceneUnloadingStream stream)
    {
        SaveNow();
        stream.End();
    }
}
