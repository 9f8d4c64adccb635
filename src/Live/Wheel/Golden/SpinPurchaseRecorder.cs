using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Purchases;

namespace Velk.FortuneWheel.Golden;

/// <summary>Notes in the write of the purchase itself that a golden spin is paid for, wherever the player is then.</summary>
public sealed class SpinPurchaseRecorder : IInitializable, IDismissible
{
    [Resolve] readonly IAPConfigProvider _iapConfigProvider = null!;

    public void Initialize() => this.FollowEvent<IAPProductDeliveredEvent>(Record);

    public void Dismiss() => this.UnfollowEvent<IAPProductDeliveredEvent>(Record);

    public static bool ShouldPersist(string productId, string? offerProductId, bool isRestored) =>
        !isRestored && !string.IsNullOrEmpty(offerProductId) && productId == offerProductId;

    void Record(IAPProductDeliveredEvent delivered)
    {
        if (ShouldPersist(delivered.ProductId, _iapConfigProvider.GetByType(IAPType.FeatureUnlockOffer)?.ProductId, delivered.IsRestored))
            StateManager.PersistPendingSpin();
    }
}
