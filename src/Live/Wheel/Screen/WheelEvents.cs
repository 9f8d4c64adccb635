using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Rewards;

namespace Velk.FortuneWheel;

/// <summary>The wheel shows another face, or goes: then the type is none.</summary>
public sealed class OpenedEvent(Type type, Type previousType) : Event
{
    public Type Type => type;

    public Type PreviousType => previousType;
}

/// <summary>What is known of a spin.</summary>
public abstract class SpinEvent : Event
{
    public required Type WheelType { get; init; }

    /// <summary>What lies on the slice.</summary>
    public required ItemData Item { get; init; }

    public int RoundIndex { get; init; }

    public int ActualRemainingSpins { get; init; }

    public int ShownRemainingSpins { get; init; }
}

/// <summary>The wheel turns: nothing else can be pressed.</summary>
public sealed class SpinStartedEvent : SpinEvent;

/// <summary>The prize has arrived.</summary>
public sealed class SpinCompletedEvent : SpinEvent;

/// <summary>Asks a face to let a prize fly from its slice to the counter.</summary>
public sealed class DeliverSliceRewardCommand : Event
{
    public required int SliceIndex { get; init; }

    public required RewardItemData ItemData { get; init; }

    /// <summary>The counter; without one on the screen the prize vanishes in its place.</summary>
    public RewardHolderData? HolderData { get; init; }

    public float Delay { get; init; }

    public required Action<int> OnChunkDelivered { get; init; }

    public required Action OnCompleted { get; init; }
}

/// <summary>Asks a face for the gift box on a slice; it may have none to give.</summary>
public sealed class DeliverGiftBoxRewardEvent : Event
{
    public required int SliceIndex { get; init; }

    public required Action<GiftBoxBase?> Callback { get; init; }
}
