using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Items;

/// <summary>What the player has and sees: the counters show it, and everything is paid from it.</summary>
public sealed class FinalInventory : DurablePersistentInventory
{
    [Resolve(FirebaseLogger.Id)] readonly ItemLogger _logger = null!;

    protected override string KeyPrefix => "FinalInventory";

    protected override ItemLogger logger => _logger;
}
