/*
 * Answers questions about a period from whichever settings it is handed, with a new
 * EndlessOfferScheduler for a question and nothing kept in between. PeriodKeyOf and PeriodEndOf
 * share one key format: a first day, an underscore and an index into Periods, so a key can only be
 * read with the settings that made it.
 */
using System;
using System.Globalization;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Economy.Offers.Endless;

/// <summary>Lets a train run to its end by the settings it began with.</summary>
public sealed class EndlessOfferPeriodAdapter : IPeriodAdapter<EndlessOfferConfig>
{
    public const string FEATURE_ID = "endless_offer";

    public string PeriodKeyOf(EndlessOfferConfig config, DateTime now) => new EndlessOfferScheduler(config).GetPeriodKey(now);

    /// <summary>A key that means nothing names a period that is over.</summary>
    public DateTime PeriodEndOf(EndlessOfferConfig config, string periodKey)
    {
        if (periodKey.Split('_') is not [_, var number]
            || !int.TryParse(number, CultureInfo.InvariantCulture, out var index) || index < 0 || index >= config.Periods.Length)
            return DateTime.MinValue;
        var period = config.Periods[index];
        // With StartHour 10 and DurationDays 3, a key that ends in _1 and finds these in
        // Periods[1] ends at ten o'clock, three days after its first day.
        return WeeklyStart.DayOf(periodKey).AddHours(period.StartHour).AddDays(period.DurationDays);
    }

    public bool IsInsidePeriod(EndlessOfferConfig config, DateTime now) => new EndlessOfferScheduler(config).IsActive(now);

    public bool Validate(EndlessOfferConfig? config) =>
        config is { Periods: { Length: > 0 } periods, Gifts: { Length: > 0 } gifts }
        && periods.All(static period => period is { Steps: { Length: > 0 } steps, DurationDays: >= 1 and <= 7, StartHour: >= 0 and <= 23 }
            && steps.All(static step => StageRewardHelper.GivesSomething(step?.Rewards)))
        && gifts.All(static gift => gift is { Target: >= 1 } && StageRewardHelper.GivesSomething(gift.Rewards));
}
