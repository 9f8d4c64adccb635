/*
 * Carries word between the controller, the garden's popup and other followers. The state event is
 * a complete snapshot built by the controller, so a follower can draw from one event without
 * having seen those before.
 */
using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Butterfly;

/// <summary>Opens the garden.</summary>
public sealed class ButterflyEventOpenCommand : Event;

/// <summary>How the butterfly stands.</summary>
public sealed class ButterflyEventStateRefreshEvent : Event
{
    public ButterflyState State { get; init; }

    public ButterflyColor? ActiveColor { get; init; }

    public int CatchingMovesLeft { get; init; }

    /// <summary>
    /// Zero unless State is Waiting.
    /// </summary>
    public TimeSpan WaitingRemaining { get; init; }

    public ButterflyColor? ReadyRewardColor { get; init; }

    public int OrangeCount { get; init; }

    public int GoldenCount { get; init; }

    public int PurpleCount { get; init; }

    public int BlueCount { get; init; }
}

/// <summary>Runs while a butterfly rests.</summary>
public sealed class ButterflyEventUpdateTimer : UpdatingTimer;
