/*
 * Turns one step of a running total into analytics events, one for each configured amount that the
 * step crosses. RevenueTracker passes the plain total to Report and the weighed ones to
 * ReportEqualized; RevenueStep decides what is crossed, and a delegate says which service hears of
 * it. Nothing is remembered here, so each step must be passed once and must begin where the last
 * one ended, or events would repeat or be missed.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData;

/// <summary>Reports when what a player has brought in reaches certain amounts.</summary>
static class RevenueMilestones
{
    /// <param name="total">Of ads and purchases.</param>
    /// <param name="hasWatchedForReward">Whether videos for a reward have a share in it.</param>
    public static void Report(RevenueStep total, bool hasWatchedForReward)
    {
        var settings = QuasselData.Instance;
        ReportReached(total, settings.FirebaseRevenueEventLevels, "", Analytics.LogEvent);
        ReportReached(total, settings.FacebookRevenueEventLevels, "", FacebookSDK.LogEvent);
        ReportReached(total, settings.AppsflyerRevenueEventLevels, "", AppsFlyer.LogEvent);
        ReportRecurring(total, settings.FirebaseRecurringRevenueEventLevels, name => Analytics.LogEvent(name, [new("revenue", total.After)]));
        ReportRecurring(total, settings.AppsflyerRecurringRevenueEventLevels, AppsFlyer.LogEvent);
        // A level that was crossed before the first rewarded video is not made up for later.
        if (!hasWatchedForReward)
            return;
        ReportReached(total, settings.FirebaseRevenueWithRewardedEventLevels, "_Rwd", Analytics.LogEvent);
        ReportReached(total, settings.AppsflyerRevenueWithRewardedEventLevels, "_Rwd", AppsFlyer.LogEvent);
    }

    public static void ReportEqualized(
        RevenueStep total, string calcType, Dictionary<string, float> analyticsLevels, Dictionary<string, float> attributionLevels)
    {
        ReportNamed(analyticsLevels, Analytics.LogEvent);
        ReportNamed(attributionLevels, AppsFlyer.LogEvent);

        void ReportNamed(Dictionary<string, float> levels, Action<string> log)
        {
            foreach (var (name, level) in levels)
            {
                if (total.Reaches(level))
                    log($"Revenue_Reached_{name}{calcType}");
            }
        }
    }

    /// <summary>
    /// Going from 0.9 to 2.5 with levels 1, 2 and 3 logs Revenue_Reached_100 and
    /// Revenue_Reached_200.
    /// </summary>
    static void ReportReached(RevenueStep total, float[] levels, string suffix, Action<string> log)
    {
        foreach (var level in levels)
        {
            if (total.Reaches(level))
                log($"Revenue_Reached_{Cents(level)}{suffix}");
        }
    }

    /// <summary>
    /// Logs once per step amount, however many multiples are passed: from 0.4 to 1.6 with 0.5 gives
    /// one Revenue_Recurred_50.
    /// </summary>
    static void ReportRecurring(RevenueStep total, float[] steps, Action<string> log)
    {
        foreach (var step in steps)
        {
            if (total.ReachesMultipleOf(step))
                log($"Revenue_Recurred_{Cents(step)}");
        }
    }

    /// <summary>
    /// Rounds before the cast, which would otherwise cut a product just under a whole cent down to
    /// the cent below.
    /// </summary>
    static int Cents(float dollars) => (int)MathF.Round(dollars * 100);
}
