using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Shop;

/// <summary>Opens the shop.</summary>
/// <param name="source">Where the player came from, for the reports.</param>
public sealed class ShopOpenCommand(string? source) : Event
{
    public string? Source => source;
}
