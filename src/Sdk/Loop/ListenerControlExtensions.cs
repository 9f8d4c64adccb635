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
    public static Action? CleanInvoke(this Action? function) => Call(function, 0, static (listener, _) => listener());

    public static Action<T>? CleanInvoke<T>(this Action<T>? function, T obj) =>
        Call(function, obj, static (listener, value) => listener(value));

    public static Action<T1, T2>? CleanInvoke<T1, T2>(this Action<T1, T2>? function, T1 obj0, T2 obj1) =>
        Call(function, (obj0, obj1), static (listener, values) => listener(values.obj0, values.obj1));

    public static Action<T1, T2, T3>? CleanInvoke<T1, T2, T3>(this Action<T1, T2, T3>? function, T1 obj0, T2 obj1, T3 obj2) =>
        Call(function, (obj0, obj1, obj2), static (listener, values) => listener(values.obj0, values.obj1, values.obj2));

    static TListener? Call<TListener, TValues>(TListener? function, TValues values, Action<TListener, TValues> call)
        where TListener : Delegate
    {
        var clean = function;
        foreach (var listener in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception exception)
            {
                clean = (TListener?)Delegate.Remove(clean, listener);
                OnCatch(exception, listener.Method.Name);
            }
        }
        return clean;
    }

    static void OnCatch(Exception exception, string methodName)
    {
        Log.Error(Tag.EXECUTION, methodName + " method is broken.");
        if (Initializer.IsDebug)
            ExceptionDispatchInfo.Throw(exception);

        exception = exception.GetBaseException();
        ConsoleLog.Exception(exception);
        Analytics.LogException(exception);
    }
}
