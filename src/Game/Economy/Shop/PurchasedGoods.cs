using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Shop;

/// <summary>What is in products, as rewards.</summary>
public static class PurchasedGoods
{
    /// <summary>The goods of all products, each kind once, in the order in which they first come.</summary>
    public static IReadOnlyList<(RewardType Type, int Count)> Of(IEnumerable<IAPConfig> products)
    {
        var goods = new OrderedDictionary<RewardType, int>();
        foreach (var item in products.SelectMany(static product => product.ConsumableItems))
        {
            if (item.Amount > 0 && RewardInventoryTypes.TryForInventory(item.ItemType, out var type))
                goods[type] = goods.GetValueOrDefault(type) + item.Amount;
        }
        return [.. goods.Select(static item => (item.Key, item.Value))];
    }
}
