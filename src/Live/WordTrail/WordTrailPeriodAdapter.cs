/*
 * Ties the trails of a week to one period. WordTrailScheduler finds the campaign start, which
 * gives the key, and the period's end is counted from that key's day and the config.
 */
using System;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WordTrail;

/// <summary>Lets the trails of a week keep the settings that the first one began with.</summary>
public sealed class WordTrailPeriodAdapter : IPeriodAdapter<WordTrailConfig>
{
    public const string FEATURE_ID = "word_trail";

    /// <summary>There are no more stops on the mountain.</summary>
    public const int MAX_STAGES = 11;

    const int HoursOfWeek = 168;

    public string PeriodKeyOf(WordTrailConfig config, DateTime now) => WeeklyStart.KeyOf(new WordTrailScheduler(config).GetCampaignStart(now));

    public DateTime PeriodEndOf(WordTrailConfig config, string periodKey) =>
        WeeklyStart.DayOf(periodKey).AddHours(config.StartHour + config.EventDurationHours * config.RepeatCount);

    public bool IsInsidePeriod(WordTrailConfig config, DateTime now) => new WordTrailScheduler(config).GetState(now) == WordTrailState.Active;

    /// <summary>
    /// The product is taken as a long, since two large ints could overflow and slip under the
    /// limit. 24 hours with 7 repeats make exactly 168 and pass; 8 repeats make 192 and fail.
    /// </summary>
    public bool Validate(WordTrailConfig? config) =>
        config is { Stages: { Length: >= 1 and <= MAX_STAGES } stages, EventDurationHours: > 0, RepeatCount: > 0, StartHour: >= 0 and <= 23 }
        && (long)config.EventDurationHours * config.RepeatCount <= HoursOfWeek
        && stages.All(static stage => stage is { RequiredProgress: > 0 } && StageRewardHelper.GivesSomething(stage.Rewards));
}
