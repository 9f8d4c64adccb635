using System;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Economy.Offers.Endless;

/// <summary>Knows which of the weekly periods runs. All is local time as the clock on the wall shows it.</summary>
public sealed class EndlessOfferScheduler(EndlessOfferConfig config)
{
    const int Week = 7;

    /// <summary>When the period began last, at or before a moment.</summary>
    public static DateTime MostRecentStart(EndlessOfferPeriodConfig period, DateTime now) =>
        WeeklyStart.Latest(period.StartDay, period.StartHour, now);

    public static DateTime NextStart(EndlessOfferPeriodConfig period, DateTime now) => MostRecentStart(period, now).AddDays(Week);

    /// <summary>The running period; -1 when none runs. Of two that overlap, the one that began later.</summary>
    public int GetActivePeriodIndex(DateTime now)
    {
        var (active, latest) = (-1, DateTime.MinValue);
        for (var i = 0; i < config.Periods.Length; i++)
        {
            var start = MostRecentStart(config.Periods[i], now);
            if (now < start.AddDays(config.Periods[i].DurationDays) && start >= latest)
                (active, latest) = (i, start);
        }
        return active;
    }

    public EndlessOfferPeriodConfig? GetActivePeriod(DateTime now) =>
        GetActivePeriodIndex(now) is >= 0 and var index ? config.Periods[index] : null;

    public bool IsActive(DateTime now) => GetActivePeriodIndex(now) >= 0;

    /// <summary>When the running period ends, or else the next one begins.</summary>
    public DateTime GetNextTransition(DateTime now)
    {
        if (GetActivePeriod(now) is { } period)
            return MostRecentStart(period, now).AddDays(period.DurationDays);
        var next = DateTime.MaxValue;
        foreach (var other in config.Periods)
        {
            if (NextStart(other, now) is var start && start < next)
                next = start;
        }
        return next;
    }

    public TimeSpan GetTimeRemaining(DateTime now) => GetNextTransition(now) - now;

    /// <summary>Names the running period by its first day and its place in the settings; empty when none runs.</summary>
    public string GetPeriodKey(DateTime now) => GetActivePeriodIndex(now) is >= 0 and var index
        ? $"{WeeklyStart.KeyOf(MostRecentStart(config.Periods[index], now))}_{index}"
        : "";
}
