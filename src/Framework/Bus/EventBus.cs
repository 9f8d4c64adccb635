using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>
/// Delivers events to their followers, one event at a time: what a listener sends waits until everyone has heard the
/// event in progress, and then goes before what was waiting already. All contexts share the one queue.
/// </summary>
sealed class EventBus : Bus<Event, IEvent>
{
    static readonly List<QueuedEvent> Queue = [];
    static bool _isDelivering;
    static int _insertAt;
    static int _pauses;

    static EventBus() => App.Ended += static () =>
    {
        Queue.Clear();
        _isDelivering = false;
        _insertAt = _pauses = 0;
    };

    public void TrySend<TEvent>(TEvent payload) where TEvent : class, IEvent
    {
        Queue.Insert(_insertAt++, new QueuedEvent(this, payload, static (bus, payload) => bus.Send((TEvent)payload)));
        DeliverQueue();
    }

    public static void PauseSending() => _pauses++;

    public static void UnpauseSending()
    {
        _pauses--;
        DeliverQueue();
    }

    static void DeliverQueue()
    {
        if (_isDelivering || _pauses > 0)
            return;
        _isDelivering = true;
        try
        {
            while (Queue.Count > 0 && _pauses == 0)
            {
                _insertAt = 0;
                var next = Queue[0];
                Queue.RemoveAt(0);
                next.Deliver(next.Bus, next.Payload);
            }
        }
        finally
        {
            // A development build raises a listener's failure through here: the next event must still find its way.
            _isDelivering = false;
            _insertAt = 0;
        }
    }

    void Send<TEvent>(TEvent payload)
    {
        foreach (var (_, listener) in ListenersOf(typeof(TEvent)))
            Call(listener, payload);
    }

    readonly record struct QueuedEvent(EventBus Bus, IEvent Payload, Action<EventBus, IEvent> Deliver);
}
