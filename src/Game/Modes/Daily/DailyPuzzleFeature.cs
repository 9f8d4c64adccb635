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
    };
}
