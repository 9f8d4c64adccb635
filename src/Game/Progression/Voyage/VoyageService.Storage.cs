/*
 * Keeps the voyage's state in one storage domain. Load fills _state and _otherMonths and returns
 * the point total of the last save; Initialize settles with the smaller of that and the present
 * Amount, and only then evaluates the full amount. Save writes the state and the current Amount
 * inside one SaveTogether, so that the two match at the next start. Load has to run first, since a
 * Save before it would write an empty state over the stored one.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;

namespace Velk.Progression.Voyage;

// What is kept from one run to the next.
partial class VoyageService
{
    const string Domain = "Voyage";
    const string MonthKey = "MonthKey";
    const string MonthStartKey = "MonthStartAmount";
    const string StatusKey = "Status";
    const string NextDropKey = "NextDropMonth";
    const string LastMonthStatusKey = "LastMonthStatus";
    const string RecoverTierKey = "RecoverTier";
    const string RecoverDeficitKey = "RecoverDeficit";
    const string RecoverExpiryKey = "RecoverExpiry";
    const string EnteredKey = "EnteredAt";
    const string SeenKey = "SeenAt";
    const string OtherMonthsKey = "OtherMonths";

    /// <summary>All points that have been counted.</summary>
    const string CountedKey = "Counted";

    /// <summary>Older versions kept the month's points instead of where they began.</summary>
    const string LegacyMonthlyKey = "MonthlyAmount";

    static VoyageState NewState(DateTime now) => new() { MonthKey = VoyageLogic.MonthKeyOf(now), EnteredAt = now.Ticks, SeenAt = now.Ticks };

    /// <summary>Reads the state, and says how many points had been counted then.</summary>
    long Load()
    {
        // Supplies the month and both times for a store that holds none yet.
        _state = NewState(DateExtension.Now);
        _state.MonthKey = _data.Get(MonthKey, Domain, _state.MonthKey);
        _state.MonthStartAmount = LoadMonthStart();
        // A stored number outside the enum is pulled to its nearest end: 7 becomes Diamond, -1
        // Bronze.
        _state.Status = (VoyageStatus)Math.Clamp(_data.Get(StatusKey, Domain, 0), 0, (int)VoyageStatus.Diamond);
        _state.NextDropMonth = _data.Get(NextDropKey, Domain, 0);
        // Falls back to the status read just above, so the order of these lines matters.
        _state.LastMonthStatus = (VoyageStatus)_data.Get(LastMonthStatusKey, Domain, (int)_state.Status);
        _state.RecoverTier = (VoyageStatus)_data.Get(RecoverTierKey, Domain, 0);
        _state.RecoverDeficit = _data.Get(RecoverDeficitKey, Domain, 0L);
        _state.RecoverExpiry = _data.Get(RecoverExpiryKey, Domain, 0L);
        _state.EnteredAt = _data.Get(EnteredKey, Domain, _state.EnteredAt);
        _state.SeenAt = _data.Get(SeenKey, Domain, _state.SeenAt);
        // A missing list becomes an empty one, and OfType drops null entries.
        _otherMonths = [.. (_data.Get<List<VoyageState?>>(OtherMonthsKey, Domain, null) ?? []).OfType<VoyageState>()];
        // With no stored count the present amount is returned, so nothing passes for having
        // arrived in between.
        return _data.Get(CountedKey, Domain, (long)Amount);
    }

    long LoadMonthStart()
    {
        if (_data.Has(MonthStartKey, Domain))
            return _data.Get(MonthStartKey, Domain, 0L);
        // With 900 points in all and 250 kept for the month, the month began at 650. With no old
        // value it begins at the present amount, and it never goes below zero.
        var start = Math.Max(0, Amount - _data.Get(LegacyMonthlyKey, Domain, 0L));
        _data.Set(MonthStartKey, Domain, start);
        _data.Delete(LegacyMonthlyKey, Domain);
        return start;
    }

    /// <summary>Writes the state together with the points that it speaks of.</summary>
    void Save() => PersistentData.SaveTogether(() =>
    {
        var now = DateExtension.Now;
        // Only a clock that shows the state's own month moves SeenAt; if it shows 202502 while the
        // state is at 202503, the last time seen in March stays.
        if (VoyageLogic.MonthKeyOf(now) == _state.MonthKey)
            _state.SeenAt = now.Ticks;
        _data.Set(MonthKey, Domain, _state.MonthKey);
        _data.Set(MonthStartKey, Domain, _state.MonthStartAmount);
        _data.Set(StatusKey, Domain, (int)_state.Status);
        _data.Set(NextDropKey, Domain, _state.NextDropMonth);
        _data.Set(LastMonthStatusKey, Domain, (int)_state.LastMonthStatus);
        _data.Set(RecoverTierKey, Domain, (int)_state.RecoverTier);
        _data.Set(RecoverDeficitKey, Domain, _state.RecoverDeficit);
        _data.Set(RecoverExpiryKey, Domain, _state.RecoverExpiry);
        _data.Set(EnteredKey, Domain, _state.EnteredAt);
        _data.Set(SeenKey, Domain, _state.SeenAt);
        _data.Set(OtherMonthsKey, Domain, _otherMonths);
        _data.Set(CountedKey, Domain, (long)Amount);
    });
}
