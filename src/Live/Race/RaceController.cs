using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>Runs the player's races: begins them, times each finished level, counts wins and gives what they are good for.</summary>
public sealed partial class RaceController : CalendarController<RaceUpdateTimer>
{
    const string EXPIRED_SOURCE_PREFIX = "race_expired_stage_";
    const string STAGE_SOURCE_PREFIX = "race_stage_";
    const string STAT_RACE_WON = "race_won";

    /// <summary>Who has seen the invitation is left alone for a while, and after a race for a day.</summary>
    static readonly TimeSpan AutoOpenCooldown = TimeSpan.FromDays(7);
    static readonly TimeSpan RestAfterRace = TimeSpan.FromDays(1);

    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceScheduler _scheduler = null!;
    [Resolve] readonly RaceDataManager _data = null!;
    [Resolve] readonly RaceProvider _provider = null!;
    [Resolve] readonly PeriodLockedConfigService<RaceConfig> _periodLock = null!;
    [Resolve] readonly ITimerProvider _timer = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly StatsService _stats = null!;

    public ActiveRaceData? ActiveRace => _data.ActiveRace;

    public bool HasActiveRace => ActiveRace != null;

    public bool IsEnabled => CurrentLevel >= _config.MinLevel;

    /// <summary>Whether there are races today.</summary>
    public bool IsRaceDay => _scheduler.IsActive(Now);

    public bool ShouldShowButton => IsEnabled && (IsRaceDay || HasActiveRace);

    public bool HasEnoughTimeToStart => TimeRemaining >= TimeSpan.FromMinutes(_config.GracePeriod);

    /// <summary>Until the race day ends.</summary>
    public TimeSpan TimeRemaining => _scheduler.GetTimeRemaining(Now);

    /// <summary>Whether the invitation may open by itself again.</summary>
    public bool CanAutoOpen => _data.LastAutoOpenedEpoch is var last && (last == 0 || NowEpoch - last >= (long)AutoOpenCooldown.TotalSeconds);

    /// <summary>Whether there is something to learn about a race that is over.</summary>
    public bool ShouldAutoOpenResult => ActiveRace is { WinnerRevealShown: false } && ResolveRace().IsDecided;

    public RacePeriodData Today => _data.GetOrCreate(_scheduler.GetPeriodKey(Now));

    /// <summary>The highest stage of today whose gift waits; -1 when none does.</summary>
    public int ClaimableStage
    {
        get
        {
            var (day, stage) = (Today, _config.Stages.Length - 1);
            while (stage >= 0 && (_config.Stages[stage].RequiredItems > day.Wins || StageRewardHelper.IsClaimed(day.ClaimedMask, stage)))
                stage--;
            return stage;
        }
    }

    internal static long NowEpoch => EpochUtil.ToEpochSeconds(DateExtension.UtcNow);

    protected override DateTime NextTransition => _scheduler.GetCurrentPeriodEnd(Now);

    int CurrentLevel => _progress.CurrentLevel;

    public override void Initialize()
    {
        _progress.Skipped += PassOver;
        base.Initialize();
    }

    public override void Dismiss()
    {
        base.Dismiss();
        _progress.Skipped -= PassOver;
    }

    /// <summary>Begins a race against boats that suit the player's last results.</summary>
    public void CreateRace()
    {
        var now = NowEpoch;
        var race = new ActiveRaceData
        {
            RaceId = now.ToString(CultureInfo.InvariantCulture),
            StartEpoch = now,
            StartLevel = CurrentLevel,
            Goal = _config.TargetLevels,
            PlayerBaseLevel = CurrentLevel,
            PlayerBaseXp = _inventory.Get<VoyageInventoryItem>(),
        };
        ResolveDifficulty(race);
        PersistentData.SaveTogether(() =>
        {
            _data.ActiveRace = race;
            _data.LastAutoOpenedEpoch = now - (long)(AutoOpenCooldown - RestAfterRace).TotalSeconds;
        });
    }

    /// <summary>Notes when levels were finished; nobody can say that without the network's time.</summary>
    public void RecordLevelProgress()
    {
        var now = NowEpoch;
        // Who arrives in the same second as another boat has won, so that second still counts.
        if (ActiveRace is not { PlayerFinishEpoch: 0 } race || !_timer.IsServerTime || now >= DeadlineOf(race) || FindWinner(race, now - 1).Index >= 0)
            return;
        PersistentData.SaveTogether(() =>
        {
            _provider.Evaluate(ComputeMetric(race), now);
            var done = CurrentLevel - race.StartLevel;
            if (done >= race.Goal)
                race.PlayerFinishEpoch = now;
            race.PlayerLevelEpochs = RacePlayerTrack.Append(race.PlayerLevelEpochs, done, race.Goal, now);
            _data.SaveActive();
        });
    }

