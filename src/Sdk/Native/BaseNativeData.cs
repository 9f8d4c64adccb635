using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Native;

/// <summary>Answers what a platform knows about the device; keeps what cannot change while the program runs.</summary>
abstract class BaseNativeData
{
    string _persistentDataPath = "";
    string _versionCode = "";
    string _storeURL = "";
    string _installerPackageName = "";
    bool? _isTablet;

    public string PersistentDataPath => Keep(ref _persistentDataPath, GetPersistentDataPath);

    public string VersionCode => Keep(ref _versionCode, GetVersionCode);

    public string StoreURL => Keep(ref _storeURL, GetStoreURL);

    public string InstallerPackageName => Keep(ref _installerPackageName, GetInstallerPackageName);

    public bool IsTablet => _isTablet ??= GetIsTablet();

    protected abstract string GetPersistentDataPath();

    protected abstract string GetVersionCode();

    protected abstract string GetStoreURL();

    protected abstract bool GetIsTablet();

    public abstract bool GetIsRunningOnMac();

    public abstract bool GetIsDarkModeOn();

    public abstract bool GetIsMusicPlaying();

    /// <summary>-1 for text smaller than normal, 1 for larger.</summary>
    public abstract int GetFontSize();

    /// <summary>-1 for a display zoomed out, 1 for zoomed in.</summary>
    public abstract int GetDisplaySize();

    protected virtual string GetInstallerPackageName() => "";

    /// <summary>The store that the program was installed from.</summary>
    public virtual Store GetInstallSource() => ResourceData.Instance.BuildStore;

    public abstract void GetIsUpdateAvailableAsync(Action<bool>? callback);

    public abstract Rect GetSafeArea();

    public abstract Vector2Int GetScreenSize();

    public abstract float GetPlayerPrefsFileSize();

    public abstract float GetAllPlayerPrefsFileSize();

    public abstract int GetPlayerPrefsCount();

    public abstract float GetAppSize();

    public abstract float GetDataSize();

    public abstract float GetCacheSize();

    public abstract float GetSubstitutePlayerPrefsFileSize();

    public abstract int GetSubstitutePlayerPrefsCount();

    public abstract int GetSoundLevel();

    public abstract bool GetIsMuted();

    public abstract void InitMuteCheck();

    /// <summary>Asked anew each time, as the player can change the answer.</summary>
    public abstract string GetTCString();

    public abstract Dictionary<string, string>? GetIntentData();

    // An empty answer may only have come too early, so it is asked for again.
    static string Keep(ref string known, Func<string> ask) => known != "" ? known : known = ask() ?? "";
}
