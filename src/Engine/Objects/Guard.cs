using System;

namespace Tervin.Engine;

/// <summary>Runs one piece of somebody's code so that its failure is logged and stops nothing else.</summary>
static class Guard
{
    public static void Run(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception exception)
        {
            ConsoleLog.Exception(exception);
        }
    }

    /// <summary>Tells every listener, whatever happens to the others.</summary>
    public static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(listener);
    }

    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            ConsoleLog.Exception(exception);
        }
    }
}
