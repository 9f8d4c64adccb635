using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

/// <summary>What the makers of a game choose: screens in place of the SDK's own, and which services run.</summary>
public sealed class DeveloperData
{
    /// <summary>How many of the program's first scenes make up its loading screen.</summary>
    public int LoadingScenes = 1;

    public Template? CustomAdminPanel;
    public Template? CustomPrivacyPrefab;
    public Template? CustomPrivacyPopup;
    public Template? CustomUpdatePrefab;
    public Template? PreBackgroundInterPrefab;
    public Template? CustomLoadingBlocker;
    public bool PreATTPopupActive;
    public Template[] CustomPreATTPopups = [];

    /// <summary>Asks for the network's time when the program starts.</summary>
    public bool DateTimeAPIAutoRequest = true;

    /// <summary>Servers asked for the time, in this order. When none answers, the computer's own clock counts.</summary>
    public string[] NetworkTimeServers = [];

    /// <summary>The country that the player counts as being in, as two letters, where no service is asked for it.</summary>
    public string Country = "";

    /// <summary>The languages that the game speaks.</summary>
    public LocalizationData LocalizationData = [];

    public string LocalizationURL = "";
    public bool AutoLocalization = true;
    public bool UseGameCenter;
    public bool PushNotificationsActive = true;
    public bool AssetBundleManagerActive;
    public AssetBundleLogging LogAssetBundleResult;
    public string AssetBundleHash = "";
    public UserIdentificationManualSettings UserIdentificationManual = new();
    public NamedIcon[] QuickActionIcons = [];
    public string QuickActionURLScheme = "";
    public bool PerformanceMonitoringActive;

    public static DeveloperData Instance => Settings.Find<DeveloperData>();

    /// <summary>Whether the game is still behind its loading screen.</summary>
    internal static bool IsLoading => Scenes.Active.BuildIndex < Instance.LoadingScenes;

    public enum AssetBundleLogging
    {
        None = 0,
        Error = 1,
        Verbose = 2,
    }

    /// <summary>On which platforms the game itself decides when the player signs in.</summary>
    public sealed class UserIdentificationManualSettings
    {
        public bool Android = true;
    }
}
