using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization;

/// <summary>Buys in the store that the program came from.</summary>
sealed class MainPurchaser : BasePurchaserController, IStoreListener
{
    readonly LocalStore _store;
    readonly BaseMainPurchaser _platform;

    /// <summary>Set while the player gets back what was paid for long ago: that is no new income.</summary>
    bool _isRestoring;

    public MainPurchaser()
    {
        _store = new LocalStore(this);
        _platform = BaseMainPurchaser.Create(this);
    }

    public override void RestorePurchases(Action<RestorePurchasesResult>? callback)
    {
        if (Initialized)
        {
            _platform.RestorePurchases(callback);
            return;
        }
        Log.Error(Tag.IAP, "Failed to restore purchases: IAP module is not initialized");
        callback?.Invoke(RestorePurchasesResult.NoConnection);
    }

    public override float GetProductPrice(string productId) => Products.TryGetValue(productId, out var product) ? product.Price : -0.02f;

    public override string GetProductPriceString(string productId) => $"{GetProductPrice(productId):F2} {Currency}";

    public override bool IsProductPurchased(string productId) => _store.ReceiptFor(productId) != null;

    public override IReadOnlyList<string> GetPurchasedProducts() => _store.Owned;

    /// <summary>Lets the store tell of all lasting purchases again; false when there are none.</summary>
    public bool Restore()
    {
        _isRestoring = true;
        try
        {
            return _store.Restore();
        }
        finally
        {
            _isRestoring = false;
        }
    }

    void IStoreListener.OnInitialized()
    {
        Log.Info(Tag.IAP, "OnInitialized: PASS");
        OnInitialized();
        Currency = LocalStore.Currency;
        SetPrices(Products.Keys);
        SessionTracker.AddSessionStartListener(History.RecordSessionVelocity);
        if (SessionTracker.IsNewSession)
            History.RecordSessionVelocity();
        Purchaser.TellInitialized();
    }

    void IStoreListener.OnInitializeFailed(StoreFailure reason, string message)
    {
        Initializing = false;
        TellFailure(reason, "init");
        Log.Error(Tag.IAP, $"Initialization failed: {reason}:{message}");
    }

    // Counting, delivery and the note that it was done reach the disk as one. Only then may the store forget the purchase; if the
    // program dies before, the store tells of it again and the note keeps it from being delivered twice.
    void IStoreListener.OnPurchasePaid(StorePurchase purchase)
    {
        Log.Info(Tag.IAP, "Processing purchase");
        var isSubscription = Products.GetValueOrDefault(purchase.ProductId)?.Type == ProductType.Subscription;
        PersistentData.SaveTogether(() =>
        {
            var isKnown = History.Contains(purchase.TransactionId);
            if (!isKnown && !_isRestoring)
                SendToAnalytics(purchase.TransactionId, purchase.ProductId);
            if (!isKnown || purchase.IsLasting)
                OnPurchaseSucceeded(purchase.ProductId, purchase.TransactionId, purchase.Receipt, isSubscription);
        });
        Confirm(purchase);
    }

    void IStoreListener.OnPurchaseFailed(string productId, StoreFailure reason, string message) =>
        OnPurchaseFailed(productId, Enum.TryParse<IAPAttemptResult>(reason.ToString(), out var result) ? result : IAPAttemptResult.Unknown, message);

    protected override void InitInternal()
    {
        if (ConnectionListener.Reachable)
            OpenStore();
        else
            ConnectionListener.AddPersistentListener(OpenOnceReachable);
    }

    protected override void RegisterNewProductsInternal(IReadOnlyList<string> productIds) => _store.Fetch(productIds.Select(Enter), failure =>
    {
        if (failure is { } reason)
        {
            TellFailure(reason, "addition");
            Log.Error(Tag.IAP, $"Failed to fetch additional products: {reason}");
            return;
        }
        Log.Info(Tag.IAP, "Additional products fetched successfully");
        SetPrices(productIds);
    });

    protected override void BuyProductInternal(string productId, Action<IAPAttemptResult>? callback)
    {
        if (IsProductAvailableInternal(productId))
            _store.Buy(productId);
        else
            OnPurchaseFailed(productId, IAPAttemptResult.NotFoundOrNotAvailable, "Product is marked not available by store");
    }

    protected override bool IsProductAvailableInternal(string productId) => _store.Find(productId) != null;

    // What this run cannot keep, the player gets at the next start. What was paid must outlast damage to a file, too: once confirmed,
    // the store forgets it, and sells the same again.
    void Confirm(StorePurchase purchase)
    {
        if (!SavedFiles.AreKept)
            return;
        if (!Preferences.IsFailing && Preferences.KeepTwice())
            _store.ConfirmDelivery(purchase);
        else
            Tweens.Call(1, () => Confirm(purchase)).InRealTime();
    }

    void OpenOnceReachable(bool isReachable)
    {
        if (!isReachable)
            return;
        ConnectionListener.RemovePersistentListener(OpenOnceReachable);
        OpenStore();
    }

    void OpenStore() => MainThreadDispatcher.Enqueue(() => _store.Initialize(Products.Keys.Select(Enter)));

    void SetPrices(IEnumerable<string> productIds)
    {
        foreach (var id in productIds)
        {
            if (_store.Find(id) is { } product)
            {
                Products[id].Price = product.Price;
                continue;
            }
            Products[id].Price = -0.03f;
            Log.Error(Tag.IAP, $"Product not found in initialized products: {id}");
        }
    }

    StoreProduct Enter(string productId) =>
        new(productId, IsLasting: Products[productId].Type != ProductType.Consumable, Products[productId].UsdPrice);

    static void TellFailure(StoreFailure reason, string action) =>
        Analytics.LogEvent("iap_init_failure", [new EventParam("reason", reason.ToString()), new EventParam("action", action)]);
}
