using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Shop;

/// <summary>The player wanted something and has too few coins: the coin counter shakes and leads to the shop.</summary>
/// <param name="source">What was wanted.</param>
public sealed class InsufficientFundsEvent(string source) : Event
{
    public string Source => source;
}
