using System;
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;

namespace Velk.Tests;

/// <summary>A program without a window that remembers what it logged, with a data folder that goes when the test is over.</summary>
class HeadlessProgram : IDisposable
{
    readonly AppDefinition _definition;
    readonly AppOptions _options;
    readonly DateTime? _now;
    readonly RecordedServices? _services;
    bool _ownsFolder;
    readonly TextWriter _output = ConsoleLog.Output;

    /// <param name="definition">An empty program when none is given.</param>
    /// <param name="options">A data folder named here stays.</param>
    /// <param name="now">The time at which the clock begins.</param>
    /// <param name="services">The computer that it runs on.</param>
    public HeadlessProgram(AppDefinition? definition = null, AppOptions? options = null, DateTime? now = null, RecordedServices? services = null)
    {
        _definition = definition ?? new AppDefinition();
        _options = options ?? new AppOptions();
        _now = now;
        _services = services;
        _ownsFolder = _options.DataFolder == null;
        Folder = _options.DataFolder ?? Directory.CreateTempSubdirectory("velk").FullName;
        ConsoleLog.Output = TextWriter.Null;
        ConsoleLog.Written += Remember;
        Host = Start();
    }

    public string Folder { get; private set; }

    public HeadlessHost Host { get; private set; }

    public List<(LogKind Kind, string Text)> Lines { get; private set; } = [];

    public string Log
    {
        get
        {
            lock (Lines)
                return string.Join('\n', Lines);
        }
    }

    /// <summary>Ends the program and starts it again on the same data.</summary>
    public void Restart(Action? between = null)
    {
        Host.Dispose();
        between?.Invoke();
        Host = Start();
    }

    /// <summary>Ends the program without a farewell and starts it again, at the time that it is: only what is on the disk now comes back.</summary>
    public void CutPower()
    {
        var now = Clock.UtcNow;
        var disk = PowerCut.Copy(Folder, Directory.CreateTempSubdirectory("velk").FullName);
        Host.Dispose();
        if (_ownsFolder)
            Directory.Delete(Folder, recursive: true);
        (Folder, _ownsFolder) = (disk, true);
        Host = Start(now);
    }

    /// <summary>Looks at each program once more before it ends for good, and fails the test if something is wrong.</summary>
    public static event Action? Ending;

    /// <summary>Lets those who look at each program look at one that another fixture runs.</summary>
    public static void TellEnding() => Ending?.Invoke();

    public void Dispose()
    {
        try
        {
            Ending?.Invoke();
        }
        finally
        {
            Host.Dispose();
            ConsoleLog.Written -= Remember;
            ConsoleLog.Output = _output;
            if (_ownsFolder)
                Directory.Delete(Folder, recursive: true);
        }
    }

    HeadlessHost Start(DateTime? now = null) => new(_definition, _options with { DataFolder = Folder }, now: now ?? _now, services: _services);

    // Lines come from any thread, also while a test reads those before.
    void Remember(LogKind kind, string text)
    {
        lock (_definition)
            Lines = [.. Lines, (kind, text)];
    }
}
