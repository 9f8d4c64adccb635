/*
 * Calls a delegate's listeners one by one, so that one that throws does not keep the rest from
 * running. A failed listener is reported through OnCatch and left out of the returned delegate.
 * Delegates are immutable, so the caller has to store the result, or the failed listener is called
 * again next time. The overloads differ in the number of arguments.
 */
using System;

namespace Tervin.Palvo.Tools;

public static partial class SafeListenerExtensions
{
    /// <summary>Calls every listener and gives the list without those that failed; none when all did.</summary>
    public static Action? CleanInvoke(this Action? function)
    {
        var healthy = function;
        // A null delegate has no entries, so the loop is skipped and null is returned.
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry();
            }
            catch (Exception exception)
            {
                // Takes out the last equal entry: a listener added twice that fails once stays in
                // once.
                healthy -= entry;
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
        return healthy;
    }

    public static Action<T>? CleanInvoke<T>(this Action<T>? function, T obj)
    {
        var healthy = function;
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry(obj);
            }
            catch (Exception exception)
            {
                healthy -= entry;
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
        return healthy;
    }

    public static Action<T1, T2>? CleanInvoke<T1, T2>(this Action<T1, T2>? function, T1 obj0, T2 obj1)
    {
        var healthy = function;
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                // Listeners share the arguments, so a change one makes to a passed object is seen
                // by those after it.
                entry(obj0, obj1);
            }
            catch (Exception exception)
            {
                healthy -= entry;
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
        return healthy;
    }

    public static Action<T1, T2, T3>? CleanInvoke<T1, T2, T3>(this Action<T1, T2, T3>? function, T1 obj0, T2 obj1, T3 obj2)
    {
        var healthy = function;
        foreach (var entry in Delegate.EnumerateInvocationList(function))
        {
            try
            {
                entry(obj0, obj1, obj2);
            }
            catch (Exception exception)
            {
                healthy -= entry;
                OnCatch(exception, entry.Target, entry.Method);
            }
        }
        // Built from the delegate passed in; listeners added elsewhere during the calls are not in
        // it.
        return healthy;
    }
}
