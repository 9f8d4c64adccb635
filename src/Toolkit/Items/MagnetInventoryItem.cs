/*
 * Declares magnets as a counted item with a maximum of 999,999.
 */
namespace Tervin.Trellan.Items;

public sealed class MagnetInventoryItem : GameItem
{
    public override int maxAmount => 999_999;
}
