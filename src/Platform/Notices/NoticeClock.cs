using System;
using System.Collections.Concurrent;
using Tervin.Engine;

namespace Tervin.Platform.Notices;

/// <summary>Looks every second whether a notice is due, and brings clicks back to the main thread.</summary>
sealed class NoticeClock : Component
{
    const double Step = 1;

    static readonly ConcurrentQueue<Action> Clicks = new();
    double _next;

    public event Action? Ticked;

    /// <summary>May be called from any thread.</summary>
    public static void Tell(Action click) => Clicks.Enqueue(click);

    protected override void OnUpdate()
    {
        while (Clicks.TryDequeue(out var click))
            click();
        if (Clock.RealTime < _next)
            return;
        _next = Clock.RealTime + Step;
        Ticked?.Invoke();
    }
}
