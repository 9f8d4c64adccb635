/*
 * Stands between the stored records and all that shows or changes the trail. Found words enter
 * through AddProgress, which stores them, sends the progress event and asks for a refresh; Tell
 * then sends a new snapshot to the listeners. Rewards leave either through ClaimAllRewards while
 * the trail is active or through GrantExpiredStages once it has ended. Both ways use the same
 * grant ids and mark the stage in the record's claimed mask.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;

namespace Velk.WordTrail;

/// <summary>Leads the player up the trail, gives what lies on it and tells everyone when something has changed.</summary>
public sealed class WordTrailController : CalendarController<WordTrailUpdateTimer>
{
    [Resolve] readonly WordTrailConfig _config = null!;
    [Resolve] readonly WordTrailScheduler _scheduler = null!;
    [Resolve] readonly WordTrailDataManager _data = null!;
    [Resolve] readonly PeriodLockedConfigService<WordTrailConfig> _periodLock = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly StatsService _stats = null!;

    /// <summary>Whether the player has come far enough to walk the trail.</summary>
    public bool IsEnabled => _progress.CurrentLevel >= _config.MinLevel;

    public bool IsActive => _scheduler.GetState(Now) == WordTrailState.Active;

    /// <summary>The trail that runs now.</summary>
    public string EventKey => _scheduler.GetEventKey(Now);

    /// <summary>Whether the popup may open by itself: once for each trail.</summary>
    public bool CanAutoOpen => _config.AutoOpen && IsEnabled && IsActive && !_data.HasAutoOpened(EventKey);

    protected override DateTime NextTransition => _scheduler.GetNextTransition(Now);

    /// <summary>Found words count for the trail that runs at this moment.</summary>
    public void AddProgress(int count)
    {
        // Negative counts pass, since testers may walk back.
        if (!IsActive || count == 0)
            return;
        var key = EventKey;
        // The old total must be read before the change, because the event needs both ends of the
        // step to tell which stages were crossed.
        var before = _data.GetOrCreate(key).CollectedProgress;
        _data.AddProgress(key, count);
        this.SendEvent(new WordTrailProgressAddedEvent(key, before, before + count));
        RequestRefresh();
    }

    public WordTrailSnapshot Snapshot()
    {
        var now = Now;
        // Outside an active trail an empty record stands in, so that looking at the state does not
        // create a stored one.
        var record = IsActive ? _data.GetOrCreate(EventKey) : new();
        var progress = record.CollectedProgress;
        var completed = CountCompleted(_config, progress);
        var isAll = completed == _config.Stages.Length;
        // With the default stages, 20 words complete two stages: previous is 15 and next is 25, so
        // the ring stands at 0.5. Before the first stage the index is -1, which sums to 0.
        var (previous, next) = (_config.GetCumulativeRequired(completed - 1), isAll ? 0 : _config.GetCumulativeRequired(completed));
        var canClaim = FindNextClaimableIndex(_config, record) >= 0;
        return new()
        {
            ShouldShowButton = IsEnabled && IsActive,
            HasClaimableReward = canClaim,
            AllCompleted = isAll,
            CollectedProgress = progress,
            NextStageRequired = next,
            CircularProgress = canClaim || isAll ? 1 : Math.Clamp((progress - previous) / (float)Math.Max(1, next - previous), 0, 1),
            TimeRemainingExact = _scheduler.GetTimeRemaining(now),
            ClaimedMask = record.ClaimedMask,
            CompletedMask = (1 << completed) - 1,
            EngagedToday = record.LastOpenedTicks == now.Date.Ticks,
        };
    }

    /// <summary>Gives the rewards of all stages that were reached. They are only to be shown, in this order.</summary>
    public List<(int Stage, List<RewardItemData> Rewards)> ClaimAllRewards()
    {
        var claims = new List<(int, List<RewardItemData>)>();
        if (!IsActive)
            return claims;
        var (key, record) = (EventKey, _data.GetOrCreate(EventKey));
        // The loop moves on only because ClaimStage sets the bit of this stage in the record read
        // here; without that the same stage would be found again.
        while (FindNextClaimableIndex(_config, record) is >= 0 and var stage)
        {
            var rewards = _rewards.CreateRewards(_config.RewardsOf(stage));
            var isNew = _rewards.GrantOnce(
                WordTrailPeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage), rewards, $"stage_{stage}", () => _data.ClaimStage(key, stage));
            _stats.Record("wt_stage", 1);
            // A stage whose grant was already made is still listed, but with no rewards, so that
            // nothing is shown as given twice.
            claims.Add((stage, isNew ? rewards : []));
        }
        if (claims.Count > 0)
            RequestRefresh();
        return claims;
    }

    /// <summary>The popup can be seen.</summary>
    public void MarkShown(string source)
    {
        if (!IsActive)
            return;
        // Any opening uses up the automatic one. The day is noted only for openings by the player,
        // and reminders depend on it.
        _data.MarkAutoOpened(EventKey);
        if (source != WordTrailOpenCommand.Auto)
            _data.MarkOpenedToday(EventKey, Now);
    }

    protected override void BeginPhase()
    {
        // Old trails are settled before the period lock moves on, as they are looked up there by
        // their own period.
        GrantExpiredStages();
        _periodLock.Advance(_config, Now);
    }

    protected override void Tell() => this.SendEvent(new WordTrailStateRefreshEvent(Snapshot()));

    /// <summary>What nobody took before its trail ended arrives unseen.</summary>
    void GrantExpiredStages()
    {
        // Works on a copy, because claiming changes the records during the walk.
        foreach (var (key, record) in _data.All.ToArray())
        {
            // The part of the key before the first underscore names the period. Its locked config
            // decides the end, thresholds and rewards of that trail; the current config serves
            // only when none is kept.
            var config = _periodLock.GetForPeriod(key.Split('_')[0]) ?? _config;
            if (new WordTrailScheduler(config).EventEndOf(key) > Now)
                continue;
            while (FindNextClaimableIndex(config, record) is >= 0 and var stage)
            {
                _rewards.GrantOnceUnseen(
                    WordTrailPeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage), _rewards.CreateRewards(config.RewardsOf(stage)), $"auto_stage_{stage}",
                    () => _data.ClaimStage(key, stage));
            }
        }
    }

    /// <summary>
    /// Reaching a threshold exactly counts: 15 words complete the stages at 5 and 15, giving 2. The
    /// result is also the index of the next stage.
    /// </summary>
    static int CountCompleted(WordTrailConfig config, int progress)
    {
        var stage = 0;
        while (stage < config.Stages.Length && config.GetCumulativeRequired(stage) <= progress)
            stage++;
        return stage;
    }

    /// <summary>
    /// Finds the lowest stage that was reached but not claimed, or -1. With three stages completed
    /// and a mask of 5, stages 0 and 2 are taken and the answer is 1.
    /// </summary>
    static int FindNextClaimableIndex(WordTrailConfig config, WordTrailData record)
    {
        var completed = CountCompleted(config, record.CollectedProgress);
        for (var stage = 0; stage < completed; stage++)
        {
            if (!StageRewardHelper.IsClaimed(record.ClaimedMask, stage))
                return stage;
        }
        return -1;
    }
}
