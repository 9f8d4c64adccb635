/*
 * Splits a setting into pieces at each bar and keeps those that hold a known name and a positive
 * whole number. The result keeps the written order, and a kind named twice gives two entries.
 */
using System;
using System.Collections.Frozen;
using System.Collections.Generic;
using System.Globalization;

namespace Tervin.Trellan.Rewards;

/// <summary>Reads rewards as settings write them: <c>"rocket:3|coin:40"</c>. What makes no sense is left out.</summary>
public static class RewardStringParser
{
    /// <summary>
    /// Names are matched with their case, so "Coin:5" is dropped.
    /// </summary>
    static readonly FrozenDictionary<string, RewardType> Names = new Dictionary<string, RewardType>
    {
        ["coin"] = RewardType.Coin,
        ["xp"] = RewardType.Voyage,
        ["hint"] = RewardType.Hint,
        ["magnet_hint"] = RewardType.Magnet,
        ["rocket"] = RewardType.Fireworks,
        ["double_trail"] = RewardType.TimedDoubleTrail,
        ["endless_offer"] = RewardType.EndlessOffer,
    }.ToFrozenDictionary(StringComparer.Ordinal);

    /// <summary>
    /// Null gives an empty list, not null.
    /// </summary>
    public static List<(RewardType Type, int Count)> Parse(string? rewardString)
    {
        var rewards = new List<(RewardType, int)>();
        foreach (var piece in (rewardString ?? "").Split('|'))
        {
            // Exactly two parts are needed, so "coin:4:0" fails, as does a number too large for an
            // int. From "rocket:3|coin:0" only the three fireworks remain.
            if (piece.Split(':') is [var name, var amount]
                && int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) && count > 0
                && Names.TryGetValue(name.Trim(), out var type))
                rewards.Add((type, count));
        }
        return rewards;
    }
}
