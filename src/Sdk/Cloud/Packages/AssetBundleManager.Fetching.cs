/*
 * Gets packages from the disk cache or the server and keeps the records of them up to date. A
 * fetch tries the recorded version in the cache first, then asks the server for the current
 * version and only after that for the package itself. The blocking variant reads from the cache
 * alone, and the refresh pass renews or drops old records. All of them share the tables of
 * records, open packages and running downloads; since coroutines interleave at each yield,
 * whatever was looked up before a yield must be looked up again after it.
 */
using System;
using System.Collections;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

// Fetching and renewing: both take a frame at a time, while the game goes on.
public static partial class AssetBundleManager
{
    const float RETRY_WAIT_INTERVAL = 10;

    /// <summary>Seconds for which the game may stand still while it opens a package.</summary>
    const int LongestStandstill = 1;

    /// <summary>
    /// The callback runs only on success; a fetch that finally fails ends without a word to those
    /// who wait. The step counts the attempts already made, so a retry count of 2 allows three
    /// attempts, with steps 0, 1 and 2.
    /// </summary>
    static IEnumerator FetchAssetBundleAsync(string path, int retryCount, int retryStep, Action<ContentPackage>? callback, int timeout)
    {
        Log.Info(Tag.ASSET, "Asset bundle started downloading: " + path);
        var start = Clock.RealTime;
        if (_BundleHashtable.TryGetValue(path, out var record))
        {
            Log.Info(Tag.ASSET, $"Started fetching bundle from cache: {path} hash: {record.Hash}");
            if (IsVersionCached(path, record.Hash))
            {
                var request = RequestCached(path, record.Hash, timeout);
                yield return request.Send();
                if (request.Package != null)
                {
                    MarkUsed(record);
                    callback.SafeInvoke(Hold(path, request.Package));
                    Log.Info(Tag.ASSET, $"Retrieved async from cache: {path} hash: {record.Hash}");
                    yield break;
                }
            }
            // The record promised a version that is missing or would not open. Without dropping
            // it, the next call would try the same version again; now the fetch goes on to the
            // server.
            Drop(path, record);
        }

        // Asked only after the cache, because that attempt may yield. From here to the new entry
        // there is no yield, so a second download of the same path cannot slip in between.
        if (_ActiveDownloads.TryGetValue(path, out var running))
        {
            running.Listeners += callback;
            running.RetryCount = Math.Max(running.RetryCount, retryCount);
            Log.Warning(Tag.ASSET, "Already downloading: " + path);
            yield break;
        }
        var download = _ActiveDownloads[path] = new Download { Listeners = callback, RetryCount = retryCount };
        var exchange = new BundleExchange(path, GetServerURL() + path, isRefresh: false, timeout);
        yield return exchange.AskVersion();
        if (exchange.Version.IsValid)
            yield return exchange.AskBundle();
        else if (exchange.Result != RequestResult.DataProcessingError)
            Log.Warning(Tag.ASSET, $"Couldn't download hash for: {path} with error: {exchange.Error}");

        // Removed whether or not it succeeded, so that the next attempt can enter itself anew.
        _ActiveDownloads.Remove(path);
        if (exchange.Package != null)
        {
            Log.Info(Tag.ASSET, FormattableString.Invariant($"Asset bundle: {path} downloaded in {Clock.RealTime - start}s"));
            // Recorded before the listeners are told, because LoadSyncFromCache needs the record:
            // a listener that calls GetAsset at once then finds the package.
            _BundleHashtable[path] = new BundleData(exchange.Version.ToString(), Clock.Now, Clock.Now, isPersistent: false);
            SaveHashtable();
            download.Listeners.SafeInvoke(Hold(path, exchange.Package));
            yield break;
        }
        // The count is read from the shared entry, not from the parameter, since those who joined
        // meanwhile may have raised it.
        if (exchange.Result == RequestResult.DataProcessingError || exchange.IsRefused || retryStep >= download.RetryCount)
            yield break;
        // Waits 10 seconds after step 0, 20 after step 1. No download is entered during the wait,
        // so another call may start its own; the retry then finds its result in the cache or joins
        // it.
        yield return Wait.RealSeconds((retryStep + 1) * RETRY_WAIT_INTERVAL);
        // For everybody who waits, not only for who came first.
        CoroutineManager.Invoke(FetchAssetBundleAsync(path, download.RetryCount, retryStep + 1, download.Listeners, timeout));
    }

    static ContentPackage? LoadSyncFromCache(string path)
    {
        // The record decides, not the open package: once a record is dropped, the package counts
        // as absent here even while it is still open.
        if (!_BundleHashtable.TryGetValue(path, out var record))
            return null;
        if (_LoadedBundles.TryGetValue(path, out var loaded))
        {
            MarkUsed(record);
            Log.Info(Tag.ASSET, "Retrieved previously loaded bundle: " + path);
            return loaded;
        }
        Log.Info(Tag.ASSET, "Started fetching bundle from cache: " + path);
        if (!IsVersionCached(path, record.Hash))
        {
            Log.Warning(Tag.ASSET, "Cached bundle not found: " + path);
            Drop(path, record);
            return null;
        }
        var request = RequestCached(path, record.Hash, LongestStandstill);
        request.Send().WaitHere();
        // Whatever the cause, a package that does not open loses its record and its file, and
        // GetAsset then starts a download unless it was told to use only the cache.
        if (request.Package == null)
        {
            Log.Warning(Tag.ASSET, "Couldn't retrieve cached bundle: " + request.Error);
            Drop(path, record);
            return null;
        }
        MarkUsed(record);
        Log.Info(Tag.ASSET, $"Retrieved sync from cache: {path} with hash: {record.Hash}");
        return Hold(path, request.Package);
    }

