using System;
using System.Globalization;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Race;

/// <summary>Lets a race day run to its end by the settings it began with.</summary>
public sealed class RacePeriodAdapter : IPeriodAdapter<RaceConfig>
{
    public const string FEATURE_ID = "race";

    public string PeriodKeyOf(RaceConfig config, DateTime now) => new RaceScheduler(config).GetPeriodKey(now);

    public DateTime PeriodEndOf(RaceConfig config, string periodKey) =>
        DateTime.ParseExact(periodKey, RaceScheduler.KeyFormat, CultureInfo.InvariantCulture).AddHours(config.StartHour).AddDays(1);

    public bool IsInsidePeriod(RaceConfig config, DateTime now) => new RaceScheduler(config).IsActive(now);

    public bool Validate(RaceConfig? config) =>
        config is
        {
            ScheduleDays.Length: 7, Stages: { Length: > 0 and <= 32 } stages, TargetLevels: > 0, StartHour: >= 0 and <= 23, BotTiers: not null, MinFinishMinutes: > 0,
        }
        && Enum.IsDefined(config.CurveShape)
        // No lane stays empty.
        && Array.TrueForAll(config.BotTiers, static tier => tier is { Count: >= 0 })
        && config.BotTiers.Sum(static tier => tier.Count) >= RaceBotConfig.RaceBotLaneCapacity
        && config.MaxFinishMinutes >= config.MinFinishMinutes
        && StageRewardHelper.AreSound(stages);
}
