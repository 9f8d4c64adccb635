/*
 * Holds two classes for a player and sends them as user properties. The early class comes from
 * purchases, campaign names, the first rewarded fill and the number of sessions, and changes after
 * Init go through SetEarlyClass, which saves them. The ecpm class comes only from the first
 * rewarded fill and the thresholds of the country. Beside these, ad revenue is kept per day in two
 * lists, where the same index means the same day. Init loads the saved state before it subscribes,
 * and the listeners do the rest.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Sorts players early by what their first ads are worth and by what they buy.</summary>
public static class UserClassification
{
    const string DAYS_ARRAY_KEY = "QZL.UserClass.Days";
    const string REVENUE_ARRAY_KEY = "QZL.UserClass.Revenue";
    const string EARLY_USER_CLASS_KEY = "QZL.UserClass.EarlyClass";
    const string FIRST_RWD_REV_KEY = "QZL.UserClass.FirstRwdRevenue";
    const string FIRST_INT_REV_KEY = "QZL.UserClass.FirstIntRevenue";
    const int KeptDays = 8;
    const int EarlySessions = 20;
    const float OrdinaryThreshold = 0.072f;

    static List<int> _Days = [];
    static List<float> _Revenues = [];

    /// <summary>
    /// Puts the static state back when the app ends, so that a later run does not begin with the
    /// classes and lists of the last one.
    /// </summary>
    static UserClassification() => App.Ended += static () =>
    {
        EarlyClass = EarlyUserClass.None;
        EcpmClass = UserEcpmClass.Low;
        _Days = [];
        _Revenues = [];
    };

    public static EarlyUserClass EarlyClass { get; private set; }

    public static UserEcpmClass EcpmClass { get; private set; }

    static EarlyUserClass PayingClass => Purchaser.IsSubscribed() ? EarlyUserClass.Subscriber : EarlyUserClass.Buyer;

    internal static void Init()
    {
        // A negative value means that no fill has been kept yet, so the listener is added only
        // until the first one. This stands before the return below, so payers are measured as
        // well.
        if (ReadFirstFill(FIRST_RWD_REV_KEY) < 0)
            AdCallbacks.AddPersistentRewardedAdLoadListener(EvaluateFirstRewardedFill);
        if (ReadFirstFill(FIRST_INT_REV_KEY) < 0)
            AdCallbacks.AddPersistentInterstitialAdLoadListener(EvaluateFirstInterFill);
        // A known payer is classed afresh at each Init, and neither daily revenue nor sessions are
        // followed for them.
        if (RevenueTracker.GetTotalPurchased() > 0)
        {
            EarlyClass = PayingClass;
            Analytics.SetUserProperty("e_class", (long)EarlyClass);
            return;
        }

        EarlyClass = (EarlyUserClass)Preferences.GetInt(EARLY_USER_CLASS_KEY);
        LoadRevenueData();
        // Has to come before AddRevenue is subscribed: that method writes to the last entry, and
        // this call makes sure there is one.
        EvaluateNewDay();
        RevenueTracker.AddRevenueAddedListener(AddRevenue);
        AppPauseTracker.AddPersistentPauseStateChangedListener(SaveRevenueData);
        SessionTracker.AddNewDayListener(EvaluateNewDay);
        // From here on the campaign and the session limit no longer matter, but the revenue
        // listener stays, so a late purchase still makes a buyer.
        if (SessionTracker.GetSessionCount() >= EarlySessions)
        {
            SetEarlyClass(EarlyUserClass.Normal);
            return;
        }
        AppsFlyer.AddConversionListener(CheckCampaign);
        SessionTracker.AddSessionStartListener(CheckSessionLimit);
    }

    internal static string GetServiceLog() => FormattableString.Invariant(
        $"""
        early class: {EarlyClass}
        first rewarded fill: {ReadFirstFill(FIRST_RWD_REV_KEY)}
        first interstitial fill: {ReadFirstFill(FIRST_INT_REV_KEY)}
        daily revenues: {QuasselJson.Serialize(_Revenues)}
        """);

    /// <summary>
    /// Does nothing when the class stays the same, so the property is sent only on a change. The
    /// check for payers compares enum numbers: classes of payers must be numbered from Buyer up,
    /// all others below it.
    /// </summary>
    static void SetEarlyClass(EarlyUserClass earlyClass)
    {
        // Whoever has paid stays a payer, however many sessions follow.
        if (earlyClass == EarlyClass || (earlyClass < EarlyUserClass.Buyer && EarlyClass >= EarlyUserClass.Buyer))
            return;
        EarlyClass = earlyClass;
        Preferences.Set(EARLY_USER_CLASS_KEY, (int)earlyClass);
        Analytics.SetUserProperty("e_class", (long)earlyClass);
    }

    /// <summary>
    /// Kept in memory only, unlike the early class, which is also saved.
    /// </summary>
    static void SetEcpmClass(UserEcpmClass ecpmClass)
    {
        if (ecpmClass == EcpmClass)
            return;
        EcpmClass = ecpmClass;
        Analytics.SetUserProperty("ecpm_class", (long)ecpmClass);
    }

    static void CheckSessionLimit()
    {
        // Catches players who pass the limit while the app keeps running, without another Init.
        if (SessionTracker.GetSessionCount() > EarlySessions)
            SetEarlyClass(EarlyUserClass.Normal);
    }

    // Some campaigns look for people who buy, and are named after that.
    static void CheckCampaign(ConversionData data)
    {
        // The match heeds case: "us_purchase_1" counts, "US_Purchase" does not. Data without a
        // campaign name is passed over.
        if (data.CampaignName?.Contains("purchase", StringComparison.Ordinal) == true)
            SetEarlyClass(EarlyUserClass.Potential);
    }

    static void AddRevenue(RevenueType type, float revenue)
    {
        // Everything but a purchase goes to the newest day, which is the last entry.
        if (type == RevenueType.IAP)
            SetEarlyClass(PayingClass);
        else
            _Revenues[^1] += revenue;
    }

    static void LoadRevenueData()
    {
        _Days = QuasselJson.DeserializeOrDefault<List<int>>(Preferences.GetText(DAYS_ARRAY_KEY)) ?? [];
        _Revenues = QuasselJson.DeserializeOrDefault<List<float>>(Preferences.GetText(REVENUE_ARRAY_KEY)) ?? [];
        // Lists of different lengths can't be matched by index any more, so both are dropped and
        // the count begins anew.
        if (_Days.Count != _Revenues.Count)
            (_Days, _Revenues) = ([], []);
    }

    static void SaveRevenueData(bool paused)
    {
        // Only a pause writes the lists; what was added since the last one is in memory alone.
        if (!paused)
            return;
        Preferences.Set(DAYS_ARRAY_KEY, QuasselJson.Serialize(_Days));
        Preferences.Set(REVENUE_ARRAY_KEY, QuasselJson.Serialize(_Revenues));
    }

    static void EvaluateNewDay()
    {
        var today = SessionTracker.DaysSinceFirstOpen;
        // Also holds when the clock goes back: with day 5 as the last entry and today 3, revenue
        // goes on under day 5, and the days stay in rising order.
        if (_Days.Count > 0 && _Days[^1] >= today)
            return;
        _Days.Add(today);
        _Revenues.Add(0);
        // On day 10 with days 1, 3, 9 and 10, the first one kept is 3, at index 1, so day 1 goes.
        // A match is certain, since today has just been added. Both lists must lose the same
        // entries to stay paired.
        var old = _Days.FindIndex(day => day >= today - KeptDays);
        _Days.RemoveRange(0, old);
        _Revenues.RemoveRange(0, old);
    }

    static void EvaluateFirstRewardedFill(float revenue)
    {
        // Unsubscribes first, so that only one fill is judged.
        AdCallbacks.RemovePersistentRewardedAdLoadListener(EvaluateFirstRewardedFill);
        // Falls back to the region of the device when the location is not fresh; without either,
        // the levels are looked up with an empty code.
        var country = GeoLocation.IsFresh() ? GeoLocation.GetLocationData().CountryCode : PreciseLocale.GetRegion();
        // GetThreshold also sets the ecpm class on the way, so this call is needed for more than
        // the comparison.
        if (revenue > GetThreshold(revenue, QuasselData.GetEarlyClassRewardedLevels(country?.ToLowerInvariant() ?? "")))
        {
            // Leaves payers alone. A low fill, in turn, settles only players without a class, so
            // one made promising by a campaign stays so.
            if (EarlyClass is EarlyUserClass.None or EarlyUserClass.Normal)
                SetEarlyClass(EarlyUserClass.Potential);
        }
        else if (EarlyClass == EarlyUserClass.None)
        {
            SetEarlyClass(EarlyUserClass.Normal);
        }
        KeepFirstFill(AdType.Rewarded, FIRST_RWD_REV_KEY, revenue);
    }

    static void EvaluateFirstInterFill(float revenue)
    {
        AdCallbacks.RemovePersistentInterstitialAdLoadListener(EvaluateFirstInterFill);
        KeepFirstFill(AdType.Inter, FIRST_INT_REV_KEY, revenue);
    }

    /// <summary>What the first ad must bring more than for a promising player. Two thresholds of a country also tell its three classes.</summary>
    static float GetThreshold(float revenue, float[]? thresholds)
    {
        // Thresholds must rise. With 0.05 and 0.1, a fill of 0.12 is High and is held against 0.1,
        // 0.07 is Mid and 0.03 is Low, both held against 0.05. With one threshold or none, the
        // ecpm class stays as it was, and thresholds after the second are not looked at.
        switch (thresholds)
        {
            case null or []:
                return OrdinaryThreshold;
            case [var only]:
                return only;
            case [_, var high, ..] when revenue >= high:
                SetEcpmClass(UserEcpmClass.High);
                return high;
            default:
                SetEcpmClass(revenue >= thresholds[0] ? UserEcpmClass.Mid : UserEcpmClass.Low);
                return thresholds[0];
        }
    }

    static void KeepFirstFill(AdType adType, string key, float revenue)
    {
        // The saved value is what keeps Init from listening for a first fill again.
        Preferences.Set(key, revenue);
        Analytics.LogEvent("first_ad_fill", [new("value", revenue), new("type", adType.ToString())]);
    }

    /// <summary>
    /// The lowest float stands for a missing value, so that a fill worth 0 still counts as kept.
    /// </summary>
    static float ReadFirstFill(string key) => Preferences.GetFloat(key, float.MinValue);
}
