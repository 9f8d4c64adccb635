/*
 * Watches progress, total revenue and purchases, and turns them into events and additions to a
 * stored conversion value. Init writes each threshold to Preferences if none is there and then
 * works with the stored one, so later settings don't move it. A check subscribes only while its
 * threshold is still ahead, and unsubscribes once it has nothing left to report. Progress and
 * total revenue are watched only on iOS with SKAN active, purchases on each platform.
 */
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>
/// Reports early signs of a valuable player: the first purchase everywhere, and on iPhones a number in which each sign has its own
/// share. Every installation keeps the thresholds that it began with.
/// </summary>
public static class FastConversionTracker
{
    const string IAP_REVENUE_KEY = "QZL.SKAdNetworkIAPRevenue";
    const string TOTAL_REVENUE_KEY = "QZL.SKAdNetworkTotalRevenue";
    const string PROGRESS_KEY = "QZL.SKAdNetworkProgress";
    const string CONVERSION_VALUE_KEY = "QZL.SKAdConversionValue";
    /// <summary>
    /// The shares are added up: progress gives 1, the purchase 2 and each revenue threshold 4, so
    /// with two thresholds passed the whole is 1 + 2 + 8 = 11.
    /// </summary>
    const int ProgressShare = 1;
    const int PurchaseShare = 2;
    const int RevenueShare = 4;

    static float[] _TotalRevenueThresholds = [];
    static float _IAPRevenueThreshold;
    static int _ProgressLevel;
    static float _lastTotal;

    /// <summary>
    /// Clears the working copies only; the stored thresholds and conversion value stay for the next
    /// start.
    /// </summary>
    static FastConversionTracker() => App.Ended += static () =>
    {
        _TotalRevenueThresholds = [];
        (_IAPRevenueThreshold, _ProgressLevel, _lastTotal) = (0, 0, 0);
    };

    static bool HasConversionValue => Device.Platform == DevicePlatform.IOS && QuasselData.Instance.IsSKANActive;

    public static void AddConversionValue(int addition)
    {
        if (!QuasselData.Instance.IsSKANActive)
            return;
        var value = Preferences.GetInt(CONVERSION_VALUE_KEY) + addition;
        NativeConsentManager.UpdateConversionValue(value);
        Preferences.Set(CONVERSION_VALUE_KEY, value);
        Log.Info(Tag.DATA, $"New SKAN value is: {value}");
    }

    internal static void Init()
    {
        if (HasConversionValue)
        {
            InitProgressTracking();
            InitTotalRevenueTracking();
        }
        InitIAPTracking();
    }

    internal static void InitProgressTracking()
    {
        if (!Preferences.Has(PROGRESS_KEY))
            Preferences.Set(PROGRESS_KEY, QuasselData.Instance.SKAdNetworkProgressThreshold);
        _ProgressLevel = Preferences.GetInt(PROGRESS_KEY);
        if (UserData.GetProgress() < _ProgressLevel)
            UserData.AddProgressListener(CheckProgress);
    }

    internal static void InitTotalRevenueTracking()
    {
        if (!Preferences.Has(TOTAL_REVENUE_KEY))
            Preferences.Set(TOTAL_REVENUE_KEY, QuasselJson.Serialize(QuasselData.Instance.SKAdNetworkRevenueLevels));
        // Null becomes an empty list, which the length test below needs to keep [^1] from
        // throwing.
        _TotalRevenueThresholds = QuasselJson.DeserializeOrDefault<float[]>(Preferences.GetText(TOTAL_REVENUE_KEY)) ?? [];
        _lastTotal = RevenueTracker.GetTotalRevenue();
        // The last threshold stands for the highest, both here and when CheckTotalRevenue
        // unsubscribes, so the list has to be in ascending order.
        if (_TotalRevenueThresholds.Length > 0 && _lastTotal < _TotalRevenueThresholds[^1])
            RevenueTracker.AddRevenueChangedListener(CheckTotalRevenue);
    }

    static void InitIAPTracking()
    {
        if (!Preferences.Has(IAP_REVENUE_KEY))
            Preferences.Set(IAP_REVENUE_KEY, QuasselData.Instance.SKAdNetworkIAPRevenueThreshold);
        _IAPRevenueThreshold = Preferences.GetFloat(IAP_REVENUE_KEY);
        if (RevenueTracker.GetTotalPurchased() < _IAPRevenueThreshold)
            RevenueTracker.AddRevenueChangedListener(CheckIAPPurchase);
    }

    static void CheckProgress(int progress)
    {
        if (progress != _ProgressLevel)
            return;
        AddConversionValue(ProgressShare);
        UserData.RemoveProgressListener(CheckProgress);
    }

    // The total before is remembered, not worked out: the sums are rounded, and a threshold between two roundings would be lost.
    static void CheckTotalRevenue(RevenueType type, float newTotalRevenue, float revenueAdded)
    {
        // One step can pass several thresholds: with 1 and 5, going from 0.5 to 6 adds 4 twice. A
        // threshold that is just reached counts with the next step: 4 to 5 adds nothing, 5 to 5.5
        // adds 4.
        foreach (var threshold in _TotalRevenueThresholds)
        {
            if (_lastTotal <= threshold && threshold < newTotalRevenue)
                AddConversionValue(RevenueShare);
        }
        _lastTotal = newTotalRevenue;
        if (newTotalRevenue > _TotalRevenueThresholds[^1])
            RevenueTracker.RemoveRevenueChangedListener(CheckTotalRevenue);
    }

    static void CheckIAPPurchase(RevenueType type, float totalRevenue, float newRevenue)
    {
        // The sum comes from GetTotalPurchased, as in InitIAPTracking, because the total passed in
        // is not limited to purchases.
        if (type != RevenueType.IAP || RevenueTracker.GetTotalPurchased() < _IAPRevenueThreshold)
            return;
        const string name = "first_iap_completed";
        Analytics.LogEvent(name);
        FacebookSDK.LogEvent(name);
        AppsFlyer.LogEvent(name);
        // AddConversionValue asks about SKAN but not about the platform, so the test for iOS has
        // to happen here.
        if (HasConversionValue)
            AddConversionValue(PurchaseShare);
        RevenueTracker.RemoveRevenueChangedListener(CheckIAPPurchase);
    }
}
