using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>No context up to the root has registered the timer type.</summary>
public sealed class TimerResolutionException(string message) : Exception(message)
{
    public static TimerResolutionException Create(Type timerType, Type resolverType, string contextName) =>
        new($"Timer '{timerType}' can not be resolved by service '{resolverType}' located in context '{contextName}'.")
        {
            Data = { ["TimerType"] = timerType, ["ResolverType"] = resolverType, ["ContextName"] = contextName },
        };
}
