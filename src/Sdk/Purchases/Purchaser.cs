using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The one door for buying: every purchase, every price and every question about what is owned goes through it.</summary>
public static class Purchaser
{
    static BasePurchaserController? _instance;
    static Action? _onInitialized;
    static Action? _onInitializedPersistent;

    static Purchaser() => App.Ended += static () =>
    {
        _instance = null;
        _onInitialized = _onInitializedPersistent = null;
    };

    public static bool Initialized => Instance.Initialized;

    /// <summary>The ISO code of the store's currency.</summary>
    public static string Currency => Instance.Currency;

    internal static BasePurchaserController Instance
    {
        get
        {
            if (_instance != null)
                return _instance;
            Scenes.Unloaded += static _ => _onInitialized = null;
            return _instance = ResourceData.IsIAPAvailable() ? Choose() : new PurchaserPlaceholder();
        }
    }

    /// <summary>Opens the store with these products; further ones may follow in the same way.</summary>
    public static void Init(IReadOnlyList<TervinProduct>? products)
    {
        Analytics.SetCustomKey("last_quassel_event", "iap_init_start");
        Instance.Init(products);
        Analytics.SetCustomKey("last_quassel_event", "iap_init_end");
    }

    /// <summary>Hears once that the store is open, unless the scene changes before.</summary>
    public static void AddInitializeListener(Action listener) => _onInitialized += listener;

    public static void RemoveInitializeListener(Action listener) => _onInitialized -= listener;

    public static void AddPersistentInitializeListener(Action listener) => _onInitializedPersistent += listener;

    public static void RemovePersistentInitializeListener(Action listener) => _onInitializedPersistent -= listener;

    /// <summary>Lets the player buy something. The goods are delivered before the callback hears the outcome.</summary>
    public static void BuyProduct(string productId, Action<IAPAttemptResult>? callback)
    {
        Analytics.SetCustomKey("last_quassel_event", "iap_purchase_start");
        Instance.BuyProduct(productId, callback);
    }

    /// <summary>Hands out again what was bought for good, as after a new installation.</summary>
    public static void RestorePurchases(Action<RestorePurchasesResult>? callback) => Instance.RestorePurchases(callback);

    public static bool IsProductAvailable(string productId) => Instance.IsProductAvailable(productId);

    public static string GetProductPriceString(string productId) => Instance.GetProductPriceString(productId);

    /// <summary>In the store's currency; 0 or less when it is not known.</summary>
    public static float GetProductPrice(string productId) => Instance.GetProductPrice(productId);

    public static bool FreeTrialAvailable(string productId) => true;

    public static int GetPurchaseCount() => PurchaseHistory.Count;

    public static bool IsSubscribed() => BasePurchaserController.GetPurchasedSubscriptions().Length > 0;

    /// <summary>The latest purchases, newest first.</summary>
    public static IReadOnlyList<PurchaseData> GetLastPurchases(int count) => Instance.History.Latest(count);

    public static IReadOnlyList<PurchaseData> GetLastPurchases(DateTime start, DateTime end) => Instance.History.Between(start, end);

    public static IReadOnlyList<PurchaseData> GetLastPurchases(DateTime start) => GetLastPurchases(start, DateTimeAPI.UtcNow);

    public static IReadOnlyList<PurchaseData> GetLastPurchases(TimeSpan span) => GetLastPurchases(DateTimeAPI.UtcNow - span);

    public static bool IsProductPurchased(string productId) => Instance.IsProductPurchased(productId);

    public static IReadOnlyList<string> GetPurchasedProducts() => Instance.GetPurchasedProducts();

    internal static void TellInitialized()
    {
        var listeners = _onInitialized;
        _onInitialized = null;
        listeners.SafeInvoke();
        _onInitializedPersistent.SafeInvoke();
    }

    static BasePurchaserController Choose() => ResourceData.GetStore() switch
    {
        Store.PlayStore or Store.Xiaomi when YooKassaClient.IsConfigured && IsInRussia() => new YooKassaPurchaser(),
        Store.AppStore or Store.PlayStore or Store.Xiaomi => new MainPurchaser(),
        Store.Samsung => new SamsungPurchaser(),
        _ => new PurchaserPlaceholder(),
    };

    static bool IsInRussia() => string.Equals(
        GeoLocation.IsFresh() ? GeoLocation.GetLocationData().CountryCode : PreciseLocale.GetRegion(), "ru", StringComparison.OrdinalIgnoreCase);
}
