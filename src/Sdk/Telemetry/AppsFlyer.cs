/*
 * Takes reports of events, purchases and ad revenue and does nothing with them. Every body is
 * empty, so callers need no check of their own, and the order of calls does not matter.
 */
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.GameData;

/// <summary>Reports installs and purchases to install attribution.</summary>
public static class AppsFlyer
{
    public static void LogEvent(string eventName)
    {
    }

    public static void LogEvent(string eventName, EventParam[] parameters)
    {
    }

    public static void LogPurchaseEvent(string transactionId, string productId, float revenue, string currency)
    {
    }

    public static void LogAdRevenue(string network, Mediations mediation, double revenue, string currency, string? country)
    {
    }

    internal static void EarlyInit()
    {
    }

    internal static void Init()
    {
    }
}