    /// <summary>
    /// Keeps all that the player is about to see, before the first boat moves: a win is counted, and a race that is over is reported, once.
    /// </summary>
    /// <returns>Whether a win was counted now.</returns>
    public bool CommitResult(RaceResolution result)
    {
        if (ActiveRace is not { } race)
            return false;
        var isFreshWin = result.State == RaceResultState.PlayerWon && !race.ResultConsumed;
        PersistentData.SaveTogether(() =>
        {
            if (result.State == RaceResultState.Cancelled)
            {
                _data.ActiveRace = null;
                return;
            }
            CreditWinIfNeeded();
            if (result.IsDecided && !race.WinnerRevealShown)
            {
                race.WinnerRevealShown = true;
                _data.AppendOutcome(result.State == RaceResultState.PlayerWon);
                if (result.State == RaceResultState.PlayerWon)
                    _stats.Record(STAT_RACE_WON, 1);
                this.SendEvent(new RaceCompletedEvent(Measure(race, result)));
            }
            (race.LastViewedEpoch, race.HasBeenViewed) = (NowEpoch, true);
            _data.SaveActive();
        });
        return isFreshWin;
    }

    /// <summary>A win counts for the day on which it is counted.</summary>
    public void CreditWinIfNeeded()
    {
        if (ActiveRace is not { ResultConsumed: false } race || ResolveRace().State != RaceResultState.PlayerWon)
            return;
        PersistentData.SaveTogether(() =>
        {
            race.ResultConsumed = true;
            _data.SaveActive();
            _data.AddWin(_scheduler.GetPeriodKey(Now));
        });
    }

    /// <summary>Gives a gift of today. What it holds is only to be shown; nothing when it was given before.</summary>
    public List<RewardItemData> ClaimStage(int stage)
    {
        var key = _scheduler.GetPeriodKey(Now);
        var rewards = _rewards.CreateRewards(_config.Stages[stage].Rewards);
        return _rewards.GrantOnce(RacePeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage), rewards, $"{STAGE_SOURCE_PREFIX}{stage}", () => _data.ClaimStage(key, stage))
            ? rewards
            : [];
    }

    /// <summary>Lets go of a race whose end the player has seen, unless its gift still waits.</summary>
    public void ConsumeRevealedRace()
    {
        if (ActiveRace is { WinnerRevealShown: true } && ClaimableStage < 0)
            _data.ActiveRace = null;
    }

    /// <summary>The player watches: up to here they have seen the race. It is saved with the next change.</summary>
    public void NoteLiveViewedEpoch(long epoch) => ActiveRace?.LastViewedEpoch = epoch;

    public void MarkAutoOpened() => _data.LastAutoOpenedEpoch = NowEpoch;

    /// <summary>Gifts that nobody took on their day arrive unseen.</summary>
    public void AutoCollectExpired()
    {
        foreach (var (key, day) in _data.All.Where(entry => entry.Key != _scheduler.GetPeriodKey(Now)).ToArray())
        {
            var stages = (_periodLock.GetForPeriod(key) ?? _config).Stages;
            while (StageRewardHelper.GetNextClaimableStage(stages, day.Wins, day.ClaimedMask) is >= 0 and var stage)
            {
                _rewards.GrantOnceUnseen(
                    RacePeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage), _rewards.CreateRewards(stages[stage].Rewards), $"{EXPIRED_SOURCE_PREFIX}{stage}",
                    () => _data.ClaimStage(key, stage));
            }
        }
    }

    protected override void BeginPhase()
    {
        _periodLock.Advance(_config, Now);
        // A race that goes on keeps the settings of its own day.
        _provider.Rebuild();
        AutoCollectExpired();
        ConsumeRevealedRace();
    }

    protected override void Tell() => this.SendEvent(new RaceStateRefreshEvent());

    /// <summary>Levels that nobody has sailed bring no boat on.</summary>
    void PassOver(int levels)
    {
        if (ActiveRace is not { } race)
            return;
        race.StartLevel += levels;
        _data.SaveActive();
    }

    void ResolveDifficulty(ActiveRaceData race)
    {
        var (winRate, count) = _data.GetRecentWinRate(_config.RubberBandWindow);
        if (count == 0)
            return;
        race.BotFinishWinRate = winRate;
        if (2 * count >= _config.RubberBandWindow)
            race.BotFinishMultiplier = RaceDifficultyResolver.Resolve(winRate, _config.RubberBandBuckets);
    }

    RaceCompletionMetrics Measure(ActiveRaceData race, RaceResolution result) => new(
        result.State == RaceResultState.PlayerWon ? 1 : 0,
        RaceLevelMath.LevelsCompleted(PlayerProgressAt(result.SampleEpoch), race.Goal),
        [.. Enumerable.Range(0, _provider.BotCount).Select(bot => RaceLevelMath.LevelsCompleted(_provider.GetProgressAt(bot, result.SampleEpoch), race.Goal))],
        (int)(result.SampleEpoch - race.StartEpoch),
        race.BotFinishWinRate,
        race.BotFinishMultiplier);
}
