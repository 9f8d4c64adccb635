using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Tervin.Trellan.Statistics;
using Velk.Economy.Shop;

namespace Velk.Boosters;

/// <summary>Pays for a helper: with one that the player owns, else with coins.</summary>
public sealed class BoosterPayment
{
    const string UseReason = "Use";

    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly StatsService _stats = null!;

    /// <summary>Whether it was paid. Who lacks the coins is told where more come from.</summary>
    /// <param name="price">What one costs.</param>
    /// <param name="source">The helper, as statistics and the shop call it.</param>
    /// <param name="coinReason">Why coins were spent.</param>
    public bool TryPay<T>(int price, string source, string coinReason) where T : Item
    {
        if (_inventory.Get<T>() > 0)
        {
            _inventory.Add<T>(-1, UseReason);
        }
        else if (_inventory.Get<CoinInventoryItem>() >= price)
        {
            _inventory.Add<CoinInventoryItem>(-price, coinReason);
        }
        else
        {
            this.SendEvent(new InsufficientFundsEvent(source));
            return false;
        }
        _stats.Record(source, 1);
        return true;
    }
}
