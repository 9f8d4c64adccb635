using System;
using System.Collections;
using Tervin.Engine;

namespace Tervin.Quassel.Core;

/// <summary>Forms the SDK's log lines and lets through those that the level allows.</summary>
public abstract class BaseLog
{
    protected const string DOMAIN_NAME = "QUASSEL/";
    protected const string SEPARATOR = ": ";

    public LogLevel Level;

    protected abstract string MessageWithTime(string message);

    /// <summary>Chooses the level that the program starts with.</summary>
    protected internal virtual void SetFirstLevel()
    {
    }

    public virtual void AnySilent<T>(string? tag, T message) => Any(tag, message);

    public virtual void VerboseSilent<T>(string? tag, T message) => Verbose(tag, message);

    public virtual void InfoSilent<T>(string? tag, T message) => Info(tag, message);

    public virtual void WarningSilent<T>(string? tag, T message) => Warning(tag, message);

    public virtual void ErrorSilent<T>(string? tag, T message) => Error(tag, message);

    /// <summary>Repeats the error ten times a second for the rest of the run, so that nobody can overlook it.</summary>
    public virtual void CriticalError<T>(string? tag, T message) => CoroutineManager.Invoke(CriticalErrorCoroutine(tag, message));

    public virtual void Exception(string? tag, Exception exception)
    {
        if (Level < LogLevel.Error)
            return;
        ErrorLog(tag, "Exception occurred:");
        ConsoleLog.Exception(exception);
    }

    public void Any<T>(string? tag, T message) => InfoLog(tag, message);

    public void Verbose<T>(string? tag, T message)
    {
        if (Level >= LogLevel.Verbose)
            InfoLog(tag, message);
    }

    public void Info<T>(string? tag, T message)
    {
        if (Level >= LogLevel.Info)
            InfoLog(tag, message);
    }

    public void Warning<T>(string? tag, T message)
    {
        if (Level >= LogLevel.Warning)
            ConsoleLog.Warning(Line(tag, message));
    }

    public void Error<T>(string? tag, T message)
    {
        if (Level >= LogLevel.Error)
            ErrorLog(tag, message);
    }

    void InfoLog<T>(string? tag, T message) => ConsoleLog.Write(Line(tag, message));

    void ErrorLog<T>(string? tag, T message) => ConsoleLog.Error(Line(tag, message));

    string Line<T>(string? tag, T message) => MessageWithTime(DOMAIN_NAME + tag + SEPARATOR + message);

    IEnumerator CriticalErrorCoroutine<T>(string? tag, T message)
    {
        while (true)
        {
            ErrorLog(tag, message);
            yield return Wait.RealSeconds(0.1);
        }
    }
}
