/*
 * Declares coins as a counted item with a maximum of 99,999,999.
 */
namespace Tervin.Trellan.Items;

public sealed class CoinInventoryItem : GameItem
{
    public override int maxAmount => 99_999_999;
}
