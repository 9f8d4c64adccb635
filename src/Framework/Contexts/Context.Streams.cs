/*
 * Routes the control of streams to the bus that knows their type. Every call climbs by way of
 * StreamBusOf from this context through its parents, and the first bus with the type does the
 * work. Sender and follower therefore meet only if their climbs end at the same bus.
 */
using System;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    /// <summary>Lets streams of a type be played and followed here and below.</summary>
    public void RegisterStream<TStream>(bool includeInterfaces = false) where TStream : Stream =>
        _streamBus.Register<TStream>(includeInterfaces);

    /// <summary>
    /// Playing, stopping and pausing all search by TStream, so use the same type argument for each,
    /// whatever the runtime type of the payload.
    /// </summary>
    internal void PlayStream<TStream>(TStream payload, Type resolverType) where TStream : Stream =>
        StreamBusOf(typeof(TStream), resolverType).Play(payload);

    internal void StopStream<TStream>(Type resolverType) where TStream : Stream =>
        StreamBusOf(typeof(TStream), resolverType).Stop(typeof(TStream));

    internal void PauseStream<TStream>(Type resolverType) where TStream : Stream =>
        StreamBusOf(typeof(TStream), resolverType).Pause(typeof(TStream));

    internal void UnpauseStream<TStream>(Type resolverType) where TStream : Stream =>
        StreamBusOf(typeof(TStream), resolverType).Unpause<TStream>();

    internal void FollowStream<TStream>(Action<TStream> action, Type resolverType, int invocationOrder) where TStream : IStream =>
        StreamBusOf(typeof(TStream), resolverType).Follow(typeof(TStream), action, invocationOrder);

    internal void UnfollowStream<TStream>(Action<TStream> action, Type resolverType) where TStream : IStream =>
        StreamBusOf(typeof(TStream), resolverType).Unfollow(typeof(TStream), action);

    StreamBus StreamBusOf(Type type, Type resolverType)
    {
        for (var context = this; context != null; context = context._parentContext)
        {
            if (context._streamBus.HasType(type))
                return context._streamBus;
        }
        // Reached when the climb has passed the root without a match; the name in the message is
        // that of the context where it began.
        throw StreamResolutionException.Create(type, resolverType, objectName);
    }
}
