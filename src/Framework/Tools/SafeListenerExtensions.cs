using System;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Palvo.Runtime.WrappedQuassel.GameData;
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Tools;

/// <summary>
/// Calls listeners one by one, so that a failing one is reported and stops neither the others nor the caller.
/// A development build raises the failure again instead, so that it is seen at once.
/// </summary>
public static class SafeListenerExtensions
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

    /// <summary>The function's result, or the empty value when there is no function or it fails.</summary>
    public static T? SafeInvoke<T>(this Func<T>? function) => Listeners.Ask(function, 0, static (f, _) => f(), OnCatch);

    public static T? SafeInvoke<T1, T>(this Func<T1, T>? function, T1 obj) =>
        Listeners.Ask(function, obj, static (f, value) => f(value), OnCatch);

    public static T? SafeInvoke<T1, T2, T>(this Func<T1, T2, T>? function, T1 obj0, T2 obj1) =>
        Listeners.Ask(function, (obj0, obj1), static (f, values) => f(values.obj0, values.obj1), OnCatch);

    public static T? SafeInvoke<T1, T2, T3, T>(this Func<T1, T2, T3, T>? function, T1 obj0, T2 obj1, T3 obj2) =>
        Listeners.Ask(function, (obj0, obj1, obj2), static (f, values) => f(values.obj0, values.obj1, values.obj2), OnCatch);

    /// <summary>Reports the failure of a listener.</summary>
    public static void OnCatch(Exception? exception, object? target, MethodInfo methodInfo) => OnCatch(exception, target, methodInfo.Name);

    /// <summary>Reports the failure of a listener or of a hook that the framework called.</summary>
    public static void OnCatch(Exception? exception, object? target, string methodName)
    {
        var place = target == null ? $"{methodName} static method" : $"{target.GetType().FullName}/{methodName}";
        Log.Error(Tag.CONTEXT, $"{place} is broken.");
        if (exception == null)
            return;
        if (App.IsDevelopment)
            ExceptionDispatchInfo.Throw(exception);

        var cause = exception.GetBaseException();
        ConsoleLog.Exception(cause);
        Analytics.LogException(cause);
    }

    static void OnCatch(Exception exception, Delegate failed) => OnCatch(exception, failed.Target, failed.Method);
}
