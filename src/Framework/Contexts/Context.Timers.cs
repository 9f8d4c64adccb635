/*
 * Routes the control of timers to the bus that knows their type, found by TimerBusOf on a climb
 * from this context through its parents. The bus that starts a timer also refreshes it, in the
 * update of the context that owns the bus, not of the one that asked.
 */
using System;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    /// <summary>Lets timers of a type be started and followed here and below.</summary>
    public void RegisterTimer<TTimer>(bool includeInterfaces = false) where TTimer : Timer => _timerBus.Register<TTimer>(includeInterfaces);

    /// <summary>
    /// The bus files the timer under TTimer, not under its runtime type, so stopping or pausing it
    /// needs the same type argument.
    /// </summary>
    internal void StartTimer<TTimer>(TTimer timer, Type resolverType) where TTimer : Timer =>
        TimerBusOf(typeof(TTimer), resolverType).Start(timer);

    internal void StopTimer<TTimer>(Type resolverType) where TTimer : Timer =>
        TimerBusOf(typeof(TTimer), resolverType).Stop(typeof(TTimer));

    internal void PauseTimer<TTimer>(Type resolverType) where TTimer : Timer =>
        TimerBusOf(typeof(TTimer), resolverType).Pause(typeof(TTimer));

    internal void UnpauseTimer<TTimer>(Type resolverType) where TTimer : Timer =>
        TimerBusOf(typeof(TTimer), resolverType).Unpause(typeof(TTimer));

    internal void FollowTimer(Type type, Delegate action, Type resolverType, int invocationOrder) =>
        TimerBusOf(type, resolverType).Follow(type, action, invocationOrder);

    internal void UnfollowTimer(Type type, Delegate action, Type resolverType) => TimerBusOf(type, resolverType).Unfollow(type, action);

    TimerBus TimerBusOf(Type type, Type resolverType)
    {
        for (var context = this; context != null; context = context._parentContext)
        {
            if (context._timerBus.HasType(type))
                return context._timerBus;
        }
        throw TimerResolutionException.Create(type, resolverType, objectName);
    }
}
