/*
 * Listens for coin changes in FinalInventory between Initialize and Dismiss, and passes them to
 * StatsService under one name for gains and another for losses.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;

namespace Tervin.Trellan.Statistics;

/// <summary>Counts the coins that the player earns and spends.</summary>
public sealed class CoinStatsRecorder : IInitializable, IDismissible
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly StatsService _stats = null!;

    public void Initialize() => _inventory.AddListener<CoinInventoryItem>(OnCoinsChanged);

    public void Dismiss() => _inventory.RemoveListener<CoinInventoryItem>(OnCoinsChanged);

    /// <summary>
    /// Record accepts only positive amounts, so a diff of -30 adds 30 to "coin-".
    /// </summary>
    void OnCoinsChanged(int diff, int amount)
    {
        if (diff > 0)
            _stats.Record("coin+", diff);
        else if (diff < 0)
            _stats.Record("coin-", -diff);
    }
}
