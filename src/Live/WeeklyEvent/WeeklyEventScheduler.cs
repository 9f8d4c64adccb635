using System;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WeeklyEvent;

/// <summary>Where a moment lies between two events.</summary>
public enum WeeklyEventState
{
    Inactive = 0,

    /// <summary>The next one begins soon.</summary>
    Announcement = 1,
    Active = 2,

    /// <summary>Gifts can still be taken.</summary>
    Ended = 3,
}

/// <summary>The calendar of the event. All is local time as the clock on the wall shows it.</summary>
public sealed class WeeklyEventScheduler(WeeklyEventConfig config)
{
    const int Week = 7;

    public WeeklyEventState GetState(DateTime now)
    {
        var start = GetCurrentOrNextStart(now);
        if (start <= now)
            return WeeklyEventState.Active;
        if (AnnouncementOf(start) <= now)
            return WeeklyEventState.Announcement;
        return EndOf(GetPreviousStart(now)) <= now ? WeeklyEventState.Ended : WeeklyEventState.Inactive;
    }

    /// <summary>The start of the event that counts: the coming one from its announcement on, until then the last one.</summary>
    public DateTime GetCurrentEventStart(DateTime now) =>
        GetState(now) is WeeklyEventState.Announcement or WeeklyEventState.Active ? GetCurrentOrNextStart(now) : GetPreviousStart(now);

    public DateTime GetCurrentEventEnd(DateTime now) => EndOf(GetCurrentEventStart(now));

    public DateTime GetAnnouncementStart(DateTime now) => AnnouncementOf(GetCurrentEventStart(now));

    /// <summary>Names the event that counts.</summary>
    public string GetEventKey(DateTime now) => WeeklyStart.KeyOf(GetCurrentEventStart(now));

    /// <summary>Until the event begins or ends; nothing between two of them.</summary>
    public TimeSpan GetTimeRemaining(DateTime now) =>
        GetState(now) is WeeklyEventState.Announcement or WeeklyEventState.Active ? GetNextTransition(now) - now : TimeSpan.Zero;

    /// <summary>When the state changes next.</summary>
    public DateTime GetNextTransition(DateTime now)
    {
        var start = GetCurrentOrNextStart(now);
        return GetState(now) switch
        {
            WeeklyEventState.Active => EndOf(start),
            WeeklyEventState.Announcement => start,
            _ => AnnouncementOf(start),
        };
    }

    DateTime GetCurrentOrNextStart(DateTime now)
    {
        var start = LatestDay(now);
        return now >= EndOf(start) ? start.AddDays(Week) : start;
    }

    DateTime GetPreviousStart(DateTime now)
    {
        var start = LatestDay(now);
        return now >= EndOf(start) ? start : start.AddDays(-Week);
    }

    DateTime LatestDay(DateTime now) => WeeklyStart.OnLatestDay(config.StartDay, config.StartHour, now);

    DateTime EndOf(DateTime start) => start.AddDays(config.DurationDays);

    DateTime AnnouncementOf(DateTime start) => start.AddHours(-config.AnnounceHoursBefore);
}
