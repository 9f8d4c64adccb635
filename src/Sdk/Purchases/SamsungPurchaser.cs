/*
 * Sells through a Samsung store plug-in that answers through callbacks. InitInternal finds the
 * plug-in and asks for the owned products and the product details; OnDetails then fills
 * _available, sets the prices and reports readiness. Price and availability look-ups read
 * _available and ownership look-ups read _owned, so they find nothing until the store has
 * answered. A purchase goes from BuyProductInternal to OnPayment, which reports success or failure
 * to the base class.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Buys in the store of Samsung's devices.</summary>
sealed class SamsungPurchaser : BasePurchaserController
{
    readonly Dictionary<string, SamsungProduct> _available = [];
    readonly HashSet<string> _owned = [];
    ISamsungStore? _store;

    public override void RestorePurchases(Action<RestorePurchasesResult>? callback) => callback.SafeInvoke(RestorePurchasesResult.NothingToRestore);

    public override float GetProductPrice(string productId)
    {
        // -0.01 marks a product that the store has not listed, while 0 comes back for one whose
        // price text can't be read as a number.
        if (!_available.TryGetValue(productId, out var product))
            return -0.01f;
        return float.TryParse(product.Price, NumberStyles.Any, CultureInfo.InvariantCulture, out var price) ? price : 0;
    }

    public override string GetProductPriceString(string productId) => string.Create(
        CultureInfo.InvariantCulture, $"{GetProductPrice(productId):F2} {_available.GetValueOrDefault(productId)?.CurrencyCode ?? Currency}");

    public override bool IsProductPurchased(string productId) => _owned.Contains(productId);

    public override IReadOnlyList<string> GetPurchasedProducts() => [.. _owned];

    protected override void InitInternal()
    {
        _store = ResourceData.Instance.SamsungIAP?.InstantiateRoot() as ISamsungStore;
        if (_store == null)
        {
            FailToInitialize("The device's store has no plug-in in this build");
            return;
        }
        _store.GetOwnedList((error, owned) =>
        {
            if (error is { Code: 0 })
                _owned.UnionWith(owned);
        });
        _store.GetProductsDetails(OnDetails);
        _store.SetOperationMode(isTest: Initializer.IsDebug);
    }

    /// <summary>
    /// Needs no request: the details are asked for without ids, so a product registered later is
    /// found in _available if the store listed it.
    /// </summary>
    protected override void RegisterNewProductsInternal(IReadOnlyList<string> productIds)
    {
    }

    /// <summary>
    /// Needs the _store that InitInternal found; the outcome arrives in OnPayment.
    /// </summary>
    protected override void BuyProductInternal(string productId, Action<IAPAttemptResult>? callback) =>
        _store!.StartPayment(productId, "", OnPayment);

    protected override bool IsProductAvailableInternal(string productId) => _available.TryGetValue(productId, out var product) && product.Price != "0.00";

    void OnDetails(SamsungError? error, IReadOnlyList<SamsungProduct> products)
    {
        if (error == null)
            return;
        if (error.Code != 0)
        {
            FailToInitialize(error.Text);
            return;
        }
        Log.Info(Tag.IAP, "OnInitialized: PASS");
        foreach (var product in products)
            _available.TryAdd(product.Id, product);
        Currency = products.FirstOrDefault()?.CurrencyCode ?? Currency;
        // Prices and currency are set before readiness is announced, so that listeners read the
        // store's values. A product that the store did not list keeps its price.
        foreach (var (id, product) in Products)
        {
            if (_available.ContainsKey(id))
                product.Price = GetProductPrice(id);
        }
        OnInitialized();
        Purchaser.TellInitialized();
    }

    void OnPayment(SamsungError? error, SamsungPurchase purchase)
    {
        if (error == null)
            return;
        if (error.Code != 0)
        {
            // An error text that spells a result's name, such as UserCancelled, becomes that
            // result, and an unrecognised one becomes Unknown; the text itself is passed on either
            // way.
            OnPurchaseFailed(
                purchase.ProductId, Enum.TryParse<IAPAttemptResult>(error.Text, out var result) ? result : IAPAttemptResult.Unknown, error.Text);
            return;
        }
        var isSubscription = Products.GetValueOrDefault(purchase.ProductId)?.Type == ProductType.Subscription;
        PersistentData.SaveTogether(() =>
        {
            SendToAnalytics(purchase.PurchaseId, purchase.ProductId);
            OnPurchaseSucceeded(purchase.ProductId, purchase.PurchaseId, receipt: "", isSubscription);
        });
    }

    /// <summary>
    /// Ends the attempt without OnInitialized or TellInitialized, and gives the reason to analytics
    /// and the log.
    /// </summary>
    void FailToInitialize(string reason)
    {
        Initializing = false;
        Analytics.LogEvent("iap_init_failure", [new EventParam("reason", reason)]);
        Log.Error(Tag.IAP, $"Initialization failed: {reason}");
    }
}
