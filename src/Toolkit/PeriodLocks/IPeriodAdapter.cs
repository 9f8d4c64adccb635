using System;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>What a period is for one feature: a race, a week, a month.</summary>
public interface IPeriodAdapter<in TConfig>
{
    /// <summary>Names the period that a moment lies in.</summary>
    string PeriodKeyOf(TConfig config, DateTime now);

    DateTime PeriodEndOf(TConfig config, string periodKey);

    bool IsInsidePeriod(TConfig config, DateTime now);

    /// <summary>Whether the feature can work with these settings.</summary>
    bool Validate(TConfig config);
}
