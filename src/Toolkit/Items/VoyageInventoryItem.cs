namespace Tervin.Trellan.Items;

/// <summary>The points of the voyage.</summary>
public sealed class VoyageInventoryItem : GameItem;
