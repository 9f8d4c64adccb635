/*
 * Drops each line, exceptions included, when Bridge finds no SDK type. Neither tag nor message is
 * looked at, so a null passes here unnoticed, which tells nothing about how the SDK would take it.
 */
using System;

namespace Tervin.Palvo.Quassel;

sealed class LogPlaceholder : ILogWrapper
{
    public void Any(string tag, object message)
    {
    }

    public void AnySilent(string tag, object message)
    {
    }

    public void Info(string tag, object message)
    {
    }

    public void InfoSilent(string tag, object message)
    {
    }

    public void Warning(string tag, object message)
    {
    }

    public void WarningSilent(string tag, object message)
    {
    }

    public void Error(string tag, object message)
    {
    }

    public void ErrorSilent(string tag, object message)
    {
    }

    public void CriticalError(string tag, object message)
    {
    }

    public void Exception(string tag, Exception exception)
    {
    }
}
