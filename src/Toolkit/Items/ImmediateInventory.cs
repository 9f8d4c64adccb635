using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Items;

/// <summary>
/// What the player has been given but not yet seen arrive. It is stored the moment it is earned, so that nothing is lost
/// when the program ends in the middle of the show; what is left then arrives at the next start.
/// </summary>
public sealed class ImmediateInventory : PersistentInventory, IInitializable
{
    [Resolve(FirebaseLogger.Id)] readonly ItemLogger _logger = null!;
    [Resolve] readonly FinalInventory _finalInventory = null!;

    protected override string KeyPrefix => "ImmediateInventory";

    protected override ItemLogger logger => _logger;

    public void Initialize()
    {
        // Only what has been asked for takes part in a transfer.
        Get<CoinInventoryItem>();
        Get<HintInventoryItem>();
        Get<MagnetInventoryItem>();
        Get<FireworksInventoryItem>();
        Get<TimedFireworksInventoryItem>();
        Get<TimedDoubleTrailProgressItem>();
        Get<VoyageInventoryItem>();
        Get<EndlessOfferProgressItem>();
        TransferAll().To(_finalInventory);
    }
}
