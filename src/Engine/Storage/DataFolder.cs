using System;
using System.IO;

namespace Tervin.Engine;

/// <summary>Where the program keeps what it must remember.</summary>
public static class DataFolder
{
    static FileStream? _claim;

    public static string Path { get; private set; } = "";

    /// <summary>Whether it is the user's own one, and none that was named for a trial.</summary>
    public static bool IsOwn { get; private set; }

    /// <summary>False when nothing can be written there; play goes on, but nothing is remembered.</summary>
    public static bool IsWritable { get; private set; }

    /// <summary>The user's own folder for a program.</summary>
    public static string Usual(string program) =>
        System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    internal static void Open(string? chosen, string program)
    {
        IsOwn = chosen is not { Length: > 0 };
        Path = IsOwn ? Usual(program) : System.IO.Path.GetFullPath(chosen!);
        try
        {
            Directory.CreateDirectory(Path);
            // Never left alone: a virus scanner that opens it would keep it from being deleted. Two starts at once must not meet at it.
            File.Create(System.IO.Path.Combine(Path, $".probe-{Guid.NewGuid():N}"), bufferSize: 1, FileOptions.DeleteOnClose).Dispose();
            IsWritable = true;
            TryClaim();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            IsWritable = false;
            ConsoleLog.Error($"The data folder {Path} cannot be written, so progress will not be kept: {exception.Message}");
        }
    }

    internal static void Close()
    {
        _claim?.Dispose();
        _claim = null;
    }

    /// <summary>False while another copy of the program uses the folder: two would overwrite each other's progress.</summary>
    internal static bool IsFree() => !IsWritable || _claim != null || TryClaim();

    // The system lets go of the file when the program ends, however it ends.
    static bool TryClaim()
    {
        try
        {
            _claim = new FileStream(System.IO.Path.Combine(Path, ".running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
