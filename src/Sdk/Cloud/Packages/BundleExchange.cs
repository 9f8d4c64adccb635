using System.Collections;
using System.Collections.Generic;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>Asks the server which version of a package it has, then for the package itself, and reports how that went.</summary>
/// <param name="path">The package's folder and name on the server.</param>
/// <param name="url">Where the package is published; its manifest lies beside it.</param>
/// <param name="isRefresh">Whether an older version is there already.</param>
/// <param name="timeout">Seconds that each answer may take; 0 for as long as it needs.</param>
sealed partial class BundleExchange(string path, string url, bool isRefresh, int timeout)
{
    const int HASH_PARSE_ERROR_CODE = 990;
    const int BUNDLE_EXTRACTION_ERROR_CODE = 991;
    const string ASSET_BUNDLE_RESPONSE_ANALYTICS_EVENT_KEY = "asset_bundle_download_response";
    const string ManifestType = "hash";
    const string BundleType = "bundle";

    /// <summary>The version on the server; none when it could not be learned.</summary>
    public PackageVersion Version { get; private set; }

    /// <summary>None when it could not be had.</summary>
    public ContentPackage? Package { get; private set; }

    /// <summary>How the last request ended.</summary>
    public RequestResult Result { get; private set; }

    /// <summary>What was wrong with the last request.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The server has no such package, or gives it to nobody.</summary>
    public bool IsRefused { get; private set; }

    public IEnumerator AskVersion()
    {
        var start = Clock.RealTime;
        var request = new WebRequest(url + ".manifest") { TimeLimit = timeout };
        yield return request.Send();
        Take(ManifestType, request.Succeeded, request.Status, request.Error, start);
        if (!request.Succeeded)
            yield break;

        var hash = HashInManifest().Match(request.Text).Value;
        Version = PackageVersion.Parse(hash);
        if (Version.IsValid)
            yield break;
        Report(ManifestType, RequestResult.DataProcessingError, HASH_PARSE_ERROR_CODE, "Invalid hash");
        Log.Error(Tag.ASSET, $"Couldn't parse {(isRefresh ? "re-downloaded" : "downloaded")} hash: {hash} for: {path}");
    }

    public IEnumerator AskBundle()
    {
        var start = Clock.RealTime;
        var request = new PackageRequest(url, AssetBundleManager.GetCacheKey(path), Version) { TimeLimit = timeout };
        yield return request.Send();
        Take(BundleType, request.Succeeded, request.Status, request.Error, start);
        Package = request.Package;
        if (!request.Succeeded)
        {
            Log.Warning(Tag.ASSET, $"Couldn't {(isRefresh ? "re-download" : "download")}: {path} with error: {Error}");
        }
        else if (Package == null)
        {
            Report(BundleType, RequestResult.DataProcessingError, BUNDLE_EXTRACTION_ERROR_CODE, "Invalid bundle");
            Log.Error(Tag.ASSET, $"Asset bundle: {path} not found in downloaded content.");
        }
    }

    [GeneratedRegex("(?<=Hash: )(.*)(?=\n  TypeTreeHash:)")]
    private static partial Regex HashInManifest();

    void Take(string type, bool succeeded, int status, string error, double start)
    {
        Error = error;
        IsRefused = status is 403 or 404;
        var result = succeeded ? RequestResult.Success : status == 0 ? RequestResult.ConnectionError : RequestResult.ProtocolError;
        Report(type, result, status, error, (float)(Clock.RealTime - start));
    }

    void Report(string type, RequestResult result, long code, string message, float duration = 0)
    {
        Result = result;
        var level = DeveloperData.Instance.LogAssetBundleResult;
        if (level == DeveloperData.AssetBundleLogging.None || (level == DeveloperData.AssetBundleLogging.Error && result == RequestResult.Success))
            return;
        List<EventParam> parameters = [new("name", path), new("type", type)];
        if (duration != 0)
            parameters.Add(new("dur", duration));
        parameters.Add(new("code", code));
        parameters.Add(new("result", result));
        if (message != "")
            parameters.Add(new("message", message));
        parameters.Add(new("reason", isRefresh ? "refresh" : "fetch"));
        Analytics.LogEvent(ASSET_BUNDLE_RESPONSE_ANALYTICS_EVENT_KEY, [.. parameters]);
    }
}
