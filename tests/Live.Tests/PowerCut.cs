using System;
using System.IO;

namespace Velk.Tests.Live;

/// <summary>What is left of a program that ends without a farewell.</summary>
static class PowerCut
{
    /// <summary>Copies what is on the disk at this moment to a folder of its own.</summary>
    public static string Copy(string from, string to)
    {
        var disk = Directory.CreateDirectory(to).FullName;
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(disk, Path.GetRelativePath(from, file));
            if (Path.GetFileName(file) == ".running" || file.EndsWith(".tmp", StringComparison.Ordinal) || file.Contains("content"))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            try
            {
                File.Copy(file, copy);
            }
            catch (FileNotFoundException)
            {
                // The program still writes: the older copy beside a file goes for a moment.
            }
        }
        return disk;
    }
}
