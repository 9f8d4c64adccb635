/*
 * Keeps named counters and answers for them by lifetime, session, best day or distance from a
 * snapshot. Record is where counts come in: it updates the first three and then raises
 * StatRecorded. Lifetime totals go straight to PersistentDataManager, while the session lives only
 * in memory. Daily entries and snapshots are stored as JSON, each behind a dictionary that is
 * filled on first use and must change together with the store.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Statistics;

/// <summary>Counts what the player does: ever, in this run, on the best day, and since a moment that a feature has marked.</summary>
public sealed class StatsService
{
    /// <summary>Where everything that was ever counted lies, by its name.</summary>
    public const string LifetimeDomain = "UserStats";

    const string SnapshotDomain = "UserStatsSnapshots";
    const string DailyDomain = "UserStatsDaily";

    readonly Dictionary<string, int> _session = [];
    readonly Dictionary<string, Dictionary<string, int>> _snapshotCache = [];
    readonly Dictionary<string, DailyEntry> _dailyCache = [];

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly IDebugLogger _logger = null!;

    /// <summary>Hears the name of what was counted.</summary>
    public event Action<string>? StatRecorded;

    public void Record(string stat, int amount)
    {
        // Totals can therefore only grow by this path, short of overflow; a loss needs a name of
        // its own.
        if (amount <= 0)
        {
            _logger.LogWarning($"StatsService.Record: ignored non-positive amount {amount} for '{stat}'.");
            return;
        }
        _data.Set(stat, LifetimeDomain, GetLifetime(stat) + amount);
        _session[stat] = GetSession(stat) + amount;
        RecordDaily(stat, amount);
        // Raised last, so a listener that asks for any of the totals finds this amount included.
        StatRecorded.SafeInvoke(stat);
    }

    public int GetLifetime(string stat) => _data.Get(stat, LifetimeDomain, 0);

    public int GetSession(string stat) => _session.GetValueOrDefault(stat);

    /// <summary>The most that was ever counted on one day.</summary>
    public int GetDailyMax(string stat) => LoadDaily(stat)?.max ?? 0;

    /// <summary>Marks this moment, so that progress since then can be asked for.</summary>
    public void Snapshot(string id, IReadOnlyList<string> keys)
    {
        var totals = new Dictionary<string, int>();
        foreach (var stat in keys)
            totals[stat] = GetLifetime(stat);
        // Replaces an earlier snapshot of the same id as a whole; its keys are not merged.
        _snapshotCache[id] = totals;
        _data.Set(id, SnapshotDomain, QuasselJson.Serialize(totals));
    }

    public int GetSince(string id, string stat)
    {
        // With 40 in the snapshot and 55 now, the result is 15. A stat that was not among the keys
        // counts from 0 and gives its whole lifetime total.
        if (LoadSnapshot(id) is { } totals)
            return GetLifetime(stat) - totals.GetValueOrDefault(stat);
        _logger.LogWarning($"StatsService.GetSince: unknown snapshot id '{id}'. Returning 0.");
        return 0;
    }

    public bool HasSnapshot(string id) => _snapshotCache.ContainsKey(id) || _data.Has(id, SnapshotDomain);

    public void ClearSnapshot(string id)
    {
        // Both places must be cleared, or LoadSnapshot would find the old totals again in the
        // other.
        _snapshotCache.Remove(id);
        _data.Delete(id, SnapshotDomain);
    }

    void RecordDaily(string stat, int amount)
    {
        var today = DateExtension.Now.GetDayKey();
        var entry = LoadDaily(stat) ?? (_dailyCache[stat] = new DailyEntry { dayKey = today });
        // A new day restarts only the day's count. With max 12 and today 9, recording 5 on the
        // next day gives today 5 and max 12; 8 more give 13 for both.
        if (entry.dayKey != today)
        {
            entry.dayKey = today;
            entry.today = 0;
        }
        entry.today += amount;
        entry.max = Math.Max(entry.max, entry.today);
        _data.Set(stat, DailyDomain, QuasselJson.Serialize(entry));
    }

    DailyEntry? LoadDaily(string stat)
    {
        if (_dailyCache.TryGetValue(stat, out var known))
            return known;
        var json = _data.Get(stat, DailyDomain, "");
        if (string.IsNullOrEmpty(json))
            return null;
        // The cached object is the one that RecordDaily goes on changing. An entry without a day
        // counts as unreadable, and the next Record writes a fresh one over it.
        if (QuasselJson.DeserializeOrDefault<DailyEntry>(json) is { dayKey: not (null or "") } entry)
            return _dailyCache[stat] = entry;
        _logger.LogWarning($"StatsService.LoadDaily: corrupt daily blob for '{stat}'. Resetting.");
        return null;
    }

    Dictionary<string, int>? LoadSnapshot(string id)
    {
        if (_snapshotCache.TryGetValue(id, out var known))
            return known;
        var json = _data.Get(id, SnapshotDomain, "");
        // Unreadable totals look the same to GetSince as an unknown id.
        if (string.IsNullOrEmpty(json) || QuasselJson.DeserializeOrDefault<Dictionary<string, int>>(json) is not { } totals)
            return null;
        return _snapshotCache[id] = totals;
    }

    /// <summary>The latest day on which something was counted, and the best one.</summary>
    [JsonSerializable]
    sealed class DailyEntry
    {
        public string dayKey = "";
        public int today;
        public int max;
    }
}
