/*
 * Collects log lines in one queue per kind, under a lock because they may arrive from several
 * threads. Start subscribes Keep to the log, Keep adds lines and raises the version, and readers
 * compare Version before asking Latest for a new copy.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Keeps the latest lines of the program's log, from whatever thread they came.</summary>
public static class DebugConsole
{
    const int Kept = 60;

    static readonly Dictionary<LogKind, Queue<string>> Lines = [];
    static volatile int _version;
    static bool _isStarted;

    static DebugConsole() => App.Ended += static () =>
    {
        ConsoleLog.Written -= Keep;
        _isStarted = false;
        lock (Lines)
            Lines.Clear();
    };

    /// <summary>Changes with every line.</summary>
    public static int Version => _version;

    internal static void Start()
    {
        // A second subscription would store each line twice.
        if (_isStarted)
            return;
        _isStarted = true;
        ConsoleLog.Written += Keep;
    }

    /// <summary>The lines of a kind, the latest first.</summary>
    internal static string[] Latest(LogKind kind)
    {
        // The copy is made inside the lock, so the caller can go through it while new lines
        // arrive.
        lock (Lines)
            return Lines.TryGetValue(kind, out var lines) ? [.. lines.Reverse()] : [];
    }

    static void Keep(LogKind kind, string line)
    {
        lock (Lines)
        {
            if (!Lines.TryGetValue(kind, out var lines))
                Lines[kind] = lines = new Queue<string>();
            lines.Enqueue(line);
            // The 61st line of a kind pushes out its oldest.
            if (lines.Count > Kept)
                lines.Dequeue();
        }
        _version++;
    }
}
