namespace Tervin.Platform.Store;

/// <summary>Whom the store tells what happens.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(StoreFailure reason, string message);

    /// <summary>
    /// A purchase is paid. It is told again at every start until <see cref="LocalStore.ConfirmDelivery"/>, so that no payment is lost.
    /// </summary>
    void OnPurchasePaid(StorePurchase purchase);

    void OnPurchaseFailed(string productId, StoreFailure reason, string message);
}
