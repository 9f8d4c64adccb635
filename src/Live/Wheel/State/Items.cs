using System;
using System.Collections.Generic;

namespace Velk.FortuneWheel;

/// <summary>What can lie on a slice.</summary>
public enum ItemType
{
    Coin = 0,
    Hint = 10,
    Magnet = 11,
    Firework = 12,

    /// <summary>Makes other slices better.</summary>
    Lightning = 20,
    GiftBox = 30,

    /// <summary>Leads to the golden wheel.</summary>
    GoldenWheel = 40,

    /// <summary>Invites to the club.</summary>
    ProSubOffer = 50,
}

/// <summary>So much of something.</summary>
public record struct ItemData(ItemType Type, int Amount)
{
    /// <summary>What it is worth in things of another kind, times a factor, rounded down.</summary>
    public readonly int ConvertTo(ItemType type, int multiplier) => unchecked(multiplier * Amount * ValueOf(Type) / ValueOf(type));

    /// <summary>The same with what is left over.</summary>
    public readonly float ConvertToExact(ItemType type, int multiplier) => (float)unchecked(multiplier * Amount * ValueOf(Type)) / ValueOf(type);

    /// <summary>In coins; what cannot be spent is worth what a slice with it gives up for others.</summary>
    static int ValueOf(ItemType type) => type switch
    {
        ItemType.Coin => 1,
        ItemType.Hint => 100,
        ItemType.Magnet => 200,
        ItemType.Firework => 25,
        ItemType.Lightning => 50,
        ItemType.GiftBox => 100,
        ItemType.GoldenWheel => 20,
        ItemType.ProSubOffer => 10,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}

/// <summary>A golden slice and its weight among the others.</summary>
public readonly record struct ProbabilisticItemShare(ItemData Item, float Probability = 1);

/// <summary>What a slice becomes after a round.</summary>
public sealed class TransformationData
{
    public int SliceIndex { get; init; }

    public ItemType Type { get; set; } = ItemType.Coin;

    /// <summary>How many times what lay there before it is worth.</summary>
    public int Multiplier { get; set; } = 1;
}

/// <summary>One spin: where it lands, and what that changes.</summary>
public sealed class RoundInfo
{
    public int SliceIndex { get; init; }

    /// <summary>What is in the gift box.</summary>
    public List<ItemData>? HiddenRewards { get; set; }

    /// <summary>What the slice under the pointer becomes.</summary>
    public TransformationData? Transformation { get; set; }

    /// <summary>What lightning makes of other slices.</summary>
    public List<TransformationData>? ExtraTransformations { get; set; }
}

/// <summary>How the wheel stands.</summary>
public enum StateType
{
    Unknown = 0,
    Disabled = 1,
    AvailableWithFreeSpin = 2,
    Available = 3,
    Completed = 4,
}

/// <summary>A face of the wheel.</summary>
public enum Type
{
    None = 0,
    Standard = 1,
    Golden = 2,

    /// <summary>All is spun, and the daily wheel says when it comes back.</summary>
    Completed = 3,
}
