/*
 * Keeps purchases as JSON in the preferences, with the total under its own key so that dropping
 * old entries does not lower it. Queries and Add share the list that Load reads once and then
 * holds in _entries. MainPurchaser asks Contains before it counts a purchase, since Add itself
 * does not look for duplicates.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>The purchases of the last three months, newest first, and how many there ever were.</summary>
sealed class PurchaseHistory
{
    const string COUNT_KEY = "QZL.IAP.PurchaseCount";
    const string HISTORY_KEY = "QZL.IAP.LastPurchase";
    const string VELOCITY_KEY = "QZL.IAP.SessionVelocity";
    const int KeptMonths = 3;
    const int KeptSessions = 20;

    List<PurchaseData>? _entries;

    public static int Count => Preferences.GetInt(COUNT_KEY);

    public bool Contains(string transactionId) => Load(tidies: false).Exists(entry => entry.TransactionId == transactionId);

    public IReadOnlyList<PurchaseData> Latest(int count) => [.. Load(tidies: true).Take(count)];

    public IReadOnlyList<PurchaseData> Between(DateTime start, DateTime end) =>
        Load(tidies: true).FindAll(entry => entry.DateTime >= start && entry.DateTime <= end);

    public void Add(string productId, string transactionId, float price)
    {
        Preferences.Set(COUNT_KEY, Count + 1);
        var entries = Load(tidies: false);
        // Inserted at the front, because Latest simply takes the first entries as the newest.
        entries.Insert(0, new PurchaseData { ProductId = productId, TransactionId = transactionId, Price = price, DateTime = DateTimeAPI.UtcNow });
        Save(entries);
    }

    /// <summary>Notes at the beginning of a session how much was bought in the one before.</summary>
    public void RecordSessionVelocity()
    {
        if (SessionTracker.IsFirstSessionEver)
            return;
        var bought = Between(SessionTracker.PreviousSessionStart, SessionTracker.SessionStart).Count;
        var earlier = Preferences.GetText(VELOCITY_KEY);
        // Makes room for the new count by cutting the oldest at the end: 3 bought with "102" noted
        // earlier gives "3102".
        if (earlier.Length >= KeptSessions)
            earlier = earlier[..(KeptSessions - 1)];
        Preferences.Set(VELOCITY_KEY, bought + earlier);
        Analytics.SetUserProperty("iap_session", bought + earlier);
    }

    /// <summary>
    /// The parameter matters only on the first call, which alone reads and trims. With false, the
    /// trimmed list stays in memory until Add saves it, so that a mere Contains writes nothing.
    /// </summary>
    List<PurchaseData> Load(bool tidies)
    {
        if (_entries != null)
            return _entries;
        _entries = QuasselJson.DeserializeOrDefault<List<PurchaseData>>(Preferences.GetText(HISTORY_KEY)) ?? [];
        var oldest = DateTimeAPI.Now.AddMonths(-KeptMonths);
        if (_entries.RemoveAll(entry => entry.DateTime <= oldest) > 0 && tidies)
            Save(_entries);
        return _entries;
    }

    static void Save(List<PurchaseData> entries) => Preferences.Set(HISTORY_KEY, QuasselJson.Serialize(entries));
}
