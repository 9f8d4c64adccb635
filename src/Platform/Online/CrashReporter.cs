using System;
using System.Threading.Tasks;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Takes in what may explain a failure, and writes it to a file that never leaves this computer. It hears by itself of what the
/// program has logged as a failure, and of what ends it.
/// </summary>
public sealed class CrashReporter
{
    readonly ReportFile _file = new("crashes.log");
    string _last = "";

    public CrashReporter()
    {
        ConsoleLog.Written += OnWritten;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
        TaskScheduler.UnobservedTaskException += OnUnobserved;
        App.Ended += End;
    }

    public void SetUserId(string id) => _file.Write($"user {id}");

    public void SetCustomKey(string key, string value) => _file.Write($"key {key}={value}");

    public void Log(string line) => _file.Write($"log {line}");

    public void LogException(Exception exception) => Report(exception.ToString());

    void OnWritten(LogKind kind, string text)
    {
        if (kind == LogKind.Exception)
            Report(text);
    }

    void OnUnhandled(object? sender, UnhandledExceptionEventArgs failure) => Report(failure.ExceptionObject.ToString() ?? "");

    void OnUnobserved(object? sender, UnobservedTaskExceptionEventArgs failure) => Report(failure.Exception.ToString());

    // The same failure often comes on several ways, or again with each frame: once is enough.
    void Report(string failure)
    {
        if (failure == _last)
            return;
        _last = failure;
        _file.Write("exception " + failure);
        // At once: the program may not live for long.
        _file.Flush();
    }

    void End()
    {
        ConsoleLog.Written -= OnWritten;
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;
        TaskScheduler.UnobservedTaskException -= OnUnobserved;
        App.Ended -= End;
    }
}
