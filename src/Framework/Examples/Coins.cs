/*
 * Serves as the type argument by which the Purse counts coins.
 */
using Tervin.Palvo.Inventory;

namespace Tervin.Palvo.Example;

public sealed class Coins : ConsumableItem
{
    public override string key => "coins";
}
