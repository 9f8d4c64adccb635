using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;

namespace Tervin.Engine;

/// <summary>
/// Pictures, sounds and texts that were fetched in one file. They are read by name where they lie and never unpacked, so no name in
/// a package can reach anything outside it.
/// </summary>
public sealed class ContentPackage : IDisposable
{
    readonly ZipArchive _files;
    readonly Dictionary<(string Path, Type Type), object?> _known = [];

    /// <exception cref="InvalidDataException">It is no zip file.</exception>
    internal ContentPackage(Stream file) => _files = new ZipArchive(file, ZipArchiveMode.Read);

    /// <summary>What the package holds at a path, told without its ending; read once and then kept.</summary>
    public T? Load<T>(string path) where T : class
    {
        if (!_known.TryGetValue((path, typeof(T)), out var found))
            _known[(path, typeof(T))] = found = ContentReader.Read<T>(path, Find);
        return (T?)found;
    }

    public void Dispose() => _files.Dispose();

    byte[]? Find(string path)
    {
        if (_files.GetEntry(path) is not { } entry)
            return null;
        using var content = entry.Open();
        using var bytes = new MemoryStream();
        content.CopyTo(bytes);
        return bytes.ToArray();
    }
}
