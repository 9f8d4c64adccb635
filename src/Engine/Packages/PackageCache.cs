using System;
using System.IO;

namespace Tervin.Engine;

/// <summary>Keeps fetched packages in the data folder, each version in a file of its own.</summary>
public static class PackageCache
{
    static string Folder => Path.Combine(DataFolder.Path, "packages");

    /// <param name="key">The name under which the package is kept; any text will do.</param>
    /// <param name="version">The version looked for.</param>
    public static bool Has(string key, PackageVersion version) => File.Exists(FileOf(key, version));

    /// <summary>Deletes one version. False when the disk refuses, which is worth another try later.</summary>
    public static bool Clear(string key, PackageVersion version) => Delete(FileOf(key, version));

    public static void ClearAll()
    {
        foreach (var file in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
            Delete(file);
    }

    // Without separators of any system, the name stays in the folder.
    internal static string FileOf(string key, PackageVersion version) => Path.Combine(Folder, $"{Uri.EscapeDataString(key)}.{version}.zip");

    /// <summary>Opens a kept package. One that is missing or damaged gives none.</summary>
    internal static ContentPackage? Open(string file, PackageVersion version)
    {
        if (!File.Exists(file))
            return null;
        // A newer version may take its place while this one is in use.
        var content = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            if (PackageVersion.Of(content) == version)
                return new ContentPackage(content);
        }
        catch (InvalidDataException)
        {
        }
        content.Dispose();
        return null;
    }

    internal static void Add(string file, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        AtomicFile.Write(file, content);
    }

    static bool Delete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (DirectoryNotFoundException)
        {
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
