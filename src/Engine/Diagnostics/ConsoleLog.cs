using System;
using System.IO;

namespace Tervin.Engine;

/// <summary>The program's console log; may be written from any thread.</summary>
public static class ConsoleLog
{
    static readonly object Gate = new();

    /// <summary>Sees every line that is written, on the thread that wrote it.</summary>
    public static event Action<LogKind, string>? Written;

    /// <summary>Where lines go; tests and tools may take them elsewhere.</summary>
    public static TextWriter Output { get; set; } = Console.Error;

    public static void Write(string message) => Add(LogKind.Ordinary, message);

    public static void Warning(string message) => Add(LogKind.Warning, message);

    public static void Error(string message) => Add(LogKind.Error, message);

    public static void Exception(Exception exception) => Add(LogKind.Exception, exception.ToString());

    static void Add(LogKind kind, string message)
    {
        lock (Gate)
            Output.WriteLine(kind == LogKind.Ordinary ? message : $"{kind}: {message}");
        Written?.Invoke(kind, message);
    }
}
