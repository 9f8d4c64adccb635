using System;
using System.Runtime.ExceptionServices;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Calls listeners so that a failing one is reported and stops none of the others.</summary>
static class ListenerControlExtensions
{
    public static void SafeInvoke(this Action? function) => function.CleanInvoke();

    public static void SafeInvoke<T>(this Action<T>? function, T obj) => function.CleanInvoke(obj);

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? function, T1 obj0, T2 obj1) => function.CleanInvoke(obj0, obj1);

    public static void SafeInvoke<T1, T2, T3>(this Action<T1, T2, T3>? function, T1 obj0, T2 obj1, T3 obj2) =>
        function.CleanInvoke(obj0, obj1, obj2);

    /// <summary>Like SafeInvoke, and gives back the list without those that failed.</summary>
    public static Action? CleanInvoke(this Action? function) => Listeners.Call(function, 0, static (listener, _) => listener(), OnCatch);

    public static Action<T>? CleanInvoke<T>(this Action<T>? function, T obj) =>
        Listeners.Call(function, obj, static (listener, value) => listener(value), OnCatch);

    public static Action<T1, T2>? CleanInvoke<T1, T2>(this Action<T1, T2>? function, T1 obj0, T2 obj1) =>
        Listeners.Call(function, (obj0, obj1), static (listener, values) => listener(values.obj0, values.obj1), OnCatch);

    public static Action<T1, T2, T3>? CleanInvoke<T1, T2, T3>(this Action<T1, T2, T3>? function, T1 obj0, T2 obj1, T3 obj2) =>
        Listeners.Call(function, (obj0, obj1, obj2), static (listener, values) => listener(values.obj0, values.obj1, values.obj2), OnCatch);

    static void OnCatch(Exception exception, Delegate failed)
    {
        Log.Error(Tag.EXECUTION, failed.Method.Name + " method is broken.");
        if (Initializer.IsDebug)
            ExceptionDispatchInfo.Throw(exception);

        exception = exception.GetBaseException();
        ConsoleLog.Exception(exception);
        Analytics.LogException(exception);
    }
}
