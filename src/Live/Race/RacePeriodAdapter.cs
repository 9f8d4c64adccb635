using System;
using System.Globalization;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>Lets a race day run to its end by the settings it began with.</summary>
public sealed class RacePeriodAdapter : IPeriodAdapter<RaceConfig>
{
    public const string FEATURE_ID = "race";

    /// <summary>Nobody sails so far within the days that a race lasts.</summary>
    const int ManyLevels = 1000;

    /// <summary>More boats to draw from make no difference.</summary>
    const int ManyBoats = 10_000;

    /// <summary>Boats that need a hundred times as long may as well stay ashore.</summary>
    const int LargestChange = 100;

    public string PeriodKeyOf(RaceConfig config, DateTime now) => new RaceScheduler(config).GetPeriodKey(now);

    public DateTime PeriodEndOf(RaceConfig config, string periodKey) =>
        DateTime.ParseExact(periodKey, RaceScheduler.KeyFormat, CultureInfo.InvariantCulture).AddHours(config.StartHour).AddDays(1);

    public bool IsInsidePeriod(RaceConfig config, DateTime now) => new RaceScheduler(config).IsActive(now);

    public bool Validate(RaceConfig? config) =>
        config is
        {
            ScheduleDays.Length: 7, Stages: { Length: > 0 and <= 32 } stages, TargetLevels: > 0 and <= ManyLevels, StartHour: >= 0 and <= 23,
            BotTiers: not null, MinFinishMinutes: > 0,
        }
        && Enum.IsDefined(config.CurveShape)
        // No lane stays empty.
        && Array.TrueForAll(config.BotTiers, static tier => tier is { Count: >= 0 and <= ManyBoats })
        && config.BotTiers.Sum(static tier => tier.Count) >= RaceBotConfig.RaceBotLaneCapacity
        && CanChange(config.SpeedUp) && CanChange(config.SlowDown)
        && Array.TrueForAll(config.RubberBandBuckets ?? [], static bucket => bucket is { Multiplier: <= LargestChange })
        && config.MaxFinishMinutes >= config.MinFinishMinutes
        && StageRewardHelper.AreSound(stages);

    static bool CanChange(GapBucket[]? ladder) => Array.TrueForAll(ladder ?? [], static step => step is { Percent: >= 0 and <= 100 * LargestChange });
}
