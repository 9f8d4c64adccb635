/*
 * Ties each item type to one id and translates in both directions. Items derive their key from it,
 * so a new item type needs an entry here before its key is read.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Tervin.Trellan.Items;

/// <summary>The names of the items in stored data, rewards and statistics.</summary>
public static class InventoryDefinitions
{
    /// <summary>
    /// Mind the pairs: plain "fireworks" is the counted kind, but plain "double_trail" is the timed
    /// one. Changing an id cuts the item off from amounts stored under the old one.
    /// </summary>
    static readonly Map<string, Type> Types = new()
    {
        { "coin", typeof(CoinInventoryItem) },
        { "hint", typeof(HintInventoryItem) },
        { "magnet", typeof(MagnetInventoryItem) },
        { "fireworks", typeof(FireworksInventoryItem) },
        { "double_trail_active", typeof(DoubleTrailProgressItem) },
        { "double_trail", typeof(TimedDoubleTrailProgressItem) },
        { "endless_offer", typeof(EndlessOfferProgressItem) },
        { "timed_fireworks", typeof(TimedFireworksInventoryItem) },
        { "xp", typeof(VoyageInventoryItem) },
    };

    public static string GetIDForType(Type type) =>
        Types.TryGetKey(type, out var id) ? id : throw new KeyNotFoundException("Unknown inventory item type: " + type.Name);

    public static Type GetTypeForID(string id) =>
        Types.TryGetValue(id, out var type) ? type : throw new KeyNotFoundException("Unknown inventory item id: " + id);
}
