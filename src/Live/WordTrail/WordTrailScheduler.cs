using System;
using System.Globalization;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WordTrail;

public enum WordTrailState
{
    Inactive = 0,
    Active = 1,
}

/// <summary>The calendar of the trails: some days of every week, a new trail each day. All is local time as the clock on the wall shows it.</summary>
public sealed class WordTrailScheduler(WordTrailConfig config)
{
    const int Week = 7;

    public DateTime GetCampaignStart(DateTime now) => WeeklyStart.Latest(config.StartDay, config.StartHour, now);

    public WordTrailState GetState(DateTime now) =>
        now < GetCampaignStart(now).AddHours(config.EventDurationHours * config.RepeatCount) ? WordTrailState.Active : WordTrailState.Inactive;

    /// <summary>The place of the running trail in its week; -1 when none runs.</summary>
    public int GetEventIndex(DateTime now) =>
        GetState(now) == WordTrailState.Active ? (int)((now - GetCampaignStart(now)).TotalHours / config.EventDurationHours) : -1;

    /// <summary>Names the running trail by the first day of its week and its place.</summary>
    public string GetEventKey(DateTime now) => string.Create(CultureInfo.InvariantCulture, $"{WeeklyStart.KeyOf(GetCampaignStart(now))}_{GetEventIndex(now)}");

    /// <summary>When the running trail ends, or else the next ones begin.</summary>
    public DateTime GetNextTransition(DateTime now)
    {
        var start = GetCampaignStart(now);
        return GetEventIndex(now) is >= 0 and var index ? start.AddHours((index + 1) * config.EventDurationHours) : start.AddDays(Week);
    }

    public TimeSpan GetTimeRemaining(DateTime now) => GetNextTransition(now) - now;

    /// <summary>The end of a trail that may be over long ago.</summary>
    public DateTime EventEndOf(string eventKey)
    {
        var index = eventKey.Split('_') is [_, var number] && int.TryParse(number, CultureInfo.InvariantCulture, out var known) ? known : 0;
        return WeeklyStart.DayOf(eventKey).AddHours(config.StartHour + (index + 1) * config.EventDurationHours);
    }
}
