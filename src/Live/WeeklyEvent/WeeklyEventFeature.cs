using Tervin.Trellan.Envelope;

namespace Velk.WeeklyEvent;

/// <summary>Every weekend some words carry a little find, and gifts wait for those who collect.</summary>
public static class WeeklyEventFeature
{
    public static readonly Feature Record = new("WeeklyEvent")
    {
        IsOn = static toggles => toggles.WeeklyEvent,
        Project = [typeof(WeeklyEventProjectInstaller)],
        Menu = [typeof(WeeklyEventMenuInstaller), typeof(WeeklyEventAutoOpenInstaller)],
        Level = [typeof(WeeklyEventGameInstaller), typeof(WeeklyEventCounterInstaller)],
        BonusRound = [typeof(WeeklyEventGameInstaller), typeof(BonusWeeklyEventGameInstaller)],
        EndScreen = [typeof(WeeklyEventMenuInstaller)],
        Statistics = ["we_item"],
        StoredKeys = new() { Travelling = ["WeeklyEvent_*/*"] },
    };
}
