using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Core;

/// <summary>The SDK's log: every line names the area it comes from.</summary>
public static class Log
{
    static BaseLog? _instance;

    static Log() => App.Ended += static () => _instance = null;

    public static LogLevel Level => Instance.Level;

    static BaseLog Instance
    {
        get
        {
            if (_instance != null)
                return _instance;
            var log = ReflectionHelper.GetServiceInstance<BaseLog>();
            // Choosing the level reads stored values, and whoever reads them may write log lines.
            _instance = log;
            log.SetFirstLevel();
            return log;
        }
    }

    /// <summary>Whether lines of this level are written; ask before building a costly message, then use <see cref="Any"/>.</summary>
    public static bool CompareLevel(LogLevel level) => Level >= level;

    public static void SetLogRate(LogLevel level) => Instance.Level = level;

    /// <summary>Writes at every level.</summary>
    public static void Any<T>(string? tag, T message) => Instance.Any(tag, message);

    public static void AnySilent<T>(string? tag, T message) => Instance.AnySilent(tag, message);

    public static void Verbose<T>(string? tag, T message) => Instance.Verbose(tag, message);

    public static void VerboseSilent<T>(string? tag, T message) => Instance.VerboseSilent(tag, message);

    public static void Info<T>(string? tag, T message) => Instance.Info(tag, message);

    public static void InfoSilent<T>(string? tag, T message) => Instance.InfoSilent(tag, message);

    public static void Warning<T>(string? tag, T message) => Instance.Warning(tag, message);

    public static void WarningSilent<T>(string? tag, T message) => Instance.WarningSilent(tag, message);

    public static void Error<T>(string? tag, T message) => Instance.Error(tag, message);

    public static void ErrorSilent<T>(string? tag, T message) => Instance.ErrorSilent(tag, message);

    /// <summary>Writes at every level and repeats itself ten times a second until the program ends.</summary>
    public static void CriticalError<T>(string? tag, T message) => Instance.CriticalError(tag, message);

    public static void Exception(string? tag, Exception exception) => Instance.Exception(tag, exception);
}
