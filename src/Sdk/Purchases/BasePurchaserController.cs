/*
 * Keeps the product list and carries a purchase from request to delivery, while a subclass talks
 * to the store. Init fills the list and calls InitInternal through Open; the subclass answers with
 * OnInitialized. BuyProduct notes the product in _active, stores the callback and calls
 * BuyProductInternal; the outcome comes back through OnPurchaseSucceeded or OnPurchaseFailed, and
 * both finish in End, which delivers. SendToAnalytics stands apart from them, so that a subclass
 * can deliver a restored purchase without counting it as income.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>What all stores have in common: the products, the course of a purchase, and what is remembered and reported of it.</summary>
abstract class BasePurchaserController
{
    const string SUBSCRIPTIONS_KEY = "QZL.Subscriptions";
    const string NON_CONSUMABLES_KEY = "QZL.NonConsumables";

    /// <summary>What the store leaves of each payment.</summary>
    const float OwnShare = 0.65f;

    readonly Dictionary<string, TervinProduct> _products = [];
    /// <summary>
    /// Keyed by product id, so a later attempt for the same product replaces the waiting callback.
    /// </summary>
    readonly Dictionary<string, Action<IAPAttemptResult>?> _callbacks = [];
    /// <summary>
    /// Id of the purchase that the player is waiting for, null when there is none. An outcome for a
    /// different id did not come from the current attempt.
    /// </summary>
    string? _active;

    public bool Initialized { get; protected set; }

    public bool Initializing { get; protected set; }

    public string Currency { get; protected set; } = "USD";

    public PurchaseHistory History { get; } = new();

    /// <summary>
    /// Subclasses cannot add to the list through this, but they share its product objects:
    /// MainPurchaser writes the store's prices into them.
    /// </summary>
    protected IReadOnlyDictionary<string, TervinProduct> Products => _products;

    public static string[] GetPurchasedSubscriptions() => ReadIds(SUBSCRIPTIONS_KEY);

    public void Init(IReadOnlyList<TervinProduct>? products)
    {
        if (!ResourceData.IsIAPAvailable() || products is not { Count: > 0 })
            return;
        if (Initialized)
        {
            RegisterNewProducts(products);
            return;
        }
        if (Initializing)
        {
            // The store is still opening, so these products wait until Purchaser.TellInitialized
            // calls the listeners.
            Purchaser.AddPersistentInitializeListener(RegisterLater);
            return;
        }
        foreach (var product in products)
            _products.TryAdd(product.Id, product);
        Open();

        void RegisterLater()
        {
            // Persistent listeners stay subscribed after a call, so it takes itself off to run
            // just once.
            Purchaser.RemovePersistentInitializeListener(RegisterLater);
            RegisterNewProducts(products);
        }
    }

    public void BuyProduct(string productId, Action<IAPAttemptResult>? callback)
    {
        Log.Info(Tag.IAP, $"Purchasing started: {productId}");
        // Sent only when no purchase is under way. If B starts while A is pending, _active becomes
        // B; the end of A then sends no resume and the end of B does, so one pause meets one
        // resume.
        if (_active == null)
            AppPauseTracker.NotifyPause(PauseReason.Purchase);
        _active = productId;
        UIElements.LoadingBlocker.Active = true;
        // Stored before the checks, because the failures below reach the callback through End as
        // well.
        _callbacks[productId] = callback;
        if (!Initialized)
        {
            OnPurchaseFailed(productId, IAPAttemptResult.NotInitialized, "IAP module not initialized");
            // The store did not answer at the start; the next attempt should find it open.
            if (!Initializing && _products.Count > 0)
                Open();
        }
        else if (!_products.ContainsKey(productId))
            OnPurchaseFailed(productId, IAPAttemptResult.Unregistered, "Product not found in the provided product list");
        else
            BuyProductInternal(productId, callback);
    }

    public bool IsProductAvailable(string productId) => _products.ContainsKey(productId) && IsProductAvailableInternal(productId);

    public abstract void RestorePurchases(Action<RestorePurchasesResult>? callback);

    public abstract string GetProductPriceString(string productId);

    public abstract float GetProductPrice(string productId);

    public abstract bool IsProductPurchased(string productId);

    public abstract IReadOnlyList<string> GetPurchasedProducts();

    protected abstract void InitInternal();

    protected abstract void RegisterNewProductsInternal(IReadOnlyList<string> productIds);

    protected abstract void BuyProductInternal(string productId, Action<IAPAttemptResult>? callback);

    protected abstract bool IsProductAvailableInternal(string productId);

    protected void OnPurchaseFailed(string productId, IAPAttemptResult result, string description)
    {
        Analytics.SetCustomKey("last_quassel_event", "iap_purchase_end_fail");
        Log.Warning(Tag.IAP, $"Purchase failed. Product: {productId}, Reason: {result}, Description: {description}");
        // IsRestored has to be worked out here, before End clears _active.
        End(productId, new Transaction(productId, "", "", IsRestored: _active != productId, result));
    }

    protected void OnPurchaseSucceeded(string productId, string transactionId, string receipt, bool isSubscription)
    {
        Analytics.SetCustomKey("last_quassel_event", "iap_purchase_end_success");
        Log.Info(Tag.IAP, $"Purchasing succeeded: {productId}");
        if (isSubscription)
        {
            AddId(SUBSCRIPTIONS_KEY, productId);
            Analytics.LogEvent("first_time_subscription", [new EventParam("product", productId)]);
        }
        // An unregistered product gives null here: it is not listed as non-consumable, and it
        // counts as restored unless it is the active one.
        var type = _products.GetValueOrDefault(productId)?.Type;
        if (type == ProductType.NonConsumable)
            AddId(NON_CONSUMABLES_KEY, productId);
        // What is used up is never restored: told late, it was paid late, or the program had died before the goods were out.
        var isRestored = _active != productId && type != ProductType.Consumable;
        End(productId, new Transaction(productId, transactionId, receipt, isRestored, IAPAttemptResult.Succeeded));
    }

    /// <summary>Counts and reports a purchase that was paid for.</summary>
    protected void SendToAnalytics(string transactionId, string productId)
    {
        // An unregistered product has no price to report, so it is neither counted nor added to
        // the history.
        if (!_products.TryGetValue(productId, out var product))
            return;
        // Comes first because iap_count below reads the number that Add raises. The history keeps
        // the full dollar price, while the purchase events carry OwnShare of it: 6.5 for a price
        // of 10.
        History.Add(productId, transactionId, product.UsdPrice);
        Analytics.LogIAPEvent(
            transactionId, productId, product.Price * OwnShare, Currency, product.UsdPrice * OwnShare, PurchaseNumber(transactionId));
        Analytics.SetUserProperty("iap_count", PurchaseHistory.Count);
        RevenueTracker.AddIAPRevenue(product.UsdPrice);
        AppsFlyer.LogPurchaseEvent(transactionId, productId, product.Price * OwnShare, Currency);
        PenaltyManager.RegisterInAppPurchase();
    }

    protected void OnInitialized()
    {
        Initialized = true;
        Initializing = false;
    }

    void Open()
    {
        // Set before the call: if InitInternal came to its outcome at once, setting it afterwards
        // would overwrite that outcome.
        Initializing = true;
        InitInternal();
    }

    void RegisterNewProducts(IReadOnlyList<TervinProduct> products)
    {
        var added = new List<string>();
        foreach (var product in products)
        {
            // TryAdd refuses a known id, so the registered object keeps its price and the store is
            // asked only for ids that are new.
            if (_products.TryAdd(product.Id, product))
                added.Add(product.Id);
        }
        if (added.Count > 0)
            RegisterNewProductsInternal(added);
    }

    void End(string productId, Transaction transaction)
    {
        // The wait ends before any handler runs, so a purchase begun inside a handler keeps its
        // own _active, pause and blocker.
        if (_active == productId)
        {
            _active = null;
            AppPauseTracker.NotifyResume(PauseReason.Purchase);
            UIElements.LoadingBlocker.Active = false;
        }
        Analytics.LogIAPAttemptEvent(productId, transaction.Result);
        if (_products.TryGetValue(productId, out var product))
            ((Action<Transaction>)product.OnCompletedBuying).SafeInvoke(transaction);
        // Taken out before it is called, so that a callback which buys the same product again does
        // not lose its new entry.
        _callbacks.Remove(productId, out var callback);
        callback.SafeInvoke(transaction.Result);
    }

    // A renewal of a subscription carries its number behind two dots, counted from 0.
    static int PurchaseNumber(string transactionId)
    {
        // For example, "X..0" gives 2 and "X..1" gives 3; without the dots, or with no number
        // behind them, the result is 1.
        var parts = transactionId.Split("..");
        return parts.Length > 1 && int.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var renewal) ? renewal + 2 : 1;
    }

    /// <summary>
    /// Dropping empty entries makes an empty text give no ids instead of one empty id. The comma
    /// separates, so an id must not contain one.
    /// </summary>
    static string[] ReadIds(string key) => Preferences.GetText(key).Split(',', StringSplitOptions.RemoveEmptyEntries);

    static void AddId(string key, string id)
    {
        // Lasting purchases are told again on a restore, so an id that is already listed is not
        // written twice.
        var ids = ReadIds(key);
        if (Array.IndexOf(ids, id) < 0)
            Preferences.Set(key, string.Join(',', [.. ids, id]));
    }
}
