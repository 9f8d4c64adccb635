/*
 * Gives testers values to read and actions to run, all under one path. What concerns the tour is
 * worked out from a new snapshot at each read, while the state, the key and the count of stored
 * events come straight from the scheduler and the data. The actions build on each other: filling
 * records the missing statistics, completing a stage fills it and then claims its cells, and
 * completing the city repeats that.
 */
using System.Globalization;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;
using Tervin.Trellan.Texts;

namespace Velk.MissionCenter;

/// <summary>Lets testers fulfil missions, or see a city close.</summary>
public sealed class MissionCenterAdmin
{
    const string ROOT = "MissionCenter/";

    [Resolve] readonly MissionCenterController _tour = null!;
    [Resolve] readonly MissionCenterScheduler _scheduler = null!;
    [Resolve] readonly MissionCenterDataManager _data = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    [AdminValue(ROOT + "State")]
    public string State => _scheduler.GetState(DateExtension.Now).ToString();

    /// <summary>
    /// A snapshot's key is empty while no city runs; this one is whatever the scheduler gives for
    /// the present moment.
    /// </summary>
    [AdminValue(ROOT + "Event Key")]
    public string EventKey => _scheduler.GetEventKey(DateExtension.Now);

    [AdminValue(ROOT + "Time Remaining")]
    public string TimeRemaining => TimerText.FormatExact(_tour.Snapshot().TimeRemainingExact);

    [AdminValue(ROOT + "City Index")]
    public int CityIndex => _tour.Snapshot().CityIndex;

    [AdminValue(ROOT + "Loop Index")]
    public int LoopIndex => _tour.Snapshot().LoopIndex;

    [AdminValue(ROOT + "Active Stage")]
    public int ActiveStage => _tour.Snapshot().ActiveStageIndex;

    [AdminValue(ROOT + "Stamps")]
    public string Stamps => _tour.Snapshot() is var tour ? $"{tour.StampCurrent}/{tour.StampThreshold}" : "";

    /// <summary>
    /// Five bits for each stage, the first stage lowest: 0x1F is the whole first stage, 0x3FF the
    /// first two.
    /// </summary>
    [AdminValue(ROOT + "Claimed Mask")]
    public string ClaimedMask => "0x" + _tour.Snapshot().ClaimedMask.ToString("X", CultureInfo.InvariantCulture);

    /// <summary>
    /// One bit for each stage: 0x3 when the first two are paid.
    /// </summary>
    [AdminValue(ROOT + "Rewarded Mask")]
    public string RewardedMask => "0x" + _tour.Snapshot().RewardedMask.ToString("X", CultureInfo.InvariantCulture);

    [AdminValue(ROOT + "All Completed")]
    public bool AllCompleted => _tour.Snapshot().AllCompleted;

    [AdminValue(ROOT + "Active Progress")]
    public string ActiveProgress => _tour.Snapshot() is { AllCompleted: false } tour
        ? string.Join(", ", tour.CellsOf(tour.ActiveStageIndex).Select(static cell => $"{cell.StatKey}:{cell.RawProgress}/{cell.Target}"))
        : "—";

    [AdminValue(ROOT + "Stored Events")]
    public int StoredEvents => _data.All.Count;

    [AdminMethod(ROOT + "Fill Active Stage Tasks")]
    public void FillActiveStageTasks()
    {
        var tour = _tour.Snapshot();
        // Only the gap is recorded: a mission at 2 of 5 gets 3 more.
        foreach (var cell in tour.CellsOf(tour.ActiveStageIndex).Where(static cell => cell.RawProgress < cell.Target))
            _stats.Record(cell.StatKey, cell.Target - cell.RawProgress);
        _tour.RequestRefresh();
    }

    [AdminMethod(ROOT + "Complete Current Stage")]
    public void CompleteCurrentStage()
    {
        FillActiveStageTasks();
        // Read once before the claims, since the last claim moves the active stage on. It is -1
        // when all stages are done, and then the loop does not run.
        var stage = ActiveStage;
        for (var slot = 0; stage >= 0 && slot < MissionCenterConfig.STAGES; slot++)
        {
            foreach (var reward in _tour.ClaimCell(stage, slot).Bundle)
                _rewards.Deliver(reward, reward.Count);
        }
    }

    [AdminMethod(ROOT + "Complete City")]
    public void CompleteCity()
    {
        // The count bounds the loop even if a stage stays incomplete.
        for (var i = 0; i < MissionCenterConfig.STAGES && !AllCompleted; i++)
            CompleteCurrentStage();
    }

    [AdminMethod(ROOT + "Re-Baseline Snapshot")]
    public void ReBaselineSnapshot() => _tour.AdminReBaseline();

    /// <summary>
    /// Settling goes by counted progress, not by claims, and pays up to the first gap: with stages
    /// 0, 1 and 3 done, only 0 and 1 are paid.
    /// </summary>
    [AdminMethod(ROOT + "Force Expire Window")]
    public void ForceExpireWindow() => _tour.AdminForceTransition();
}
