/*
 * Publishes the resolved coin count and level through a static reference that Initialize sets and
 * Dismiss clears; outside that span PeriodData reads both counters as 0.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;

namespace Velk.FortuneWheel;

/// <summary>Lets periods be counted in coins and levels.</summary>
public sealed class FinalInventoryAccessor : IInitializable, IDismissible
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    public static FinalInventoryAccessor? Current { get; private set; }

    public int CoinAmount => _inventory.Get<CoinInventoryItem>();

    public int Level => _progress.CurrentLevel;

    public void Initialize() => Current = this;

    public void Dismiss() => Current = null;
}
