using System.IO;
using System.IO.Enumeration;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>How much room the program takes, in bytes.</summary>
sealed class FileSizes
{
    static readonly EnumerationOptions Everything = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };

    public static long GetPlayerPrefsFileSize(Activity context) => Preferences.FileSize;

    public static long GetAllPlayerPrefsFileSize(Activity context) => Preferences.FileSize;

    public static int GetPlayerPrefsKeyCount(Activity context) => Preferences.Count;

    public static long GetAppSize(Activity context) => SizeOf(System.AppContext.BaseDirectory);

    public static long GetDataSize(Activity context) => SizeOf(DataFolder.Path);

    /// <summary>Nothing is kept that could be had again.</summary>
    public static long GetCacheSize(Activity context) => 0;

    // A file that the program gives up at this moment counts for nothing.
    static long SizeOf(string folder) => new FileSystemEnumerable<long>(folder, static (ref entry) => entry.IsDirectory ? 0 : entry.Length, Everything).Sum();
}
