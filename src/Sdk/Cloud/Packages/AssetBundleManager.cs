using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Fetches packages of pictures, sounds and texts when somebody asks for them, keeps them, and lets those go that nobody uses any
/// more. Off unless the makers name a server and switch it on.
/// </summary>
public static partial class AssetBundleManager
{
    const string DOMAIN = "QZL.AssetBundle";
    const string HASHTABLE_PD = "Hashtable";
    const string UNCLEARED_CACHE_PD = "UnclearedCache";
    const string FORCE_REFRESH_PD = "ForceRefresh";
    const string FORCE_INVALIDATE_PD = "ForceInvalidate";
    const int CountryTimeLimit = 4;

    static readonly Dictionary<string, ContentPackage> _LoadedBundles = [];
    static readonly Dictionary<string, Download> _ActiveDownloads = [];
    static AssetBundleConfig _Config = new();
    static Dictionary<string, BundleData> _BundleHashtable = [];
    static bool _HashtableChanged;
    static string _CountryCode = "default";

    static AssetBundleManager() => App.Ended += static () =>
    {
        foreach (var bundle in _LoadedBundles.Values)
            bundle.Dispose();
        _LoadedBundles.Clear();
        _ActiveDownloads.Clear();
        _Config = new();
        _BundleHashtable = [];
        _HashtableChanged = false;
        _CountryCode = "default";
    };

    public static bool IsBundleDownloaded(string bundleName, string folder = "") => _BundleHashtable.ContainsKey(GetPath(bundleName, folder));

    /// <summary>Keeps a fetched package, however long nobody uses it.</summary>
    public static void SetBundlePersistent(string bundleName, string folder = "") => SetPersistent(GetPath(bundleName, folder), true, "persistent");

    public static void SetBundleNonPersistent(string bundleName, string folder = "") => SetPersistent(GetPath(bundleName, folder), false, "non-persistent");

    /// <summary>Calls with the package once it is there; never when it cannot be had.</summary>
    /// <param name="bundleName">The package's name, without slashes.</param>
    /// <param name="folder">The server's folder in which it lies.</param>
    /// <param name="callback">Who waits for it.</param>
    /// <param name="retryCount">How often a failed fetch is tried again, after 10 seconds, 20 and so on.</param>
    /// <param name="timeout">Seconds that each answer may take; 0 for as long as it needs.</param>
    public static void LoadAsync(string bundleName, string folder = "", Action<ContentPackage>? callback = null, int retryCount = 0, int timeout = 0)
    {
        var path = GetPath(bundleName, folder);
        if (!_LoadedBundles.TryGetValue(path, out var bundle))
        {
            CoroutineManager.Invoke(FetchAssetBundleAsync(path, retryCount, 0, callback, timeout));
            return;
        }
        if (_BundleHashtable.TryGetValue(path, out var record))
            MarkUsed(record);
        callback.SafeInvoke(bundle);
        Log.Info(Tag.ASSET, "Retrieved from cache: " + path);
    }

    /// <summary>A picture, sound or text of a package that is there; otherwise none, and the package is fetched for a later call.</summary>
    public static T? GetAsset<T>(string assetName, string bundleName, string folder = "", bool onlyFromCache = false, int retryCount = 0) where T : class
    {
        var path = GetPath(bundleName, folder);
        var missing = $"Couldn't find: {assetName} ({typeof(T).Name}) in bundle: {path}";
        try
        {
            if (LoadSyncFromCache(path) is not { } bundle)
            {
                if (!onlyFromCache)
                    CoroutineManager.Invoke(FetchAssetBundleAsync(path, retryCount, 0, null, 0));
                return null;
            }
            var asset = bundle.Load<T>(assetName);
            if (asset == null)
                Log.Warning(Tag.ASSET, missing);
            return asset;
        }
        catch (Exception)
        {
            Log.Warning(Tag.ASSET, missing);
            return null;
        }
    }

    /// <summary>Deletes a fetched package. Where it is in use, it stays so until the program ends.</summary>
    public static void ClearCachedBundle(string bundleName, string folder = "")
    {
        var path = GetPath(bundleName, folder);
        if (_BundleHashtable.TryGetValue(path, out var record))
            Drop(path, record);
    }

    internal static string GetServiceLog() =>
        $"""
        Hashtable: {PersistentData.Get(HASHTABLE_PD, "", DOMAIN)}
        Active downloads: {QuasselJson.Serialize(_ActiveDownloads.Keys.ToArray())}
        Loaded bundles: {QuasselJson.Serialize(_LoadedBundles.Keys.ToArray())}

        """.ReplaceLineEndings("\n");

