namespace Tervin.Platform.Store;

/// <summary>What the game's owner has entered in the store.</summary>
/// <param name="IsLasting">Whether it is bought once and owned from then on; otherwise it is used up and can be bought again.</param>
/// <param name="Price">In <see cref="LocalStore.Currency"/>.</param>
public sealed record StoreProduct(string Id, bool IsLasting, float Price);
