using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;

namespace Velk.Modes.Daily;

/// <summary>A saying to find every day, with its calendar.</summary>
public static class DailyPuzzleFeature
{
    public static readonly Feature Record = new("DailyPuzzle")
    {
        IsOn = static toggles => toggles.DailyPuzzle,
        Project = [typeof(DailyPuzzleProjectInstaller)],
        Menu = [typeof(DailyPuzzleMenuInstaller)],
        DailyPuzzle = [typeof(DailyGameInstaller)],
        Statistics = ["daily_level", "daily_sun"],
        StoredKeys = new()
        {
            Travelling = ["DailyPuzzle/EnteredOnce"],
            Combined = [KeyComparisonInfo.CombinedBy<DailyPuzzleDataCombinator>("DailyPuzzle_*/Data")],
            // A puzzle that was begun is finished where it was begun.
            Staying = ["DailyLevelSession_*/*", "Daily/*"],
        },
    };
}
