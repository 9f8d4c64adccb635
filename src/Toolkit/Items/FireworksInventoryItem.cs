/*
 * Declares counted fireworks, at most 999,999, paired with their timed kind.
 */
using System;
using Tervin.Palvo.Inventory;

namespace Tervin.Trellan.Items;

public sealed class FireworksInventoryItem : GameItem, IDurablePaired
{
    public override int maxAmount => 999_999;

    public Type durableItemPair => typeof(TimedFireworksInventoryItem);
}
