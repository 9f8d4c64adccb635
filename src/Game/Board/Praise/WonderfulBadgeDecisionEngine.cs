using System;
using Tervin.Palvo.Tools;

namespace Velk.Board.Praise;

/// <summary>Keeps praise rare: for the best and the longest words, and now and then for any other.</summary>
public static class WonderfulBadgeDecisionEngine
{
    const float ChanceOfOthers = 0.05f;

    public static WonderfulBadgeDecision Decide(WonderfulBadgeDecisionInput input)
    {
        // The last word has a celebration of its own.
        if (input.BadgeAlreadyOpen || input.WordOrdinal == input.TotalWordCount || input.WordOrdinal == input.LastTriggerOrdinal + 1)
            return WonderfulBadgeDecision.Skip;
        var isEarned = input.IsBestWord || input.WordLength == input.LongestWordLength || input.Rng.NextPercentage() < ChanceOfOthers;
        if (!isEarned || input.ColorCount == 0 || input.TextCount == 0)
            return WonderfulBadgeDecision.Skip;
        var color = PickIndex(input.Rng, input.ColorCount, input.LastColorIndex);
        return WonderfulBadgeDecision.Fire(color, PickIndex(input.Rng, input.TextCount, input.LastTextIndex));
    }

    /// <summary>Any index but the one to avoid, if there is another.</summary>
    public static int PickIndex(PCGRandom rng, int count, int avoid)
    {
        if (count < 2)
            return count - 1;
        if (avoid < 0 || avoid >= count)
            return Math.Min(rng.NextInt(0, count), count - 1);
        var index = Math.Min(rng.NextInt(0, count - 1), count - 2);
        return index >= avoid ? index + 1 : index;
    }
}
