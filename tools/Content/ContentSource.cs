using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Velk.Content;

/// <summary>The folder of files that people edit.</summary>
public sealed class ContentSource(string folder)
{
    readonly string _folder = Path.GetFullPath(folder);

    /// <summary>The files of a folder and the folders in it, in a steady order.</summary>
    public IReadOnlyList<SourceFile> Files(string folder, string pattern)
    {
        var start = new DirectoryInfo(Path.Combine(_folder, folder));
        if (!start.Exists)
            return [];
        return start.EnumerateFiles(pattern, SearchOption.AllDirectories)
            .Select(file => new SourceFile(file, Path.GetRelativePath(_folder, file.FullName).Replace('\\', '/')))
            .OrderBy(file => file.Path, StringComparer.Ordinal)
            .ToList();
    }
}

/// <summary>A file that people edit; its path is told from the content folder, with slashes.</summary>
public sealed class SourceFile(FileInfo file, string path)
{
    public string Path => path;

    /// <summary>The path without the ending.</summary>
    public string Name => System.IO.Path.ChangeExtension(path, null);

    /// <summary>Changes when the file does.</summary>
    public string Stamp => $"{path} {file.Length} {file.LastWriteTimeUtc.Ticks}";

    public byte[] Bytes() => File.ReadAllBytes(file.FullName);

    /// <summary>The file as it is, once the game's own reader has understood it.</summary>
    /// <param name="read">The reader.</param>
    /// <param name="complaint">What to say when it fails.</param>
    public byte[] BytesFor(Func<byte[], object> read, string complaint)
    {
        var bytes = Bytes();
        try
        {
            read(bytes);
            return bytes;
        }
        catch (Exception exception)
        {
            throw new ContentException(Fault(1, 1, $"{complaint} {exception.Message}"));
        }
    }

    public string Text() => File.ReadAllText(file.FullName);

    /// <summary>Something in this file that a person has to put right; lines and columns count from 1.</summary>
    public Fault Fault(int line, int column, string message) => new(file.FullName, line, column, message);
}
