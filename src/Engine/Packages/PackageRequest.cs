using System.IO;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>
/// Gets one version of a package: from the cache where it is kept, else from the web into the cache. A routine sends it and yields
/// it; afterwards the package or the error stands here.
/// </summary>
/// <param name="url">Where the package is published.</param>
/// <param name="key">The name under which the cache keeps it.</param>
/// <param name="version">What the file must be: any other is refused.</param>
public sealed class PackageRequest(string url, string key, PackageVersion version) : Wait
{
    readonly string _file = PackageCache.FileOf(key, version);
    readonly WebRequest _download = new(url);
    Task<ContentPackage?>? _package;

    /// <summary>Seconds that the download may take; 0 for as long as it needs.</summary>
    public double TimeLimit
    {
        get => _download.TimeLimit;
        set => _download.TimeLimit = value;
    }

    /// <summary>The web server's answer; 0 when none came or none was needed.</summary>
    public int Status => _download.Status;

    /// <summary>The exchange went well, whatever came of it.</summary>
    public bool Succeeded => _package is { IsCompletedSuccessfully: true } && (_package.Result != null || _download.Succeeded);

    /// <summary>None when what came is no package, or not this version.</summary>
    public ContentPackage? Package => _package is { IsCompletedSuccessfully: true } ? _package.Result : null;

    public string Error => _package?.Exception?.InnerException?.Message ?? _download.Error;

    protected internal override bool IsOver => _package is { IsCompleted: true };

    public PackageRequest Send()
    {
        _package ??= Task.Run(Get);
        return this;
    }

    /// <summary>Holds everything up until it is over: only for what is known to be there.</summary>
    public void WaitHere() => Task.WaitAny(_package!);

    async Task<ContentPackage?> Get()
    {
        if (PackageCache.Open(_file, version) is { } kept)
            return kept;
        var content = await _download.Receive().ConfigureAwait(false);
        if (!_download.Succeeded || PackageVersion.Of(new MemoryStream(content)) != version)
            return null;
        PackageCache.Add(_file, content);
        return PackageCache.Open(_file, version);
    }
}
