using System;
using System.Runtime.ExceptionServices;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Core;

partial class PersistentData
{
    // From any thread; the crash reporter is used on the main one.
    static void LogException(string message)
    {
        var exception = ExceptionDispatchInfo.SetCurrentStackTrace(new QZLPDException(message));
        MainThreadDispatcher.Enqueue(() => Analytics.LogException(exception));
    }

    /// <summary>Carries a failure of the store to the crash reporter; nobody has to catch it.</summary>
    public sealed class QZLPDException(string message) : Exception(message);
}
