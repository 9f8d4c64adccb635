using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

/// <summary>What this build of the program is made for, and the SDK's own screens.</summary>
public sealed class ResourceData
{
    /// <summary>Of the SDK itself: variants of remote values may ask for the first that knows what they need.</summary>
    public int QuasselVersion = 1;
    public int QuasselEdition = 1;
    public ProjectEnvironment Environment;
    public Store BuildStore = Store.Unknown;
    public bool IAPAvailable = true;
    public bool AdsAvailable = true;
    public bool AnalyticsAvailable = true;

    /// <summary>The texts of the SDK's own screens.</summary>
    public LocalizationData InternalLocalizationData = [];

    /// <summary>Pictures of our other programs, by their names on iOS.</summary>
    public Dictionary<string, IPictureSource> AppIconData = [];

    public Template? AdminPanel;
    public Template? AdminPanelButton;
    public Template? ScreenShotButton;
    public Template? SafeArea;
    public Template? BannerArea;
    public Template? HeaderArea;
    public Template? Canvas;
    public Template? ForceUpdateImmediate;
    public Template? PrivacyPanel;
    public Template? FaqPanel;
    public Template? PrivacyPopup;
    public Template? LoadingBlocker;
    public Template? QuickActionMono;

    /// <summary>Carries the plug-in of Samsung's store.</summary>
    public Template? SamsungIAP;
    public Template? OstrelPromotionPopup;

    /// <summary>Shown, in this order, before the system asks for the permission to track.</summary>
    public Template[] PreATTPopups = [];

    public static ResourceData Instance => Settings.Find<ResourceData>();

    public static bool IsIAPAvailable() => Instance.IAPAvailable;

    public static bool IsAdsAvailable() => Instance.AdsAvailable;

    public static bool IsAnalyticsAvailable() => Instance.AnalyticsAvailable;

    public static ProjectEnvironment GetEnvironment() => Instance.Environment;

    /// <summary>The store of this build; one made for any store is asked where it was installed from.</summary>
    public static Store GetStore() => Instance.BuildStore == Store.Unknown ? NativeData.InstallSource : Instance.BuildStore;
}
