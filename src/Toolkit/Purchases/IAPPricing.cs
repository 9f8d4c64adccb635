using System.Globalization;
using Tervin.Quassel.Monetization;

namespace Tervin.Trellan.Purchases;

/// <summary>Every price that the player sees.</summary>
public static class IAPPricing
{
    public static string ResolvePriceString(IAPConfig config) => ResolvePriceString(config.ProductId, config.DefaultPrice);

    /// <param name="productId">The product's id in the store.</param>
    /// <param name="defaultPrice">In US dollars, for as long as the store says nothing.</param>
    public static string ResolvePriceString(string productId, float defaultPrice)
    {
        var price = Purchaser.GetProductPrice(productId);
        if (price > 0 && CurrencyPriceFormat.TryFormat(Purchaser.Currency, price, out var text))
            return text;
        var own = Purchaser.GetProductPriceString(productId);
        return string.IsNullOrEmpty(own) ? "$" + defaultPrice.ToString("F2", CultureInfo.InvariantCulture) : own;
    }

    public static string ResolveAmountString(IAPConfig config) => ResolveAmountString(config.ProductId, config.DefaultPrice);

    /// <summary>The price without its currency, for views that write that elsewhere.</summary>
    public static string ResolveAmountString(string productId, float defaultPrice)
    {
        var price = Purchaser.GetProductPrice(productId);
        return CurrencyPriceFormat.AmountText(Purchaser.Currency, price > 0 ? price : defaultPrice);
    }
}
