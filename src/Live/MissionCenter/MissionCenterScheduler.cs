using System;
using Tervin.Trellan.PeriodLocks;

namespace Velk.MissionCenter;

public enum MissionCenterState
{
    Inactive = 0,
    Active = 1,
}

/// <summary>The calendar of the tour: every week the next city opens for some days. All is local time as the clock on the wall shows it.</summary>
public sealed class MissionCenterScheduler(MissionCenterConfig config)
{
    const int Week = 7;

    /// <summary>The tour began in the week of this day.</summary>
    static readonly DateTime AnchorDate = new(2020, 1, 1);

    static int Cities => MissionCenterContentConfig.Cities.Count;

    public MissionCenterState GetState(DateTime now) =>
        now < GetMostRecentStart(now).AddDays(config.DurationDays) ? MissionCenterState.Active : MissionCenterState.Inactive;

    /// <summary>When the running city opened, or else the next one does.</summary>
    public DateTime GetCurrentEventStart(DateTime now) => GetMostRecentStart(now).AddDays(GetState(now) == MissionCenterState.Active ? 0 : Week);

    public string GetEventKey(DateTime now) => WeeklyStart.KeyOf(GetCurrentEventStart(now));

    public DateTime ParseEventStartFromKey(string eventKey) => WeeklyStart.DayOf(eventKey).AddHours(config.StartHour);

    public DateTime GetNextTransition(DateTime now) =>
        GetState(now) == MissionCenterState.Active ? GetMostRecentStart(now).AddDays(config.DurationDays) : GetCurrentEventStart(now);

    public TimeSpan GetTimeRemaining(DateTime now) => GetNextTransition(now) - now;

    /// <summary>The city that is open or opens next.</summary>
    public int GetCityIndex(DateTime now) => (GetWeekOrdinal(now) % Cities + Cities) % Cities;

    /// <summary>How many whole tours came before.</summary>
    public int GetLoopIndex(DateTime now) => GetWeekOrdinal(now) / Cities;

    public int GetWeekOrdinal(DateTime now) =>
        (GetCurrentEventStart(now).Date - WeeklyStart.OnLatestDay(config.StartDay, 0, AnchorDate)).Days / Week;

    DateTime GetMostRecentStart(DateTime now) => WeeklyStart.Latest(config.StartDay, config.StartHour, now);
}
