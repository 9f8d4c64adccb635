using Tervin.Trellan.Envelope;
using Tervin.Trellan.Look;
using Tervin.Trellan.Settings;

namespace Velk.EveryComputer;

/// <summary>The journey goes on where it was left, on whichever of the player's computers.</summary>
public static class EveryComputerFeature
{
    public static readonly Feature Record = new("EveryComputer")
    {
        Project = [typeof(EveryComputerProjectInstaller)],
        SettingsRows = [new SettingsRow(50, Icons.Suitcase, "computers.title", static _ => SharedFolderDialog.Open()) { ClosesSettings = false }],
        StoredKeys = new()
        {
            Travelling = [ActivityCounter.Key],
            Staying =
            [
                "Cloud.*", "QZL.LastDataChange", "QZL.LastDeviceChange", "QZL.ChangedUserData", "QZLPD.CloudSave/*",
                // Earlier versions have left these.
                "Journey.Starts", "QZL.Overtaken",
            ],
        },
    };
}
