using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Days that were granted before the network had told the time.</summary>
interface IPendingGrant
{
    float Days { get; }

    string QueuedAtUtc { get; }

    /// <summary>What the log adds about it.</summary>
    string Details { get; }
}

[JsonSerializable]
sealed class PendingNoAdsGrant : IPendingGrant
{
    public float days;
    public int reason;
    public string queuedAtUtc = "";

    float IPendingGrant.Days => days;

    string IPendingGrant.QueuedAtUtc => queuedAtUtc;

    string IPendingGrant.Details => $", reason={Reason}";

    /// <summary>A number that names no reason counts as the default one.</summary>
    public NoAdsReason Reason => Enum.IsDefined((NoAdsReason)reason) ? (NoAdsReason)reason : NoAdsReason.Default;
}

[JsonSerializable]
sealed class PendingProGrant : IPendingGrant
{
    public float days;
    public string queuedAtUtc = "";

    float IPendingGrant.Days => days;

    string IPendingGrant.QueuedAtUtc => queuedAtUtc;

    string IPendingGrant.Details => "";
}

/// <summary>The grants that wait for network time, oldest first. They outlive the program, and the wait counts against them.</summary>
sealed class PendingGrants<T>(string key, string name) where T : class, IPendingGrant
{
    public void Add(T grant) => Store([.. Load(), grant]);

    /// <summary>Applies what is left of each grant, if the time is known.</summary>
    public void Drain(Action<T, float> apply)
    {
        var waiting = Load();
        if (waiting.Count == 0)
            return;
        if (!DateTimeAPI.IsServerBased)
        {
            Log.Info(Tag.ADS, $"Server time unavailable; {waiting.Count} pending {name} grant(s) kept for later retry.");
            return;
        }

        var now = DateTimeAPI.UtcNow;
        while (waiting.Count > 0)
        {
            var grant = waiting[0];
            // It leaves the queue first: whatever fails while it is applied, it must not be applied again.
            waiting.RemoveAt(0);
            Store(waiting);

            var remaining = ComputeRemainingDays(grant, now);
            if (remaining <= 0)
            {
                var details = $"days={grant.Days}, queuedAt={grant.QueuedAtUtc}{grant.Details}";
                Log.Info(Tag.ADS, $"Pending {name} grant expired before drain ({details}).");
                continue;
            }
            var days = $"originalDays={grant.Days}, remainingDays={remaining}";
            Log.Info(Tag.ADS, $"Draining pending {name} grant: queuedAt={grant.QueuedAtUtc}, {days}{grant.Details}");
            apply(grant, remaining);
        }
    }

    static float ComputeRemainingDays(T grant, DateTime now)
    {
        if (!InvariantDate.TryRead(grant.QueuedAtUtc, out var queued))
            return grant.Days;
        var waited = Math.Max(0, (now - queued).TotalDays);
        return waited >= grant.Days ? 0 : (float)(grant.Days - waited);
    }

    List<T> Load()
    {
        // The usual case, and part of every start.
        if (!Preferences.Has(key))
            return [];
        try
        {
            return QuasselJson.Deserialize<List<T>>(Preferences.GetText(key)) ?? [];
        }
        catch (FormatException exception)
        {
            Log.Error(Tag.ADS, $"Failed to parse pending {name} queue, resetting: {exception.Message}");
            Preferences.Delete(key);
            return [];
        }
    }

    void Store(List<T> grants)
    {
        if (grants.Count == 0)
            Preferences.Delete(key);
        else
            Preferences.Set(key, QuasselJson.Serialize(grants));
    }
}