    internal static void Init()
    {
        var settings = DeveloperData.Instance;
        if (!settings.AssetBundleManagerActive)
            return;
        if (GeoLocation.IsRequesting || !GeoLocation.IsConfident() || !GeoLocation.IsFresh())
            GeoLocation.RequestCountryCodeAsync(SetCountry, CountryTimeLimit);
        else
            SetCountry(GeoLocation.GetLocationData());
        _Config = RemoteConfigManager.GetJsonClass(RC.QZL_asset_bundle, new AssetBundleConfig());
        _Config.ServerURL = GetPlatformURL(_Config.ServerURL);
        _Config.CountryServerURLMapping = _Config.CountryServerURLMapping.ToDictionary(server => server.Key, server => GetPlatformURL(server.Value));

        MigrateOldPrefsData();
        if (settings.AssetBundleHash != PersistentData.Get(FORCE_INVALIDATE_PD, "", DOMAIN))
        {
            PersistentData.Set(FORCE_INVALIDATE_PD, settings.AssetBundleHash, DOMAIN);
            PackageCache.ClearAll();
            _BundleHashtable.Clear();
            PersistentData.Delete(HASHTABLE_PD, DOMAIN);
            PersistentData.Delete(UNCLEARED_CACHE_PD, DOMAIN);
            Log.Info(Tag.ASSET, "All cache invalidated forcibly");
        }
        _BundleHashtable = PersistentData.Get(HASHTABLE_PD, _BundleHashtable, DOMAIN)!;
        AppPauseTracker.AddPersistentPauseStateChangedListener(static paused =>
        {
            if (paused && _HashtableChanged)
                SaveHashtable();
        });
        ClearUncleared();

        var isForced = _Config.ForceRefreshHash != PersistentData.Get(FORCE_REFRESH_PD, 0, DOMAIN);
        if (isForced)
            PersistentData.Set(FORCE_REFRESH_PD, _Config.ForceRefreshHash, DOMAIN);
        CoroutineManager.Invoke(RefreshHashtableCoroutine(isForced));
    }

    internal static string GetPath(string bundleName, string? folder)
    {
        if (bundleName.Contains('/'))
            throw new InvalidOperationException("Bundle name should not contain '/': " + bundleName);
        var place = folder?.Trim('/');
        return string.IsNullOrEmpty(place) ? bundleName : $"{place}/{bundleName}";
    }

    internal static string GetCacheKey(string path) => path.Replace("/", "__");

    static string GetServerURL() => _Config.CountryServerURLMapping.GetValueOrDefault(_CountryCode, _Config.ServerURL);

    static string GetPlatformURL(string server) =>
        (server.EndsWith('/') ? server : server + "/") + (Device.Platform == DevicePlatform.IOS ? "ios/" : "android/");

    static void SetCountry(LocationData location) => _CountryCode = (location.CountryCode ?? "").ToLowerInvariant();

    static void SetPersistent(string path, bool isPersistent, string name)
    {
        if (!_BundleHashtable.TryGetValue(path, out var record))
        {
            Log.Info(Tag.ASSET, "Bundle not found: " + path);
            return;
        }
        if (record.IsPersistent == isPersistent)
        {
            Log.Info(Tag.ASSET, $"Bundle already {name}: {path}");
            return;
        }
        record.IsPersistent = isPersistent;
        SaveHashtable();
    }

    static void MarkUsed(BundleData record)
    {
        record.LastUsage = Clock.Now;
        _HashtableChanged = true;
    }

    static void SaveHashtable()
    {
        _HashtableChanged = false;
        PersistentData.Set(HASHTABLE_PD, _BundleHashtable, DOMAIN);
    }

    /// <summary>Forgets a package whose record is of no use any more, and deletes its file.</summary>
    static void Drop(string path, BundleData record)
    {
        _BundleHashtable.Remove(path);
        SaveHashtable();
        ClearCachedBundle(GetCacheKey(path), PackageVersion.Parse(record.Hash));
    }

    // What the disk refuses to delete now is tried again at the next start.
    static void ClearCachedBundle(string cacheKey, PackageVersion version)
    {
        if (!version.IsValid || PackageCache.Clear(cacheKey, version))
            return;
        var uncleared = PersistentData.Get<Dictionary<string, string>>(UNCLEARED_CACHE_PD, [], DOMAIN)!;
        uncleared[cacheKey] = version.ToString();
        PersistentData.Set(UNCLEARED_CACHE_PD, uncleared, DOMAIN);
    }

    static void ClearUncleared()
    {
        foreach (var (cacheKey, hash) in PersistentData.Get<Dictionary<string, string>>(UNCLEARED_CACHE_PD, [], DOMAIN)!)
        {
            if (PackageVersion.Parse(hash) is { IsValid: true } version)
                PackageCache.Clear(cacheKey, version);
        }
        PersistentData.Delete(UNCLEARED_CACHE_PD, DOMAIN);
    }
}
