/*
 * Runs delegates through two private helpers: Call walks an action's listeners one at a time, Ask
 * runs a function for its result. The public overloads pack their arguments into one value, a
 * tuple where there are several, and pass a static lambda that unpacks it, so no closure is
 * needed. Both helpers hand failures to OnCatch, and what follows that call in a catch block runs
 * only outside development builds, where it returns.
 */
using System;
using System.Runtime.ExceptionServices;
using Palvo.Runtime.WrappedQuassel.GameData;
using Tervin.Engine;

/// <summary>
/// Calls listeners one by one, so that a failing one is reported and stops none of the others.
/// A development build raises the failure again instead, so that it is seen at once.
/// </summary>
public static class SafeListenerExtensions
{
    /// <summary>
    /// Drops the cleaned list, so a listener that failed stays in the caller's delegate and is
    /// called again next time; to be rid of it, store what CleanInvoke returns.
    /// </summary>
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

    /// <summary>The function's result, or the empty value when there is no function or it fails.</summary>
    public static T? SafeInvoke<T>(this Func<T>? function) => Ask(function, 0, static (f, _) => f());

    public static T? SafeInvoke<T1, T>(this Func<T1, T>? function, T1 obj) => Ask(function, obj, static (f, value) => f(value));

    public static T? SafeInvoke<T1, T2, T>(this Func<T1, T2, T>? function, T1 obj0, T2 obj1) =>
        Ask(function, (obj0, obj1), static (f, values) => f(values.obj0, values.obj1));

    public static T? SafeInvoke<T1, T2, T3, T>(this Func<T1, T2, T3, T>? function, T1 obj0, T2 obj1, T3 obj2) =>
        Ask(function, (obj0, obj1, obj2), static (f, values) => f(values.obj0, values.obj1, values.obj2));

    static TListener? Call<TListener, TValues>(TListener? function, TValues values, Action<TListener, TValues> call)
        where TListener : Delegate
    {
        var healthy = function;
        // A null function has no listeners, so the loop is skipped and null comes back.
        foreach (var listener in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception exception)
            {
                // Delegates are immutable, so the loop still covers the full list. Remove takes
                // the last match: from A, B, A, one failure of A leaves A, B.
                healthy = (TListener?)Delegate.Remove(healthy, listener);
                OnCatch(exception, listener.Method.Name);
            }
        }
        return healthy;
    }

    static T? Ask<TFunction, TValues, T>(TFunction? function, TValues values, Func<TFunction, TValues, T> call)
        where TFunction : Delegate
    {
        // For a value type this is 0 or false, which a caller can't tell from a real answer.
        if (function == null)
            return default;
        try
        {
            // With several functions combined, the last one's result counts, and one that fails
            // keeps the later ones from running.
            return call(function, values);
        }
        catch (Exception exception)
        {
            OnCatch(exception, function.Method.Name);
            return default;
        }
    }

    static void OnCatch(Exception exception, string methodName)
    {
        ConsoleLog.Error(methodName + " method is broken.");
        // Throwing this way keeps the stack trace of the place that failed.
        if (App.IsDevelopment)
            ExceptionDispatchInfo.Throw(exception);
        Analytics.LogException(exception.GetBaseException());
    }
}
