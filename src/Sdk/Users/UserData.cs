using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>What the SDK knows about the player: progress, group, first version, and what was bought or granted.</summary>
public static partial class UserData
{
    const string GROUP_KEY = "QZL.Group";
    const string FIRST_VERSION_KEY = "QZL.Version.First";
    const string PROGRESS_KEY = "QZL.Progress";
    const string FACEBOOK_ID_KEY = "QZL.FBID";
    const string SCREEN_RESOLUTION_KEY = "QZL.ScreenResolution";
    const string INSTALL_SOURCE_KEY = "QZL.InstallSource";
    const int Groups = 100;

    /// <summary>However long it takes until the time is known: what was granted waits for it.</summary>
    const int NoLimit = int.MaxValue;

    static int _GroupValue;
    static string _FirstVersion = "";
    static int _LastLevel = int.MaxValue;
    static Action<int>? _OnUserMadeProgress;
    static Action? _LastLevelReached;

    static UserData() => App.Ended += static () =>
    {
        _GroupValue = 0;
        _FirstVersion = "";
        _LastLevel = int.MaxValue;
        _OnUserMadeProgress = null;
        _LastLevelReached = null;
        ResetEntitlements();
        ResetActivity();
    };

    public static int GetProgress() => Preferences.GetInt(PROGRESS_KEY);

    /// <summary>Raises the progress; only the administration mode may lower it.</summary>
    public static void SetProgress(int progress)
    {
        if (KeepProgress(progress))
            TellProgress();
    }

    /// <summary>Stores a progress that will be told later. Returns whether there is something to tell.</summary>
    public static bool KeepProgress(int progress)
    {
        if (progress > _LastLevel || (progress <= GetProgress() && !SuperUser.IsActive()))
            return false;
        Preferences.Set(PROGRESS_KEY, progress);
        return true;
    }

    public static void TellProgress()
    {
        var progress = GetProgress();
        if (progress == _LastLevel)
            TellLastLevelReached();
        else
            _OnUserMadeProgress.SafeInvoke(progress);
    }

    /// <summary>The player has seen the last level. A game that begins again then tells so itself, and progress goes on.</summary>
    public static void TellLastLevelReached() => _LastLevelReached.SafeInvoke();

    /// <summary>Tells which level is the game's last, with which all progress ends.</summary>
    public static void SetLastLevel(int level)
    {
        if (level >= 0)
            _LastLevel = level;
    }

    public static void AddProgressListener(Action<int> action) => _OnUserMadeProgress += action;

    public static void RemoveProgressListener(Action<int> action) => _OnUserMadeProgress -= action;

    public static void AddLastLevelReachedListener(Action action) => _LastLevelReached += action;

    public static void RemoveLastLevelReachedListener(Action action) => _LastLevelReached -= action;

    /// <summary>A number below 100 that the player keeps for good; trials and samples go by it.</summary>
    public static int GetGroup() => _GroupValue;

    /// <summary>Whether the player is among the first so many percent.</summary>
    public static bool GroupIncludes(int limit) => _GroupValue < limit;

    public static string GetFirstVersion() => _FirstVersion;

    /// <summary>Whether this version is the first that the player has.</summary>
    public static bool IsNewUser() => Preferences.GetText(FIRST_VERSION_KEY, App.Version) == App.Version;

    public static string GetFBID() => Preferences.GetText(FACEBOOK_ID_KEY);

    public static void SetFBID(string id) => Preferences.Set(FACEBOOK_ID_KEY, id);

    public static void SetInstallerPackageName(string name) => Preferences.Set(INSTALL_SOURCE_KEY, name);

    internal static void Init()
    {
        ReportScreen();
        CheckRemainingNoAds();
        CheckRemainingPro();
        _NoAdStatusChanged += static isOn => CheckWhen(isOn, CheckRemainingNoAds);
        _ProStatusChanged += static isOn => CheckWhen(isOn, CheckRemainingPro);
        ReportStore();
        ReportDevice();
        LoadFirstVersion();
        LoadGroup();
        DateTimeAPI.RequestDateTimeInfoAsync(OnTimeKnown, NoLimit);
        StartActivityTicks();
    }

    static void CheckWhen(bool isOn, Action check)
    {
        if (isOn)
            check();
    }

    static void ReportScreen()
    {
        var (width, height) = Screen.Pixels;
        var resolution = $"{width}x{height}";
        if (Preferences.GetText(SCREEN_RESOLUTION_KEY, "0x0") == resolution)
            return;
        Preferences.Set(SCREEN_RESOLUTION_KEY, resolution);
        Analytics.LogEvent(
            "screen_resolution", [new EventParam("x", width), new EventParam("y", height), new EventParam("ratio", (float)height / width)]);
    }

    static void ReportStore()
    {
        var source = NativeData.InstallSource;
        Analytics.SetUserProperty("active_store", source.ToString().ToLowerInvariant());
        if (source != Store.Unknown || Preferences.GetText(INSTALL_SOURCE_KEY) != "")
            return;
        var installer = NativeData.InstallerPackageName;
        Analytics.LogEvent("unknown_store", [new EventParam("installer_package_name", installer)]);
        SetInstallerPackageName(installer);
    }

    static void ReportDevice()
    {
        var country = GeoLocation.IsConfident() ? GeoLocation.GetLocationData().CountryCode : PreciseLocale.GetRegion();
        Analytics.SetCustomKey("country", country?.ToLowerInvariant());
        var device = DeviceClassifier.GetDeviceType();
        Analytics.SetUserProperty("device_tier", (long)device);
        Analytics.SetCustomKey("device_tier", device.ToString());
    }

    static void LoadFirstVersion()
    {
        if (!Preferences.Has(FIRST_VERSION_KEY))
            Preferences.Set(FIRST_VERSION_KEY, App.Version);
        _FirstVersion = Preferences.GetText(FIRST_VERSION_KEY);
        Analytics.SetUserProperty("first_version", _FirstVersion);
        Analytics.SetCustomKey("first_version", _FirstVersion);
    }

    static void LoadGroup()
    {
        if (!Preferences.Has(GROUP_KEY))
            Preferences.Set(GROUP_KEY, Initializer.IsDebug ? 0 : Random.Shared.Next(Groups));
        _GroupValue = Preferences.GetInt(GROUP_KEY);
        Analytics.SetUserProperty("user_group", _GroupValue);
    }

    static void OnTimeKnown()
    {
        CheckRemainingNoAds();
        CheckRemainingPro();
        DrainPendingNoAdsGrants();
        DrainPendingProGrants();
    }
}
