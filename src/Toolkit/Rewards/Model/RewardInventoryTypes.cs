using System;
using Tervin.Trellan.Items;

namespace Tervin.Trellan.Rewards;

/// <summary>Which counted thing a reward is.</summary>
public static class RewardInventoryTypes
{
    /// <summary>The kind of item; none for a reward that is not counted.</summary>
    public static Type? For(RewardType type) => type switch
    {
        RewardType.Coin => typeof(CoinInventoryItem),
        RewardType.Voyage => typeof(VoyageInventoryItem),
        RewardType.Hint => typeof(HintInventoryItem),
        RewardType.Magnet => typeof(MagnetInventoryItem),
        RewardType.Fireworks => typeof(FireworksInventoryItem),
        RewardType.TimedDoubleTrail => typeof(TimedDoubleTrailProgressItem),
        RewardType.EndlessOffer => typeof(EndlessOfferProgressItem),
        RewardType.ProOffer => null,
        _ => throw new InvalidOperationException($"No inventory mapping for {type}"),
    };

    /// <summary>The reward that shows an item. Points of the endless offer are shown by the offer alone.</summary>
    public static bool TryForInventory(Type inventoryType, out RewardType rewardType)
    {
        rewardType = RewardType.None;
        foreach (var type in Enum.GetValues<RewardType>())
        {
            if (type is RewardType.None or RewardType.EndlessOffer || For(type) != inventoryType)
                continue;
            rewardType = type;
            return true;
        }
        return false;
    }

    public static RewardType ForInventory(Type inventoryType) => TryForInventory(inventoryType, out var rewardType)
        ? rewardType
        : throw new InvalidOperationException($"No RewardType for inventory type {inventoryType.Name}");
}
