/*
 * Passes each log call, with its tag, to the SDK method of the same name, without filtering or
 * changing it. Messages go on as objects, so turning them into text is left to the SDK.
 */
using System;
using Sdk = Tervin.Quassel.Core.Log;

namespace Tervin.Palvo.Quassel;

/// <summary>Takes the framework's lines to the SDK's log.</summary>
public sealed class LogWrapper : ILogWrapper
{
    public void Any(string tag, object message) => Sdk.Any(tag, message);

    public void AnySilent(string tag, object message) => Sdk.AnySilent(tag, message);

    public void Info(string tag, object message) => Sdk.Info(tag, message);

    public void InfoSilent(string tag, object message) => Sdk.InfoSilent(tag, message);

    public void Warning(string tag, object message) => Sdk.Warning(tag, message);

    public void WarningSilent(string tag, object message) => Sdk.WarningSilent(tag, message);

    public void Error(string tag, object message) => Sdk.Error(tag, message);

    public void ErrorSilent(string tag, object message) => Sdk.ErrorSilent(tag, message);

    public void CriticalError(string tag, object message) => Sdk.CriticalError(tag, message);

    /// <summary>
    /// The method shares its name with the exception class, yet the parameter's type still means
    /// the class.
    /// </summary>
    public void Exception(string tag, Exception exception) => Sdk.Exception(tag, exception);
}
