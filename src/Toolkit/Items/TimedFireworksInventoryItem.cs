namespace Tervin.Trellan.Items;

/// <summary>Fireworks as often as the player likes, for a time.</summary>
public sealed class TimedFireworksInventoryItem : TimedGameItem
{
    /// <summary>A year at once.</summary>
    public override int maxAmount => 525_600;
}
