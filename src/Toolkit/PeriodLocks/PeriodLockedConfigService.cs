using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>
/// Keeps a feature's settings still while one of its periods runs: who has begun a race finishes it by the same rules.
/// New settings wait for the next period, except those marked as always live.
/// </summary>
public sealed class PeriodLockedConfigService<TConfig>(string featureId, Func<TConfig> liveReader, IPeriodAdapter<TConfig> adapter)
    where TConfig : class, new()
{
    static readonly FieldInfo[] Fields = typeof(TConfig)
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(field => !field.IsInitOnly).ToArray();

    static readonly FieldInfo[] AlwaysLiveFields = Fields.Where(field => field.IsDefined(typeof(AlwaysLiveAttribute))).ToArray();

    readonly PeriodSnapshotStore _store = new(new PersistentDataManager());

    /// <summary>The settings that count at a moment.</summary>
    public TConfig Resolve(DateTime now)
    {
        var live = liveReader();
        List<FieldInfo> refused = [];
        if (!adapter.Validate(live))
            (live, refused) = Mend(live);
        return ResolveLocked(live, now) ?? Adopt(live, refused, now);
    }

    /// <summary>Brings an object that others already hold up to date.</summary>
    public void Advance(TConfig boundInstance, DateTime now)
    {
        var current = Resolve(now);
        if (current != boundInstance)
            Copy(Fields, current, boundInstance);
    }

    /// <summary>The settings of one of the last few periods.</summary>
    public TConfig? GetForPeriod(string periodKey) => ReadSound(_store.GetByKey(featureId, periodKey)?.Json);

    TConfig? ResolveLocked(TConfig live, DateTime now)
    {
        if (_store.GetLatest(featureId, now) is not { } latest || ReadSound(latest.Json) is not { } config)
            return null;
        try
        {
            if (now >= adapter.PeriodEndOf(config, latest.PeriodKey))
                return null;
            ReportDeferredChange(live, latest);
            Copy(AlwaysLiveFields, live, config);
            return config;
        }
        catch (Exception exception)
        {
            // A period that an older version stored may mean nothing to this one.
            ConsoleLog.Warning($"The stored period '{latest.PeriodKey}' of {featureId} is left out: {exception.Message}");
            return null;
        }
    }

    // Also mended settings stay until the period ends: whoever repairs them must not change the rules of what runs.
    TConfig Adopt(TConfig config, List<FieldInfo> refused, DateTime now)
    {
        if (refused.Count > 0)
            ReportMistakes(refused);
        if (adapter.IsInsidePeriod(config, now))
        {
            _store.Push(featureId, new PeriodSnapshotRecord
            {
                PeriodKey = adapter.PeriodKeyOf(config, now),
                CapturedAtTicks = now.Ticks,
                Json = QuasselJson.Serialize(config),
            });
        }
        return config;
    }

    /// <summary>Whoever writes settings may mistake something: only that part is then as it is without any.</summary>
    (TConfig Mended, List<FieldInfo> Refused) Mend(TConfig live)
    {
        var mended = new TConfig();
        var refused = Fields.ToList();
        // One may make sense only once another has its new value.
        while (refused.RemoveAll(field => Adopts(mended, field, field.GetValue(live))) > 0)
        {
        }
        return (mended, refused);
    }

    void ReportMistakes(List<FieldInfo> refused)
    {
        Analytics.LogEvent("plc_invalid_config", [new EventParam("feature", featureId)]);
        foreach (var field in refused)
        {
            var name = field.GetCustomAttribute<JsonAlias>()?.GetReplacementName() ?? field.Name;
            ConsoleLog.Warning($"{featureId}: \"{name}\" makes no sense; the usual one counts.");
        }
    }

    /// <summary>Takes a value over if the settings can still work with it.</summary>
    bool Adopts(TConfig config, FieldInfo field, object? value)
    {
        var usual = field.GetValue(config);
        field.SetValue(config, value);
        if (adapter.Validate(config))
            return true;
        field.SetValue(config, usual);
        return false;
    }

    void ReportDeferredChange(TConfig live, PeriodSnapshotRecord latest)
    {
        if (latest.DeferredLogged || Read(QuasselJson.Serialize(live)) is not { } liveCopy || Read(latest.Json) is not { } snapshotCopy)
            return;
        Copy(AlwaysLiveFields, snapshotCopy, liveCopy);
        if (QuasselJson.Serialize(liveCopy) == latest.Json)
            return;
        _store.MarkDeferredLogged(featureId, latest.PeriodKey);
        Analytics.LogEvent("plc_deferred_change", [new EventParam("feature", featureId), new EventParam("periodKey", latest.PeriodKey)]);
    }

    static void Copy(FieldInfo[] fields, TConfig from, TConfig to)
    {
        foreach (var field in fields)
            field.SetValue(to, field.GetValue(from));
    }

    /// <summary>What another version or a damaged file has left may be of no use.</summary>
    TConfig? ReadSound(string? json) => Read(json) is { } config && adapter.Validate(config) ? config : null;

    static TConfig? Read(string? json) => QuasselJson.DeserializeOrDefault<TConfig>(json);
}
