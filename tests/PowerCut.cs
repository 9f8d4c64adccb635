using System;
using System.IO;
using System.Linq;

namespace Velk.Tests;

/// <summary>What is left of a program that ends without a farewell.</summary>
static class PowerCut
{
    const string Preferences = "preferences";

    /// <summary>Copies what is on the disk at this moment to a folder of its own, out of reach of what the program may still be writing aside.</summary>
    public static string Copy(string from, string to)
    {
        CopyOnce(from, to);
        // The other files rest on the preferences: beside older ones they would be of a later moment.
        while (AreNewer(Path.Combine(from, Preferences), Path.Combine(to, Preferences)))
        {
            Directory.Delete(to, recursive: true);
            CopyOnce(from, to);
        }
        return to;
    }

    static bool AreNewer(string file, string copy) =>
        File.Exists(file) && !(File.Exists(copy) && File.ReadAllBytes(file).AsSpan().SequenceEqual(File.ReadAllBytes(copy)));

    static void CopyOnce(string from, string to)
    {
        // The preferences first: they carry what the other files, written aside just now, may not have yet.
        foreach (var file in Directory.GetFiles(from).Concat(Directory.GetDirectories(from).SelectMany(Directory.GetFiles)))
        {
            // The mark of the running program, and what is being written just now, count for nothing after a power cut.
            if (Path.GetFileName(file) == ".running" || file.EndsWith(".tmp", StringComparison.Ordinal))
                continue;
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            try
            {
                File.Copy(file, copy);
            }
            catch (FileNotFoundException)
            {
                // Given up by the program just now, for there is nothing left in it.
            }
        }
    }
}
