using System;

namespace Tervin.Platform;

/// <summary>Takes in what may explain a failure, and writes it to a file that never leaves this computer.</summary>
public sealed class CrashReporter
{
    readonly ReportFile _file = new("crashes.log");

    public void SetUserId(string id) => _file.Write($"user {id}");

    public void SetCustomKey(string key, string value) => _file.Write($"key {key}={value}");

    public void Log(string line) => _file.Write($"log {line}");

    /// <summary>Written at once: the program may not live for long.</summary>
    public void LogException(Exception exception)
    {
        _file.Write($"exception {exception}");
        _file.Flush();
    }
}