    static IEnumerator RefreshHashtableCoroutine(bool forced)
    {
        var now = Clock.Now;
        // Works on a copy of the keys, because records are added and removed while the loop waits;
        // one that has gone by its turn is skipped.
        foreach (var path in _BundleHashtable.Keys.ToArray())
        {
            if (!_BundleHashtable.TryGetValue(path, out var record))
                continue;
            var daysUnused = (now - record.LastUsage).TotalDays;
            // With limits of 14 and 30 days and an interval of 7, a package unused for 31 days is
            // dropped, one unused for 20 is left alone, and one used 5 days ago is renewed if its
            // last refresh was at least 7 days ago. Persistent ones are never dropped here. A
            // forced pass renews everything that is not dropped.
            if (daysUnused > _Config.RefreshLimit && daysUnused > _Config.ExpirationTime && !record.IsPersistent)
                Drop(path, record);
            else if (forced || (daysUnused <= _Config.RefreshLimit && (now - record.LastRefresh).TotalDays >= _Config.RefreshInterval))
                yield return Refresh(path, record, now);
        }
    }

    static IEnumerator Refresh(string path, BundleData record, DateTime now)
    {
        var exchange = new BundleExchange(path, GetServerURL() + path, isRefresh: true, timeout: 0);
        yield return exchange.AskVersion();
        if (exchange.IsRefused)
        {
            Log.Warning(Tag.ASSET, "Couldn't fetch manifest file. It does not exist in server! Path: " + path);
            _BundleHashtable.Remove(path);
            SaveHashtable();
        }
        else if (exchange.Result == RequestResult.ConnectionError)
            Log.Warning(Tag.ASSET, $"Couldn't re-download hash for: {path}, Connection error");
        else if (exchange.Result == RequestResult.ProtocolError)
            Log.Warning(Tag.ASSET, $"Couldn't re-download hash for: {path} with error: {exchange.Error}");
        // The record may have been removed just above, or by someone else during the wait; then
        // there is nothing left to renew.
        if (!exchange.Version.IsValid || !_BundleHashtable.ContainsKey(path))
            yield break;

        if (exchange.Version.ToString() == record.Hash)
        {
            record.LastRefresh = now;
            // Only a date has changed, so the table is not written now but with the next save, at
            // the latest when the game pauses.
            _HashtableChanged = true;
            yield break;
        }
        yield return exchange.AskBundle();
        // The refresh date stays as it was, so the package is still due at the next pass.
        if (exchange.Package == null)
            yield break;
        // It only had to reach the cache: whoever has the old one open goes on with that.
        exchange.Package.Dispose();
        var cacheKey = GetCacheKey(path);
        // Takes the record afresh, since the download took time and the old object may no longer
        // be the one in the table. If none is left, the new file is deleted, so that no version
        // stays on disk without a record.
        if (!_BundleHashtable.TryGetValue(path, out record!))
        {
            Log.Warning(Tag.ASSET, "Bundle was removed during refresh: " + path);
            ClearCachedBundle(cacheKey, exchange.Version);
            yield break;
        }
        // Must come before the hash is overwritten, because the old hash is what names the file to
        // delete.
        ClearCachedBundle(cacheKey, PackageVersion.Parse(record.Hash));
        record.LastRefresh = now;
        record.Hash = exchange.Version.ToString();
        SaveHashtable();
    }

    /// <summary>Whether the version is kept under the package's own name, or under its address as in old versions.</summary>
    static bool IsVersionCached(string path, string hash) =>
        PackageVersion.Parse(hash) is { IsValid: true } version
        && _Config.CountryServerURLMapping.Values.Append(_Config.ServerURL).Select(server => server + path).Prepend(path)
            .Any(name => PackageCache.Has(GetCacheKey(name), version));

    /// <summary>
    /// Both callers ask IsVersionCached first, which also makes sure that the hash can be parsed.
    /// </summary>
    static PackageRequest RequestCached(string path, string hash, int timeout) =>
        new(GetServerURL() + path, GetCacheKey(path), PackageVersion.Parse(hash)) { TimeLimit = timeout };

    /// <summary>Keeps an opened package; where another was quicker, that one stays.</summary>
    static ContentPackage Hold(string path, ContentPackage bundle)
    {
        // Callers must go on with the returned package, because the one they passed in may have
        // been disposed.
        if (_LoadedBundles.TryAdd(path, bundle))
            return bundle;
        bundle.Dispose();
        return _LoadedBundles[path];
    }

    /// <summary>Who waits for a package, and how often the most patient of them tries again.</summary>
    sealed class Download
    {
        /// <summary>
        /// Null when nobody waits, as when GetAsset fetches for a later call.
        /// </summary>
        public Action<ContentPackage>? Listeners;
        public int RetryCount;
    }
}
