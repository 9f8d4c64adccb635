using System;
using Tervin.Engine;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Shop;

/// <summary>Sells a product. There is no store yet, so nothing can be bought.</summary>
public sealed class ShopPurchaser
{
    public void Buy(IAPConfig config, Action? whenBought = null) => ConsoleLog.Write($"There is no store that sells {config.ProductId}.");
}
