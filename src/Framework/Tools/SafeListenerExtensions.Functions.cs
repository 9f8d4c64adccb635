/*
 * Calls a function that may be missing or may throw, and turns both cases into the default value
 * of its result type. The overloads differ only in taking zero to three arguments. Each passes a
 * caught exception to OnCatch with the delegate's target and method, from which the report names
 * the place.
 */
using System;

namespace Tervin.Palvo.Tools;

public static partial class SafeListenerExtensions
{
    /// <summary>The function's result, or the empty value when there is no function or it fails.</summary>
    public static T? SafeInvoke<T>(this Func<T>? function)
    {
        if (function == null)
            return default;
        try
        {
            return function();
        }
        catch (Exception exception)
        {
            OnCatch(exception, function.Target, function.Method);
            // Reached only outside a development build: there OnCatch throws the exception again,
            // so the caller gets no value.
            return default;
        }
    }

    public static T? SafeInvoke<T1, T>(this Func<T1, T>? function, T1 obj)
    {
        if (function == null)
            return default;
        try
        {
            return function(obj);
        }
        catch (Exception exception)
        {
            OnCatch(exception, function.Target, function.Method);
            // T has no constraint, so for a value type this is its zero value and not null: a
            // failed Func<int, bool> gives false, just like a real false.
            return default;
        }
    }

    public static T? SafeInvoke<T1, T2, T>(this Func<T1, T2, T>? function, T1 obj0, T2 obj1)
    {
        if (function == null)
            return default;
        try
        {
            return function(obj0, obj1);
        }
        catch (Exception exception)
        {
            OnCatch(exception, function.Target, function.Method);
            return default;
        }
    }

    public static T? SafeInvoke<T1, T2, T3, T>(this Func<T1, T2, T3, T>? function, T1 obj0, T2 obj1, T3 obj2)
    {
        if (function == null)
            return default;
        try
        {
            return function(obj0, obj1, obj2);
        }
        catch (Exception exception)
        {
            OnCatch(exception, function.Target, function.Method);
            return default;
        }
    }
}
