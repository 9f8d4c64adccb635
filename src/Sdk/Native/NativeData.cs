using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Facts about the device and the installation.</summary>
public static class NativeData
{
    static BaseNativeData? _instance;

    static NativeData() => App.Ended += static () => _instance = null;

    public static string PersistentDataPath => Instance.PersistentDataPath;

    public static string VersionCode => Instance.VersionCode;

    /// <summary>The program's page in its store.</summary>
    public static string StoreURL => Instance.StoreURL;

    public static bool IsTablet => Instance.IsTablet;

    public static bool IsRunningOnMac => Instance.GetIsRunningOnMac();

    public static bool IsDarkModeOn => Instance.GetIsDarkModeOn();

    /// <summary>Whether another program plays music.</summary>
    public static bool IsMusicPlaying => Instance.GetIsMusicPlaying();

    /// <summary>-1 for text smaller than normal, 1 for larger.</summary>
    public static int FontSize => Instance.GetFontSize();

    /// <summary>-1 for a display zoomed out, 1 for zoomed in.</summary>
    public static int DisplaySize => Instance.GetDisplaySize();

    /// <summary>The store that the program was installed from.</summary>
    public static Store InstallSource => Instance.GetInstallSource();

    /// <summary>What installed the program, as the device names it.</summary>
    public static string InstallerPackageName => Instance.InstallerPackageName;

    /// <summary>The part of the screen that nothing of the device covers, in pixels from the lower left.</summary>
    public static Rect SafeArea => Instance.GetSafeArea();

    public static Vector2Int ScreenSize => Instance.GetScreenSize();

    public static float PlayerPrefsFileSize => Instance.GetPlayerPrefsFileSize();

    public static float AllPlayerPrefsFileSize => Instance.GetAllPlayerPrefsFileSize();

    public static int PlayerPrefsCount => Instance.GetPlayerPrefsCount();

    public static float AppSize => Instance.GetAppSize();

    public static float DataSize => Instance.GetDataSize();

    public static float CacheSize => Instance.GetCacheSize();

    public static float SubstitutePlayerPrefsFileSize => Instance.GetSubstitutePlayerPrefsFileSize();

    public static int SubstitutePlayerPrefsCount => Instance.GetSubstitutePlayerPrefsCount();

    /// <summary>Percent of the loudest music.</summary>
    public static int SoundLevel => Instance.GetSoundLevel();

    public static bool IsMuted => Instance.GetIsMuted();

    /// <summary>The answer to the questions about consent that other programs can read.</summary>
    internal static string TCString => Instance.GetTCString();

    /// <summary>What came with the link or message that opened the program, if anything did.</summary>
    internal static Dictionary<string, string>? IntentData => Instance.GetIntentData();

    static BaseNativeData Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseNativeData>();

    /// <summary>Calls with true when the store has a newer version.</summary>
    public static void GetIsUpdateAvailableAsync(Action<bool>? callback) => Instance.GetIsUpdateAvailableAsync(callback);

    internal static void InitMuteCheck() => Instance.InitMuteCheck();
}
