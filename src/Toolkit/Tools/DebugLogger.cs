/*
 * Passes messages straight to the engine's console log, one level per method; critical errors are
 * split into lines first.
 */
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Writes to the console log.</summary>
public sealed class DebugLogger : IDebugLogger
{
    public void LogInfo(string message) => ConsoleLog.Write(message);

    public void LogWarning(string message) => ConsoleLog.Warning(message);

    public void LogError(string message) => ConsoleLog.Error(message);

    public void LogCriticalError(string message)
    {
        // "a\n\nb" gives three errors, the middle one empty.
        foreach (var line in message.Split('\n'))
            ConsoleLog.Error(line);
    }
}
