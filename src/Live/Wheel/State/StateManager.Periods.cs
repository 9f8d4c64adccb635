using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;

namespace Velk.FortuneWheel;

// When the wheel comes, and how long it stays.
public sealed partial class StateManager
{
    public DateTime GetNextAvailableTime() => CheckAvailableTime(ResetPeriodKey);

    public DateTime GetFirstAvailableTime() => CheckAvailableTime(FirstOpenPeriodKey);

    static PeriodData Begin(PeriodConfig config)
    {
        var period = new PeriodData { type = config.PeriodUnit, count = config.PeriodValue };
        period.id = period.GetCurrentPeriodId();
        return period;
    }

    static bool CheckPeriodEnd(string key)
    {
        if (Stored<PeriodData?>(key, null) is not { } period)
            return true;
        var current = period.GetCurrentPeriodId();
        var isForwards = period.count >= 0;
        var gone = isForwards ? current - period.id : period.id - current;
        if (gone >= 0)
            return gone >= Math.Abs(period.count);
        // The counter has gone the other way, as coins do when they are spent: from there it counts again. Visits never do.
        if (!isForwards || period.type.SceneName() == null)
            Store(key, new PeriodData { id = current, type = period.type, count = period.count });
        return false;
    }

    static DateTime CheckAvailableTime(string key)
    {
        if (Stored<PeriodData?>(key, null) is not { } period || !period.type.IsTime())
            return DateExtension.Now;
        return DateExtension.UnixEpoch + period.type.ToTime(period.id + period.count);
    }

    /// <summary>Whoever was here before the wheel was has waited long enough.</summary>
    void StartFirstOpenPeriodLegacyAware()
    {
        if (PersistentData.Has(FirstOpenPeriodKey, Domain))
            return;
        var period = Begin(_config.FirstOpenPeriod);
        if (period.type == IntervalUnit.Day)
            period.id = (long)(DateExtension.FromUtc(SessionTracker.FirstOpen) - DateExtension.UnixEpoch).TotalDays;
        Store(FirstOpenPeriodKey, period);
    }

    void StartNewResetPeriod(bool isDuringVisit)
    {
        Store(ResetPeriodKey, Begin(_config.ResetPeriod));
        var free = Begin(_config.FreePeriod);
        // Begun elsewhere or while nobody looked, as at midnight, it lasts through the next visit.
        if (free.type.SceneName() is { } scene && (isDuringVisit || scene != SceneCountTracker.GetLogicalSceneName(Scenes.Active.Name)))
            free.id++;
        Store(FreePeriodKey, free);
        PersistentData.Delete(ShowPeriodKey, Domain);
        _activeTimer = null;
        EnsureTimer();
    }

    void EnsureTimer()
    {
        if (_activeTimer != null)
            return;
        var end = GetNextAvailableTime();
        if (end <= DateExtension.Now)
            end = GetFirstAvailableTime();
        if (end <= DateExtension.Now)
            return;
        this.StopTimer<FortuneWheelCountdownTimer>();
        _activeTimer = new FortuneWheelCountdownTimer();
        _activeTimer.Setup(end, UpdateType.TwoMostSignificant);
        this.StartTimer(_activeTimer);
    }
}
