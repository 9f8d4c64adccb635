using Tervin.Trellan.Envelope;

namespace Velk.FortuneWheel;

/// <summary>A wheel to spin every day, and a golden one.</summary>
public static class FortuneWheelFeature
{
    public static readonly Feature Record = new("FortuneWheel")
    {
        IsOn = static toggles => toggles.FortuneWheel,
        Project = [typeof(FortuneWheelProjectInstaller)],
        Menu = [typeof(FortuneWheelInstaller)],
        Statistics = ["fw", "golden_fw"],
        StoredKeys = new() { Travelling = ["FortuneWheel/*"] },
    };
}
