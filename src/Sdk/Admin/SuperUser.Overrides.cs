using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.Tools;

// What an administrator has decided for this device.
public static partial class SuperUser
{
    const string FORCED_ADS = "ForcedAds";
    const string FORCE_MEDIATION = "ForceMediation";
    const string SCREENSHOT_ACTIVE = "ScreenshotActive";
    const string MODIFIED_REMOTE_CONFIG = "ModifiedRemoteConfig";
    const int AdsForcedOn = 9999;

    /// <summary>Whether it is decided if this device shows ads.</summary>
    public static bool HasForcedAdsStatus() => PersistentData.Has(FORCED_ADS, PD_DOMAIN);

    public static bool GetForcedAds() => PersistentData.Get(FORCED_ADS, 0, PD_DOMAIN) == AdsForcedOn;

    /// <summary>Shows ads whatever the player has bought.</summary>
    public static void ForceAds()
    {
        PersistentData.Set(FORCED_ADS, AdsForcedOn, PD_DOMAIN);
        Ads.ReloadAdComponents();
    }

    public static void RevokeForcedAdsStatus()
    {
        PersistentData.Delete(FORCED_ADS, PD_DOMAIN);
        Ads.ReloadAdComponents();
    }

    public static bool HasForcedMediation() => PersistentData.Has(FORCE_MEDIATION, PD_DOMAIN);

    public static string GetForcedMediation() => PersistentData.Get(FORCE_MEDIATION, "", PD_DOMAIN)!;

    /// <summary>Lets one mediation serve all ads; none ends that.</summary>
    public static void SetForcedMediation(string? name) =>
        PersistentData.Set(FORCE_MEDIATION, string.IsNullOrEmpty(name) ? null : name, PD_DOMAIN);

    /// <summary>The replaced remote values, as one text.</summary>
    public static string GetModifiedRemoteConfigString() => PersistentData.Get(MODIFIED_REMOTE_CONFIG, "", PD_DOMAIN)!;

    public static void SetModifiedRemoteConfigString(string? values) => PersistentData.Set(MODIFIED_REMOTE_CONFIG, values, PD_DOMAIN);

    /// <summary>Whether the mode shows a button that takes pictures of the screen.</summary>
    public static void SetScreenshotActive(bool isActive) => PersistentData.Set(SCREENSHOT_ACTIVE, isActive, PD_DOMAIN);

    internal static bool GetScreenshotActive() => PersistentData.Get(SCREENSHOT_ACTIVE, false, PD_DOMAIN);
}
