/*
 * Ties the race to the rest of the program through one record: its toggle, the profile feature it
 * needs, and the installers for each place, where the menu alone gets the one that opens the race
 * unasked.
 */
using Tervin.Trellan.Envelope;
using Velk.Profile;

namespace Velk.Race;

/// <summary>Five boats, and who first finishes some levels wins.</summary>
public static class RaceFeature
{
    public static readonly Feature Record = new("Race")
    {
        IsOn = static toggles => toggles.Race,
        Needs = [ProfileFeature.Record],
        Project = [typeof(RaceProjectInstaller)],
        Menu = [typeof(RaceMenuInstaller), typeof(RaceAutoOpenInstaller)],
        Level = [typeof(RaceGameInstaller)],
        BonusRound = [typeof(RaceGameInstaller)],
        EndScreen = [typeof(RaceMenuInstaller)],
        Statistics = ["race_won"],
        StoredKeys = new() { Travelling = ["Race_*/*", "BotSim_*/*"] },
    };
}
