using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.General;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>Keeps the settings of each feature's last few periods.</summary>
public sealed class PeriodSnapshotStore(PersistentDataManager data)
{
    const string Domain = "PeriodLockedConfig";
    const int KeptPeriods = 4;

    /// <summary>
    /// The period that began last. One that begins later than tomorrow was begun by a clock that ran ahead, and must not hold
    /// the feature for years.
    /// </summary>
    public PeriodSnapshotRecord? GetLatest(string featureId, DateTime now) =>
        Load(featureId).Where(record => record.CapturedAtTicks <= now.AddDays(1).Ticks).MaxBy(static record => record.CapturedAtTicks);

    public PeriodSnapshotRecord? GetByKey(string featureId, string periodKey) => Load(featureId).FindLast(record => record.PeriodKey == periodKey);

    /// <summary>Adds a period, or replaces the latest when it is the same one.</summary>
    public void Push(string featureId, PeriodSnapshotRecord record)
    {
        var records = Load(featureId);
        if (records is [.., var latest] && latest.PeriodKey == record.PeriodKey)
            records[^1] = record;
        else
            records.Add(record);
        if (records.Count > KeptPeriods)
            records.RemoveRange(0, records.Count - KeptPeriods);
        data.Set(featureId, Domain, records);
    }

    public void MarkDeferredLogged(string featureId, string periodKey)
    {
        var records = Load(featureId);
        if (records.FindLast(record => record.PeriodKey == periodKey) is not { } record)
            return;
        record.DeferredLogged = true;
        data.Set(featureId, Domain, records);
    }

    // A damaged list may hold nothing in the place of a period.
    List<PeriodSnapshotRecord> Load(string featureId) =>
        [.. (data.Get<List<PeriodSnapshotRecord?>>(featureId, Domain, null) ?? []).OfType<PeriodSnapshotRecord>()];
}
