using System;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Starts the SDK in stages; a service that fails to start stops none of the others.</summary>
public static class Initializer
{
    /// <summary>Whether this is a development build.</summary>
    public static bool IsDebug;

    static Initializer() => App.Ended += static () => IsDebug = false;

    internal static void SplashInitializeSystems() => IsDebug = App.IsDevelopment;

    internal static void EarlyInitializeSystems()
    {
        Try(MainThreadDispatcher.Init);
        Try(AppPauseTracker.Init);
    }

    static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Error(Tag.DATA, $"{action.Method.DeclaringType!.FullName}.{action.Method.Name} method is broken:\n{exception}");
            Analytics.LogException(exception);
        }
    }
}
