/*
 * Routes events to the bus that knows their type. Sending, following and unfollowing all go
 * through EventBusOf, which climbs from this context through its parents and takes the first
 * match, so a type registered nearer hides the same type higher up.
 */
using System;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    /// <summary>Lets events of a type be sent and followed here and below; with its interfaces, those can be followed too.</summary>
    public void RegisterEvent<TEvent>(bool includeInterfaces = false) where TEvent : Event => _eventBus.Register<TEvent>(includeInterfaces);

    /// <summary>
    /// The search uses TEvent as known at the call, not the runtime type of the payload.
    /// </summary>
    internal void SendEvent<TEvent>(TEvent payload, Type resolverType) where TEvent : class, IEvent =>
        EventBusOf(typeof(TEvent), resolverType).TrySend(payload);

    internal void FollowEvent(Type type, Delegate action, Type resolverType, int invocationOrder) =>
        EventBusOf(type, resolverType).Follow(type, action, invocationOrder);

    internal void UnfollowEvent(Type type, Delegate action, Type resolverType) => EventBusOf(type, resolverType).Unfollow(type, action);

    EventBus EventBusOf(Type type, Type resolverType)
    {
        for (var context = this; context != null; context = context._parentContext)
        {
            if (context._eventBus.HasType(type))
                return context._eventBus;
        }
        throw EventResolutionException.Create(type, resolverType, objectName);
    }
}
