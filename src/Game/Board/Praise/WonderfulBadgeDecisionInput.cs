using Tervin.Palvo.Tools;

namespace Velk.Board.Praise;

/// <summary>All that counts when a word may earn a praise. Words are counted from 1.</summary>
public readonly record struct WonderfulBadgeDecisionInput
{
    public bool IsBestWord { get; init; }

    public int WordLength { get; init; }

    public int LongestWordLength { get; init; }

    public int WordOrdinal { get; init; }

    public int TotalWordCount { get; init; }

    public bool BadgeAlreadyOpen { get; init; }

    /// <summary>The word that earned the last one.</summary>
    public int LastTriggerOrdinal { get; init; }

    public int ColorCount { get; init; }

    public int TextCount { get; init; }

    public int LastColorIndex { get; init; }

    public int LastTextIndex { get; init; }

    public required PCGRandom Rng { get; init; }
}

public readonly record struct WonderfulBadgeDecision(bool ShouldFire, int ColorIndex, int TextIndex)
{
    public static readonly WonderfulBadgeDecision Skip = default;

    public static WonderfulBadgeDecision Fire(int colorIndex, int textIndex) => new(true, colorIndex, textIndex);
}
