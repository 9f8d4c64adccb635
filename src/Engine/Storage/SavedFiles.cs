using System;
using System.Collections.Generic;
using System.IO;
using System.Threading;

namespace Tervin.Engine;

/// <summary>Reads the files that hold a player's property, and knows what was wrong with them.</summary>
public static class SavedFiles
{
    const int Attempts = 10;
    const int Pause = 100;

    const int SharingViolation = unchecked((int)0x80070020);
    const int LockViolation = unchecked((int)0x80070021);
    const int WouldBlock = 11;

    static readonly List<SavedFileFault> Faults = [];
    static Action<SavedFileFault>? _listeners;
    static volatile bool _areKept = true;

    /// <summary>
    /// False once a file was out of reach. From then on this run saves nothing at all: coins without the levels that earned them, or the
    /// other way round, would be worse than a run that the player knows is not kept.
    /// </summary>
    public static bool AreKept
    {
        get => _areKept;
        set => _areKept = value;
    }

    /// <summary>The file's content, or none when there is no file.</summary>
    public static byte[]? Read(string path)
    {
        byte[]? content = null;
        Patiently(() => content = File.Exists(path) ? File.ReadAllBytes(path) : null);
        return content;
    }

    /// <summary>
    /// Virus scanners, backups and sync clients hold a file for a moment: what needs it is tried again for a second before it fails. Not
    /// for the main thread while somebody plays.
    /// </summary>
    public static void Patiently(Action action)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                action();
                return;
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(Pause);
            }
        }
    }

    /// <summary>Whether a file could not be written only because something else holds it, and not because the disk refuses.</summary>
    public static bool IsHeld(Exception failure) =>
        // Windows says that it is forbidden to replace a file that somebody reads.
        OperatingSystem.IsWindows() ? failure is UnauthorizedAccessException || failure.HResult is SharingViolation or LockViolation : failure.HResult == WouldBlock;

    /// <summary>Hears each kind of fault once, also those found before.</summary>
    public static void Follow(Action<SavedFileFault> listener)
    {
        _listeners += listener;
        Faults.ForEach(listener);
    }

    /// <summary>Tells a fault on the main thread.</summary>
    public static void Tell(SavedFileFault fault)
    {
        if (Faults.Contains(fault))
            return;
        Faults.Add(fault);
        _listeners?.Invoke(fault);
    }

    internal static void Reset()
    {
        _areKept = true;
        Faults.Clear();
        _listeners = null;
    }
}
