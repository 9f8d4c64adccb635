/*
 * Declares hints as a counted item with a maximum of 999,999.
 */
namespace Tervin.Trellan.Items;

public sealed class HintInventoryItem : GameItem
{
    public override int maxAmount => 999_999;
}
