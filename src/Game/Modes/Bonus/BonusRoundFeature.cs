/*
 * Declares the feature's toggle, installers and stored keys; the key patterns have to match the
 * domain keys that BonusLevelProgress and BonusSessionStore build.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Modes.Bonus;

/// <summary>Rounds against the clock.</summary>
public static class BonusRoundFeature
{
    public static readonly Feature Record = new("BonusRound")
    {
        IsOn = static toggles => toggles.BonusLevels,
        Project = [typeof(BonusProjectInstaller)],
        BonusRound = [typeof(BonusGameInstaller)],
        StoredKeys = new() { Travelling = ["Bonus/*", "BonusLevelSession_*/*", "BonusProgress_*/*", "BonusSession_*/*"] },
    };
}
