/*
 * Ties the config's lock periods to calendar months, one key per month with no gaps between them,
 * and accepts a config of one to four stages that pass the reward check.
 */
using System;
using System.Globalization;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Modes.Daily;

/// <summary>A period of the daily puzzle is a month of the calendar.</summary>
public sealed class DailyPuzzlePeriodAdapter : IPeriodAdapter<DailyPuzzleConfig>
{
    public const string FEATURE_ID = "daily_puzzle";
    public const int MAX_STAGES = 4;

    public string PeriodKeyOf(DailyPuzzleConfig config, DateTime now) => DailyMonth.KeyOf(now);

    /// <summary>
    /// The end is the first moment of the next month: key "2412" gives 1 January 2025.
    /// </summary>
    public DateTime PeriodEndOf(DailyPuzzleConfig config, string periodKey) =>
        DateTime.ParseExact(periodKey, "yyMM", CultureInfo.InvariantCulture).AddMonths(1);

    public bool IsInsidePeriod(DailyPuzzleConfig config, DateTime now) => true;

    public bool Validate(DailyPuzzleConfig? config) =>
        config?.Stages is { Length: >= 1 and <= MAX_STAGES } stages && StageRewardHelper.AreSound(stages);
}
