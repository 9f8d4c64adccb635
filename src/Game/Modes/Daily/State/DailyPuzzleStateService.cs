using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;

namespace Velk.Modes.Daily;

/// <summary>Tells everyone how today's puzzle stands, and lets a new day begin at midnight.</summary>
public sealed class DailyPuzzleStateService : IInitializable, IDismissible
{
    /// <summary>After the records have turned to the other language's calendar.</summary>
    const int AfterRecords = 100;

    [Resolve] readonly DailyPuzzleConfig _config = null!;
    [Resolve] readonly PeriodLockedConfigService<DailyPuzzleConfig> _periodLock = null!;
    [Resolve] readonly DailyPuzzleDataManager _data = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    DailyPuzzleMidnightTimer? _timer;

    /// <summary>Whether the player has come far enough, in a language that has these puzzles.</summary>
    public bool PassesGates => _progress.CurrentLevel >= _config.MinLevel && DailyLevelAvailability.HasDailyLevelsFor(_data.LevelDataKey);

    public bool HasClaimableReward => GetClaimableStage(DateExtension.Now) >= 0;

    public void Initialize()
    {
        this.FollowEvent<DailyPuzzleLevelCompleteEvent>(RequestRefresh);
        this.FollowEvent<LanguageChangedEvent>(RequestRefresh, AfterRecords);
        this.FollowTimer<DailyPuzzleMidnightTimer>(OnTimerTick);
        RequestRefresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<DailyPuzzleLevelCompleteEvent>(RequestRefresh);
        this.UnfollowEvent<LanguageChangedEvent>(RequestRefresh);
        this.UnfollowTimer<DailyPuzzleMidnightTimer>(OnTimerTick);
        _timer = null;
    }

    /// <summary>The first gift of a month that waits to be taken; -1 when none does.</summary>
    public int GetClaimableStage(DateTime month) =>
        StageRewardHelper.GetNextClaimableStage(_config.Stages, _data.GetMonthSunCount(month), _data.GetClaimedMask(month));

    public void RequestRefresh()
    {
        var now = DateExtension.Now;
        if (!Tell(now.Date.AddDays(1) - now))
            return;
        if (_timer != null)
            return;
        this.StopTimer<DailyPuzzleMidnightTimer>();
        _timer = new DailyPuzzleMidnightTimer();
        _timer.Setup(now.Date.AddDays(1), UpdateType.TwoMostSignificant);
        this.StartTimer(_timer);
    }

    void OnTimerTick(DailyPuzzleMidnightTimer timer)
    {
        // More than a day is left once the clock has gone back over midnight.
        if (timer.TimeLeftExact.Ticks is > 0 and <= TimeSpan.TicksPerDay)
        {
            Tell(timer.TimeLeftExact);
            return;
        }
        _timer = null;
        _periodLock.Advance(_config, DateExtension.Now);
        RequestRefresh();
    }

    /// <summary>False, and no more countdown, when there is nothing to show.</summary>
    bool Tell(TimeSpan timeUntilMidnight)
    {
        if (PassesGates)
        {
            var hasCompletedToday = _data.GetDayData(DateExtension.Today).SunsEarned > 0;
            this.SendEvent(new DailyPuzzleStateRefreshEvent(true, hasCompletedToday, HasClaimableReward, timeUntilMidnight));
            return true;
        }
        this.SendEvent(new DailyPuzzleStateRefreshEvent(false, false, false, TimeSpan.Zero));
        if (_timer != null)
            this.StopTimer<DailyPuzzleMidnightTimer>();
        _timer = null;
        return false;
    }
}
