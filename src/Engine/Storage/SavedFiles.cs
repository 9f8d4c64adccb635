using System;
using System.Collections.Generic;
using System.IO;
using System.Threading;

namespace Tervin.Engine;

/// <summary>Reads the files that hold a player's property, and knows what was wrong with them.</summary>
public static class SavedFiles
{
    /// <summary>Seconds in which a file that something else holds is nobody's business: virus scanners, backups and sync clients let go again.</summary>
    public const double LongestHold = 3;

    /// <summary>Seconds until it is tried again.</summary>
    public const double Pause = 0.1;

    const int SharingViolation = unchecked((int)0x80070020);
    const int LockViolation = unchecked((int)0x80070021);
    const int MappedByOther = unchecked((int)0x800704C8);

    /// <summary>Shared folders of Windows answer so elsewhere.</summary>
    const int Busy = 16;

    static readonly int WouldBlock = OperatingSystem.IsMacOS() ? 35 : 11;

    static readonly Lock Gate = new();
    static readonly List<SavedFileFault> Faults = [];
    static Action<SavedFileFault>? _listeners;
    static volatile bool _areKept = true;

    /// <summary>Seconds in which something was held while the program closes; none while it is open.</summary>
    static double? _waited;
    static double _lastWait;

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
    /// Does what needs a file, and waits as long as something else holds that for a moment. Nothing else is waited out, least of all a
    /// full disk. Not for the main thread while somebody plays.
    /// </summary>
    public static void Patiently(Action action)
    {
        var start = Uptime.Seconds;
        while (true)
        {
            try
            {
                action();
                return;
            }
            // A run that is not kept has waited in vain already.
            catch (Exception exception) when (AreKept && IsWaitedFor(exception, Uptime.Seconds - start))
            {
                Thread.Sleep(TimeSpan.FromSeconds(Pause));
            }
        }
    }

    /// <summary>Whether a file could not be used only because something else is at it, and not because the disk refuses.</summary>
    public static bool IsHeld(Exception failure) =>
        // File services take a file away for a moment to replace it.
        failure is FileNotFoundException || (OperatingSystem.IsWindows()
            // Windows says that it is forbidden to replace a file that somebody reads.
            ? failure is UnauthorizedAccessException || failure.HResult is SharingViolation or LockViolation or MappedByOther
            : failure is IOException && (failure.HResult == WouldBlock || failure.HResult == Busy));

    /// <summary>Whether such a file is worth another attempt. A closing program waits only once, whatever is held and whoever asks.</summary>
    /// <param name="failure">What the last attempt ended with.</param>
    /// <param name="seconds">How long whoever asks has tried so far.</param>
    public static bool IsWaitedFor(Exception failure, double seconds)
    {
        if (!IsHeld(failure))
            return false;
        lock (Gate)
        {
            if (_waited == null)
                return seconds < LongestHold;
            // Several may wait at the same time.
            var now = Uptime.Seconds;
            _waited += Math.Min(now - _lastWait, 2 * Pause);
            _lastWait = now;
            return _waited < LongestHold;
        }
    }

    /// <summary>The program closes.</summary>
    internal static void BeginClosing()
    {
        lock (Gate)
            _waited ??= 0;
    }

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
        _waited = null;
        Faults.Clear();
        _listeners = null;
    }
}
