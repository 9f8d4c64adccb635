using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>
/// What the player has done in the last few events of a feature, by the event's key. A feature derives it and says what can change;
/// every change is saved at once. After a change of language the records are those of the new one.
/// </summary>
public abstract class EventRecords<TRecord> where TRecord : class, new()
{
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve(false)] readonly ILanguageService? _languages;

    string? _loadedDomain;
    Dictionary<string, TRecord> _records = [];

    /// <summary>All that is remembered, in no order.</summary>
    public IReadOnlyDictionary<string, TRecord> All => Records;

    /// <summary>Names the feature in stored data.</summary>
    protected abstract string Domain { get; }

    /// <summary>Names the records within the feature's stored data.</summary>
    protected virtual string RecordsKey => "events";

    /// <summary>What older versions called them, if it was something else.</summary>
    protected virtual string? FormerRecordsKey => null;

    /// <summary>How many events are remembered; keys sort by time, and the oldest goes first.</summary>
    protected abstract int MaxEvents { get; }

    /// <summary>Whether each language has events of its own.</summary>
    protected virtual bool IsPerLanguage => true;

    /// <summary>Where the records of now lie.</summary>
    protected string CurrentDomain => IsPerLanguage ? $"{Domain}_{_languages.LevelFolder()}" : Domain;

    Dictionary<string, TRecord> Records
    {
        get
        {
            var domain = CurrentDomain;
            if (domain != _loadedDomain)
                (_records, _loadedDomain) = (Load(domain), domain);
            return _records;
        }
    }

    public TRecord? Get(string eventKey) => Records.GetValueOrDefault(eventKey);

    public TRecord GetOrCreate(string eventKey)
    {
        if (Records.TryGetValue(eventKey, out var known))
            return known;
        var record = _records[eventKey] = new TRecord();
        foreach (var old in _records.Keys.Order(StringComparer.Ordinal).Take(_records.Count - MaxEvents).ToArray())
            _records.Remove(old);
        Save();
        return record;
    }

    /// <summary>Names a gift of an event for <see cref="Rewards.RewardsController.GrantOnce"/>.</summary>
    public string GrantIdOf(string eventKey, int stage) =>
        IsPerLanguage ? $"{_languages.LevelFolder()}.{eventKey}.{stage}" : $"{eventKey}.{stage}";

    /// <summary>Changes an event's record, which begins with it if there was none.</summary>
    protected void Change(string eventKey, Action<TRecord> change)
    {
        change(GetOrCreate(eventKey));
        Save();
    }

    Dictionary<string, TRecord> Load(string domain)
    {
        var records = Read(RecordsKey, domain);
        if (FormerRecordsKey != null)
        {
            foreach (var (eventKey, record) in Read(FormerRecordsKey, domain))
                records.TryAdd(eventKey, record);
        }
        return records;
    }

    // A damaged store may hold nothing in the place of a record.
    Dictionary<string, TRecord> Read(string key, string domain) => new(
        from entry in _store.Get<Dictionary<string, TRecord?>>(key, domain, null) ?? []
        where entry.Value != null
        select KeyValuePair.Create(entry.Key, entry.Value));

    void Save()
    {
        _store.Set(RecordsKey, _loadedDomain, _records);
        if (FormerRecordsKey != null)
            _store.Delete(FormerRecordsKey, _loadedDomain);
    }
}
