/*
 * Declares the voyage as a feature behind its own toggle, with its installers for project and menu
 * and its stored keys.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Progression.Voyage;

/// <summary>The status that each month's points earn.</summary>
public static class VoyageFeature
{
    public static readonly Feature Record = new("Voyage")
    {
        IsOn = static toggles => toggles.Voyage,
        Project = [typeof(VoyageInstaller)],
        Menu = [typeof(VoyageMenuInstaller)],
        StoredKeys = new() { Travelling = ["Voyage/*"] },
    };
}
