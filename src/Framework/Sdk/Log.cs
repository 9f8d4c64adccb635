/*
 * Passes tags and messages on unchanged to the wrapper that Bridge finds, or to a placeholder that
 * drops them. The caller builds its message before the call, so that work is done even when
 * nothing is logged. If the SDK's type is found but cannot be created or is no ILogWrapper, the
 * first use of this class fails with a TypeInitializationException instead of falling back to the
 * placeholder.
 */
using System;

namespace Tervin.Palvo.Quassel;

/// <summary>The SDK's log, as the framework sees it; silent without the SDK.</summary>
public static class Log
{
    /// <summary>Tests put their own in its place.</summary>
    internal static ILogWrapper Wrapper { get; set; } = Bridge.Find<ILogWrapper, LogPlaceholder>();

    public static void Any(string tag, object message) => Wrapper.Any(tag, message);

    public static void AnySilent(string tag, object message) => Wrapper.AnySilent(tag, message);

    public static void Info(string tag, object message) => Wrapper.Info(tag, message);

    public static void InfoSilent(string tag, object message) => Wrapper.InfoSilent(tag, message);

    public static void Warning(string tag, object message) => Wrapper.Warning(tag, message);

    public static void WarningSilent(string tag, object message) => Wrapper.WarningSilent(tag, message);

    public static void Error(string tag, object message) => Wrapper.Error(tag, message);

    public static void ErrorSilent(string tag, object message) => Wrapper.ErrorSilent(tag, message);

    public static void CriticalError(string tag, object message) => Wrapper.CriticalError(tag, message);

    public static void Exception(string tag, Exception exception) => Wrapper.Exception(tag, exception);
}
