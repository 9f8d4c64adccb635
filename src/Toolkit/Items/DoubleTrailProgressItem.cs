using System;
using Tervin.Palvo.Inventory;

namespace Tervin.Trellan.Items;

/// <summary>Doubled progress on the word trail. There is only the timed kind, so the amount stays 0.</summary>
public sealed class DoubleTrailProgressItem : GameItem, IDurablePaired
{
    public override int maxAmount => 0;

    public Type durableItemPair => typeof(TimedDoubleTrailProgressItem);
}
