/*
 * Stores revenue in Preferences as one sum per source and series, and adds these up whenever a
 * total is asked for. Both AddAdRevenue and AddIAPRevenue end in Add, which raises the plain and
 * the two weighed sums, has RevenueMilestones report the levels crossed, and then calls the
 * listeners. Init marks new players, and only those can log the event for a first purchase. The
 * sums outlast the process, while the listeners last until the app ends.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>
/// Keeps what a player has brought in, in US dollars. Two more series weigh each amount by the days since the first start, so that
/// players can be compared before they have been there for long.
/// </summary>
public static class RevenueTracker
{
    const string DEFAULT_REVENUE_TYPE = "";
    /// <summary>
    /// These suffixes end both the saved keys and the event names, so changing one would leave the
    /// old sums unread and rename the events.
    /// </summary>
    const string EQUALIZED_ZEROTH_DAY_REVENUE_TYPE = "_Eq0";
    const string EQUALIZED_THIRD_DAY_REVENUE_TYPE = "_Eq3";
    const string TOTAL_MONEY_SPENT_KEY = "QZL.TotalMoneySpent";
    const string AD_REVENUE_PREFIX = "QZL.AdRevenue.";
    const string FIRST_PURCHASE_ELIGIBILITY_KEY = "QZL.FirstPurchaseEligibility";

    static Action<RevenueType, float, float>? _OnRevenueChangedEvent;
    static Action<RevenueType, float>? _OnRevenueAddedEvent;

    /// <summary>
    /// Drops the listeners when the app ends, so that the static events hold on to none of them;
    /// whoever still wants to hear must subscribe again.
    /// </summary>
    static RevenueTracker() => App.Ended += static () =>
    {
        _OnRevenueChangedEvent = null;
        _OnRevenueAddedEvent = null;
    };

    /// <summary>Counts one view of an ad.</summary>
    /// <param name="ecpm">What a thousand such views bring.</param>
    public static void AddAdRevenue(float ecpm, AdType adType)
    {
        // Zero is counted and still reaches the listeners, while a negative value is dropped. An
        // ecpm of 2.5 adds 0.0025 dollars. The key ends in the name of the ad type, which must
        // match the names the getters spell out, or the amount would be missing from the totals.
        if (ecpm >= 0)
            Add((RevenueType)adType, AD_REVENUE_PREFIX + adType, ecpm / 1000);
    }

    /// <summary>Counts a completed purchase.</summary>
    public static void AddIAPRevenue(float revenue)
    {
        // Has to come before Add, which raises the purchased total and would make this purchase
        // look like a later one.
        if (GetTotalPurchased() <= 0 && GetFirstPurchaseEligibility())
        {
            Analytics.LogEvent(
                "time_to_first_purchase",
                [
                    new("SinceFirstOpen", SessionTracker.DaysSinceFirstOpen),
                    new("SinceFirstOpenActive", FormattableString.Invariant($"{SessionTracker.TotalTimeSpent / 3600:F2}")),
                ]);
        }
        Add(RevenueType.IAP, TOTAL_MONEY_SPENT_KEY, revenue);
    }

    /// <summary>What purchases and ads have brought in.</summary>
    public static float GetTotalRevenue() => GetTotalRevenue(DEFAULT_REVENUE_TYPE);

    public static float GetTotalAdRevenue() => GetTotalAdRevenue(DEFAULT_REVENUE_TYPE);

    /// <summary>What the player has paid.</summary>
    public static float GetTotalPurchased() => Read(TOTAL_MONEY_SPENT_KEY);

    public static float GetBannerRevenue() => GetBannerRevenueRecorded(DEFAULT_REVENUE_TYPE);

    public static float GetInterRevenue() => GetInterRevenueRecorded(DEFAULT_REVENUE_TYPE);

    public static float GetRewardedRevenue() => GetRewardedRevenueRecorded(DEFAULT_REVENUE_TYPE);

    /// <param name="calcType">Empty for the plain amounts, "_Eq0" or "_Eq3" for a weighed series.</param>
    public static float GetBannerRevenueRecorded(string calcType) => Read($"{AD_REVENUE_PREFIX}Banner{calcType}");

    /// <inheritdoc cref="GetBannerRevenueRecorded"/>
    public static float GetInterRevenueRecorded(string calcType) => Read($"{AD_REVENUE_PREFIX}Inter{calcType}");

    /// <inheritdoc cref="GetBannerRevenueRecorded"/>
    public static float GetRewardedRevenueRecorded(string calcType) => Read($"{AD_REVENUE_PREFIX}Rewarded{calcType}");

    /// <summary>Hears of every amount: what brought it, the new total, the amount.</summary>
    public static void AddRevenueChangedListener(Action<RevenueType, float, float> listener) => _OnRevenueChangedEvent += listener;

    public static void RemoveRevenueChangedListener(Action<RevenueType, float, float> listener) => _OnRevenueChangedEvent -= listener;

    /// <summary>Hears of every amount: what brought it, and the amount.</summary>
    public static void AddRevenueAddedListener(Action<RevenueType, float> listener) => _OnRevenueAddedEvent += listener;

    public static void RemoveRevenueAddedListener(Action<RevenueType, float> listener) => _OnRevenueAddedEvent -= listener;

    internal static void Init()
    {
        // Nothing here takes the mark back, so a new player stays eligible in later sessions,
        // until the total shows a purchase.
        if (UserData.IsNewUser())
            Preferences.Set(FIRST_PURCHASE_ELIGIBILITY_KEY, 1);
    }

    internal static string GetServiceLog() => FormattableString.Invariant(
        $"""
        total revenue: {GetTotalRevenue()}
        ad revenue: {GetTotalAdRevenue()}
        iap revenue: {GetTotalPurchased()}
        banner revenue: {GetBannerRevenue()}
        inter revenue: {GetInterRevenue()}
        rewarded revenue: {GetRewardedRevenue()}
        first purchase eligibility: {GetFirstPurchaseEligibility()}
        zeroth day equalized revenue: {GetTotalRevenue(EQUALIZED_ZEROTH_DAY_REVENUE_TYPE)}
        third day equalized revenue: {GetTotalRevenue(EQUALIZED_THIRD_DAY_REVENUE_TYPE)}
        current zeroth day factor: {FactorOfToday(QuasselData.Instance.RevenueEqualizerFactors)}
        current third day factor: {FactorOfToday(QuasselData.Instance.FilteredRevenueEqualizerFactors)}
        """);

    /// <summary>
    /// Raises all three series before anything is reported, so that whoever is called from here on
    /// already reads the new sums.
    /// </summary>
    static void Add(RevenueType type, string key, float revenue)
    {
        var settings = QuasselData.Instance;
        var plain = Raise(key, DEFAULT_REVENUE_TYPE, revenue);
        // With factors 3, 2 and 1.5, an amount of 0.01 on day 1 adds 0.02 to this series.
        var zerothDay = Raise(key, EQUALIZED_ZEROTH_DAY_REVENUE_TYPE, revenue * FactorOfToday(settings.RevenueEqualizerFactors));
        var thirdDay = Raise(key, EQUALIZED_THIRD_DAY_REVENUE_TYPE, revenue * FactorOfToday(settings.FilteredRevenueEqualizerFactors));

        // The rewarded sum is read after the raise, so the first rewarded video already counts as
        // watched.
        RevenueMilestones.Report(plain, hasWatchedForReward: GetRewardedRevenue() > 0);
        RevenueMilestones.ReportEqualized(
            zerothDay, EQUALIZED_ZEROTH_DAY_REVENUE_TYPE, settings.FirebaseEqualizedRevenueEventLevels, settings.AppsflyerEqualizedRevenueEventLevels);
        RevenueMilestones.ReportEqualized(
            thirdDay,
            EQUALIZED_THIRD_DAY_REVENUE_TYPE,
            settings.FirebaseEqualizedFilteredRevenueEventLevels,
            settings.AppsflyerEqualizedFilteredRevenueEventLevels);

        if (type == RevenueType.IAP)
            Analytics.SetUserProperty("totalPurchased", Math.Round((double)GetTotalPurchased(), 2));
        // Listeners get the plain amount and the plain total of all sources; the weighed series
        // stay out of it. They come last, after the milestones.
        _OnRevenueChangedEvent.SafeInvoke(type, plain.After, revenue);
        _OnRevenueAddedEvent.SafeInvoke(type, revenue);
    }

    // The total before is looked up, not worked out: the sums are rounded, and a milestone between two roundings would be lost.
    static RevenueStep Raise(string key, string calcType, float amount)
    {
        // The step spans the total of all sources in the series, though only one key is raised.
        var before = GetTotalRevenue(calcType);
        Preferences.Set(key + calcType, Read(key + calcType) + amount);
        return new RevenueStep(before, GetTotalRevenue(calcType));
    }

    /// <summary>
    /// Purchases carry the same suffix as ads, so "_Eq0" reads "QZL.TotalMoneySpent_Eq0" and the
    /// three "_Eq0" ad sums.
    /// </summary>
    static float GetTotalRevenue(string calcType) => GetTotalAdRevenue(calcType) + Read(TOTAL_MONEY_SPENT_KEY + calcType);

    static float GetTotalAdRevenue(string calcType) =>
        GetBannerRevenueRecorded(calcType) + GetInterRevenueRecorded(calcType) + GetRewardedRevenueRecorded(calcType);

    /// <summary>
    /// A negative day counts as day 0, and days past the end of the table weigh 1. With three
    /// factors, day 2 takes the last one and day 3 leaves the amount as it is.
    /// </summary>
    static float FactorOfToday(float[] factors) =>
        Math.Max(SessionTracker.DaysSinceFirstOpen, 0) is var day && day < factors.Length ? factors[day] : 1;

    static bool GetFirstPurchaseEligibility() => Preferences.GetInt(FIRST_PURCHASE_ELIGIBILITY_KEY) == 1;

    /// <summary>
    /// A sum below zero reads as zero, so it can't lower a total, and the next amount is added to
    /// zero instead of to the negative sum.
    /// </summary>
    static float Read(string key) => Math.Max(Preferences.GetFloat(key), 0);
}
