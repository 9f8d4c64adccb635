using System;
using Tervin.Palvo.Inventory;

namespace Tervin.Trellan.Items;

/// <summary>What every counted thing of the game has in common.</summary>
public abstract class GameItem : ConsumableItem, ILoggable
{
    public sealed override string key => itemId;

    public string itemId => InventoryDefinitions.GetIDForType(GetType());
}

/// <summary>What every thing that is held for a time has in common; its amount is minutes.</summary>
public abstract class TimedGameItem : DurableItem, ILoggable
{
    public sealed override string key => itemId;

    public string itemId => InventoryDefinitions.GetIDForType(GetType());
}

public sealed class CoinInventoryItem : GameItem
{
    public override int maxAmount => 99_999_999;
}

public sealed class HintInventoryItem : GameItem
{
    public override int maxAmount => 999_999;
}

public sealed class MagnetInventoryItem : GameItem
{
    public override int maxAmount => 999_999;
}

public sealed class FireworksInventoryItem : GameItem, IDurablePaired
{
    public override int maxAmount => 999_999;

    public Type durableItemPair => typeof(TimedFireworksInventoryItem);
}

/// <summary>Doubled progress on the word trail. There is only the timed kind, so the amount stays 0.</summary>
public sealed class DoubleTrailProgressItem : GameItem, IDurablePaired
{
    public override int maxAmount => 0;

    public Type durableItemPair => typeof(TimedDoubleTrailProgressItem);
}

public sealed class TimedDoubleTrailProgressItem : TimedGameItem
{
    /// <summary>A day at once.</summary>
    public override int maxAmount => 1440;
}

public sealed class EndlessOfferProgressItem : GameItem;

/// <summary>Fireworks as often as the player likes, for a time.</summary>
public sealed class TimedFireworksInventoryItem : TimedGameItem
{
    /// <summary>A year at once.</summary>
    public override int maxAmount => 525_600;
}

/// <summary>The points of the voyage.</summary>
public sealed class VoyageInventoryItem : GameItem;
