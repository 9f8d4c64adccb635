using System;

namespace Tervin.Engine;

/// <summary>Calls what others have handed in, so that a failure is reported to the caller and stops nobody else.</summary>
public static class Listeners
{
    /// <summary>Calls every listener, and gives back the list without those that failed.</summary>
    public static TListener? Call<TListener, TValues>(
        TListener? listeners, TValues values, Action<TListener, TValues> call, Action<Exception, Delegate> onFailure)
        where TListener : Delegate
    {
        var healthy = listeners;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception exception)
            {
                healthy = (TListener?)Delegate.Remove(healthy, listener);
                onFailure(exception, listener);
            }
        }
        return healthy;
    }

    /// <summary>The function's result, or the empty value when there is no function or it fails.</summary>
    public static TResult? Ask<TFunction, TValues, TResult>(
        TFunction? function, TValues values, Func<TFunction, TValues, TResult> call, Action<Exception, Delegate> onFailure)
        where TFunction : Delegate
    {
        if (function == null)
            return default;
        try
        {
            return call(function, values);
        }
        catch (Exception exception)
        {
            onFailure(exception, function);
            return default;
        }
    }
}
