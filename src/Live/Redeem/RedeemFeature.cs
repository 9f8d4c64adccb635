using Tervin.Quassel.GameData;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Look;
using Tervin.Trellan.Settings;

namespace Velk.Redeem;

/// <summary>Codes that bring gifts. The line in the settings shows once somebody hands out codes.</summary>
public static class RedeemFeature
{
    public static readonly Feature Record = new("Redeem")
    {
        Project = [typeof(RedeemServicesInstaller)],
        Menu = [typeof(RedeemInstaller)],
        SettingsRows =
        [
            new SettingsRow(200, Icons.GiftBox, "RedeemHeader", static settings => settings.SendEvent(new RedeemOpenCommand()))
            {
                IsShown = static _ => RemoteConfigManager.GetStringValue(RC.redeem_status, "0") == "1",
            },
        ],
    };
}
