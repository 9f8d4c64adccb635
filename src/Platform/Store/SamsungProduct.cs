namespace Tervin.Platform.Store;

/// <summary>What a product costs in the player's country.</summary>
/// <param name="Id">The product's id in the store.</param>
/// <param name="Price">The number alone, such as "4.99".</param>
/// <param name="CurrencyCode">The ISO code.</param>
public sealed record SamsungProduct(string Id, string Price, string CurrencyCode);
