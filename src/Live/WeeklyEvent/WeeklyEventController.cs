using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Seasons;

namespace Velk.WeeklyEvent;

/// <summary>Knows how the event stands, gives its gifts and tells everyone when something has changed.</summary>
public sealed class WeeklyEventController : CalendarController<WeeklyEventUpdateTimer>
{
    const int AUTO_OPEN_ANNOUNCE = 0;
    const int AUTO_OPEN_ACTIVE = 1;
    const int AUTO_OPEN_FINISHED = 2;
    const string EXPIRED_SOURCE_PREFIX = "weekly_event_expired_stage_";

    [Resolve] readonly WeeklyEventConfig _config = null!;
    [Resolve] readonly WeeklyEventScheduler _scheduler = null!;
    [Resolve] readonly WeeklyEventDataManager _data = null!;
    [Resolve] readonly PeriodLockedConfigService<WeeklyEventConfig> _periodLock = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly SeasonController _seasons = null!;

    public WeeklyEventState State => _scheduler.GetState(Now);

    /// <summary>The event that counts: the coming one from its announcement on, until then the last one.</summary>
    public string EventKey => _scheduler.GetEventKey(Now);

    public TimeSpan TimeRemaining => _scheduler.GetTimeRemaining(Now);

    public WeeklyEventData CurrentRecord => _data.GetOrCreate(EventKey);

    /// <summary>Whether the player has come far enough to take part.</summary>
    public bool IsEnabled => _progress.CurrentLevel >= _config.MinLevel;

    /// <summary>Whether the popup may open by itself: once in each phase in which there is something to see.</summary>
    public bool CanAutoOpen => IsEnabled && PhaseBit is { } bit && !_data.HasAutoOpened(EventKey, bit);

    /// <summary>The first stage whose gift waits; -1 when none does.</summary>
    public int NextClaimableStage
    {
        get
        {
            var record = CurrentRecord;
            return StageRewardHelper.GetNextClaimableStage(ConfigForEvent(EventKey).Stages, record.CollectedItems, record.ClaimedMask);
        }
    }

    protected override DateTime NextTransition => _scheduler.GetNextTransition(Now);

    int? PhaseBit => State switch
    {
        WeeklyEventState.Announcement => AUTO_OPEN_ANNOUNCE,
        WeeklyEventState.Active => AUTO_OPEN_ACTIVE,
        WeeklyEventState.Ended when NextClaimableStage >= 0 => AUTO_OPEN_FINISHED,
        _ => null,
    };

    /// <summary>The settings that an event began with.</summary>
    public WeeklyEventConfig ConfigForEvent(string eventKey) => _periodLock.GetForPeriod(eventKey) ?? _config;

    /// <summary>How the event stands now.</summary>
    public WeeklyEventStateRefreshEvent Snapshot()
    {
        if (!IsEnabled)
            return new();
        var (now, key) = (Now, EventKey);
        var (state, record, stages) = (State, _data.GetOrCreate(key), ConfigForEvent(key).Stages);
        EnsureTheme(key, record, now);
        var canClaim = NextClaimableStage >= 0;
        return new()
        {
            ShouldShowButton = state is WeeklyEventState.Announcement or WeeklyEventState.Active || state == WeeklyEventState.Ended && canClaim,
            HasClaimableStage = canClaim,
            CircularProgress = StageRewardHelper.GetCircularProgress(stages, record.CollectedItems, record.ClaimedMask),
            TimeRemainingExact = _scheduler.GetTimeRemaining(now),
            Theme = record.Theme,
        };
    }

    /// <summary>Something was collected: a gift may be ready.</summary>
    public void CheckStageCompletion(string eventKey)
    {
        if (_data.Get(eventKey) != null)
            RequestRefresh();
    }

    public void MarkAutoOpenSlot()
    {
        if (PhaseBit is { } bit)
            _data.MarkAutoOpened(EventKey, bit);
    }

    /// <summary>Gives a stage's gift. What it holds is only to be shown; nothing when it was given before.</summary>
    public List<RewardItemData> Claim(string eventKey, int stageIndex, string sourcePrefix)
    {
        var rewards = RewardsOf(eventKey, stageIndex);
        var isNew = _rewards.GrantOnce(
            WeeklyEventPeriodAdapter.FEATURE_ID, _data.GrantIdOf(eventKey, stageIndex), rewards, $"{sourcePrefix}{stageIndex}",
            () => _data.ClaimStage(eventKey, stageIndex));
        RequestRefresh();
        return isNew ? rewards : [];
    }

    protected override void BeginPhase()
    {
        _periodLock.Advance(_config, Now);
        GrantExpiredStages();
    }

    protected override void Tell() => this.SendEvent(Snapshot());

    /// <summary>Gifts that nobody took before the next event was announced arrive unseen.</summary>
    void GrantExpiredStages()
    {
        foreach (var (key, record) in _data.All.Where(entry => entry.Key != EventKey).ToArray())
        {
            while (StageRewardHelper.GetNextClaimableStage(ConfigForEvent(key).Stages, record.CollectedItems, record.ClaimedMask) is >= 0 and var stage)
            {
                _rewards.GrantOnceUnseen(
                    WeeklyEventPeriodAdapter.FEATURE_ID, _data.GrantIdOf(key, stage), RewardsOf(key, stage), $"{EXPIRED_SOURCE_PREFIX}{stage}",
                    () => _data.ClaimStage(key, stage));
            }
        }
    }

    List<RewardItemData> RewardsOf(string eventKey, int stageIndex) => _rewards.CreateRewards(ConfigForEvent(eventKey).Stages[stageIndex].Rewards);

    /// <summary>An event looks the same from its announcement to its end. Not every celebration has a look of its own.</summary>
    void EnsureTheme(string eventKey, WeeklyEventData record, DateTime now)
    {
        if (record.Theme != null)
            return;
        var theme = _seasons.ResolveTheme(_scheduler.GetAnnouncementStart(now), _scheduler.GetCurrentEventEnd(now)).Key;
        _data.SetTheme(eventKey, WeeklyEventTheme.IsKnown(theme) ? theme : SeasonController.SeasonToKey(_seasons.GetCurrentSeason()));
    }
}
