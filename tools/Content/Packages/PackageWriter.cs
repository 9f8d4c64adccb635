using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using Tervin.Engine;

namespace Velk.Content.Packages;

/// <summary>Puts files into one package. The same files always give the same version, so nobody fetches again what he has.</summary>
public static class PackageWriter
{
    /// <summary>The earliest date that a zip file can tell.</summary>
    static readonly DateTimeOffset NoDate = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Write(IEnumerable<(string Path, byte[] Content)> files)
    {
        var bytes = new MemoryStream();
        using (var package = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (path, content) in files)
            {
                var entry = package.CreateEntry(path, CompressionLevel.SmallestSize);
                entry.LastWriteTime = NoDate;
                using var stream = entry.Open();
                stream.Write(content);
            }
        }
        return bytes.ToArray();
    }

    /// <summary>The text that is published beside the package. The game looks for the version between these two names.</summary>
    public static string Manifest(byte[] package) => $"Hash: {PackageVersion.Of(new MemoryStream(package))}\n  TypeTreeHash: 0\n";
}
