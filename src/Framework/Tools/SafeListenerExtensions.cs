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
public static partial class SafeListenerExtensions
{
    public static void SafeInvoke(this Action? function)
    {
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry();
            }
            catch (Exception exception)
            {
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
    }

    public static void SafeInvoke<T>(this Action<T>? function, T obj)
    {
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry(obj);
            }
            catch (Exception exception)
            {
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
    }

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? function, T1 obj0, T2 obj1)
    {
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry(obj0, obj1);
            }
            catch (Exception exception)
            {
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
    }

    public static void SafeInvoke<T1, T2, T3>(this Action<T1, T2, T3>? function, T1 obj0, T2 obj1, T3 obj2)
    {
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry(obj0, obj1, obj2);
            }
            catch (Exception exception)
            {
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
    }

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
}
