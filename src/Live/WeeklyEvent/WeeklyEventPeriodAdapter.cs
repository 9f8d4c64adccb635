/*
 * Tells a period lock which event a moment belongs to, when that event ends and whether it is
 * running, and turns down settings the calendar cannot use. Key and state come from a
 * WeeklyEventScheduler built from the given config.
 */
using System;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WeeklyEvent;

/// <summary>Lets an event run to its end by the settings it began with.</summary>
public sealed class WeeklyEventPeriodAdapter : IPeriodAdapter<WeeklyEventConfig>
{
    public const string FEATURE_ID = "weekly_event";

    const int HoursOfWeek = 168;

    /// <summary>No level has so many words.</summary>
    const int ManyItems = 100;

    public string PeriodKeyOf(WeeklyEventConfig config, DateTime now) => new WeeklyEventScheduler(config).GetEventKey(now);

    /// <summary>
    /// Must agree with the scheduler's own end: a Monday key with StartHour 10 and DurationDays 3
    /// ends on Thursday at 10:00.
    /// </summary>
    public DateTime PeriodEndOf(WeeklyEventConfig config, string periodKey) =>
        WeeklyStart.DayOf(periodKey).AddHours(config.StartHour).AddDays(config.DurationDays);

    public bool IsInsidePeriod(WeeklyEventConfig config, DateTime now) => new WeeklyEventScheduler(config).GetState(now) == WeeklyEventState.Active;

    /// <summary>
    /// Null fails the pattern, so the conditions after it can read the config.
    /// </summary>
    public bool Validate(WeeklyEventConfig? config) =>
        config is
        {
            Stages: { Length: > 0 } stages, DurationDays: >= 1 and <= 7, StartHour: >= 0 and <= 23, AnnounceHoursBefore: >= 0 and <= HoursOfWeek,
            ItemsPerLevelMin: >= 0, ItemsPerLevelMax: <= ManyItems,
        }
        && Enum.IsDefined(config.StartDay)
        && config.ItemsPerLevelMax >= config.ItemsPerLevelMin
        && StageRewardHelper.AreSound(stages);
}
