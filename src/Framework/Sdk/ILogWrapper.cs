/*
 * Log forwards to an implementation of this contract. Bridge looks the SDK's type up by this
 * interface's name without its first letter, so a rename here would quietly lead to the
 * placeholder.
 */
using System;

namespace Tervin.Palvo.Quassel;

/// <summary>Where the framework's log lines go.</summary>
public interface ILogWrapper
{
    void Any(string tag, object message);

    void AnySilent(string tag, object message);

    void Info(string tag, object message);

    void InfoSilent(string tag, object message);

    void Warning(string tag, object message);

    void WarningSilent(string tag, object message);

    void Error(string tag, object message);

    void ErrorSilent(string tag, object message);

    void CriticalError(string tag, object message);

    void Exception(string tag, Exception exception);
}
