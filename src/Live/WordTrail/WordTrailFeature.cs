using Tervin.Trellan.Envelope;

namespace Velk.WordTrail;

/// <summary>Every found word leads a step up a mountain, with rewards along the way; each day brings a new trail.</summary>
public static class WordTrailFeature
{
    public static readonly Feature Record = new("WordTrail")
    {
        IsOn = static toggles => toggles.WordTrail,
        Project = [typeof(WordTrailProjectInstaller)],
        Menu = [typeof(WordTrailMenuInstaller), typeof(WordTrailAutoOpenInstaller)],
        Level = [typeof(WordTrailGameInstaller)],
        DailyPuzzle = [typeof(WordTrailGameInstaller)],
        BonusRound = [typeof(WordTrailGameInstaller)],
        EndScreen = [typeof(WordTrailMenuInstaller)],
        Statistics = ["wt_stage"],
        StoredKeys = new() { Travelling = ["WordTrail_*/*"] },
    };
}
