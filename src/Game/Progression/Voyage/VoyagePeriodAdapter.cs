/*
 * Turns a moment into a month key such as "202503" and a key back into the month's end;
 * VoyageService looks up the config of a month with the same KeyOf.
 */
using System;
using System.Globalization;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Progression.Voyage;

/// <summary>The voyage goes by calendar months.</summary>
public sealed class VoyagePeriodAdapter : IPeriodAdapter<VoyageConfig>
{
    const string KeyFormat = "yyyyMM";

    /// <summary>Names the month of a moment.</summary>
    public static string KeyOf(DateTime time) => time.ToString(KeyFormat, CultureInfo.InvariantCulture);

    public string PeriodKeyOf(VoyageConfig config, DateTime now) => KeyOf(now);

    /// <summary>
    /// The key is read as the first of its month, so "202512" ends on 1 January 2026; text in
    /// another form throws.
    /// </summary>
    public DateTime PeriodEndOf(VoyageConfig config, string periodKey) =>
        DateTime.ParseExact(periodKey, KeyFormat, CultureInfo.InvariantCulture).AddMonths(1);

    public bool IsInsidePeriod(VoyageConfig config, DateTime now) => true;

    /// <summary>
    /// Thresholds must rise strictly: null, a Silver of 0 or a Gold equal to Diamond fails.
    /// </summary>
    public bool Validate(VoyageConfig? config) =>
        config is { Silver: > 0, NewLocationBonus: >= 0 } && config.Silver < config.Gold && config.Gold < config.Diamond;
}
