using Tervin.Trellan.Envelope;

namespace Velk.MissionCenter;

/// <summary>A tour of five cities, a new one every week: missions bring stamps, and every stage puts a landmark into the city.</summary>
public static class MissionCenterFeature
{
    public static readonly Feature Record = new("MissionCenter")
    {
        IsOn = static toggles => toggles.MissionCenter,
        Project = [typeof(MissionCenterProjectInstaller)],
        Menu = [typeof(MissionCenterMenuInstaller)],
        StoredKeys = new() { Travelling = ["MissionCenter/*"] },
    };
}
