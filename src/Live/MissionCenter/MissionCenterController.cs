using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;

namespace Velk.MissionCenter;

/// <summary>Keeps the rules of the tour: counts what the player does since they came into a city, and gives what its stages hold.</summary>
public sealed class MissionCenterController : CalendarController<MissionCenterUpdateTimer>
{
    const string SNAPSHOT_ID = "mission_center";
    const int Stages = MissionCenterConfig.STAGES;

    [Resolve] readonly MissionCenterConfig _config = null!;
    [Resolve] readonly MissionCenterScheduler _scheduler = null!;
    [Resolve] readonly MissionCenterDataManager _data = null!;
    [Resolve] readonly PeriodLockedConfigService<MissionCenterConfig> _periodLock = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    HashSet<string> _statKeys = [];

    /// <summary>The open city, as far as this run has seen; empty between two. It stays until the city is settled.</summary>
    string _city = "";
    bool _isPaying;

    /// <summary>Whether the player has come far enough to take part.</summary>
    public bool IsEnabled => _progress.CurrentLevel >= _config.MinLevel;

    /// <summary>Whether a first mission is done, so that there is something to see.</summary>
    public bool FirstStageObjectiveReached => Snapshot() is { ShouldShowButton: true } tour && tour.CellsOf(0).Any(static cell => cell.RawProgress >= cell.Target);

    protected override DateTime NextTransition => _scheduler.GetNextTransition(Now);

    string KeyOfNow => _scheduler.GetState(Now) == MissionCenterState.Active ? _scheduler.GetEventKey(Now) : "";

    /// <summary>A city is open, and everything about it is up to date.</summary>
    bool IsRunning => _city != "" && _city == KeyOfNow;

    public override void Initialize()
    {
        _stats.StatRecorded += OnStatRecorded;
        base.Initialize();
    }

    public override void Dismiss()
    {
        base.Dismiss();
        _stats.StatRecorded -= OnStatRecorded;
    }

    public MissionCenterSnapshot Snapshot()
    {
        var (now, isRunning) = (Now, IsRunning);
        // What counts is what happens from the first moment at which the player has the level. Who only looks into another language,
        // where they have not come so far, keeps what they have done.
        if (isRunning && IsEnabled && (_data.BaselineKey != _city || !_stats.HasSnapshot(SNAPSHOT_ID)))
            TakeBaseline();
        var record = isRunning ? _data.GetOrCreate(_city) : new();
        var active = FindActiveStage(record);
        var cells = new MissionCenterCellState[Stages * Stages];
        for (var i = 0; i < cells.Length; i++)
        {
            var (stage, slot) = (i / Stages, i % Stages);
            var mission = _config.Stages[stage].Cells[slot];
            var progress = isRunning ? CountProgress(_city, mission) : 0;
            var isClaimed = (record.ClaimedMask & MissionCenterData.BitOf(stage, slot)) != 0;
            cells[i] = new()
            {
                Stage = stage,
                Slot = slot,
                StatKey = mission.StatKey,
                RawProgress = progress,
                Target = mission.Target,
                Payout = mission.Payout,
                Claimed = isClaimed,
                Claimable = isRunning && stage == active && !isClaimed && progress >= mission.Target,
                Locked = active >= 0 && stage > active,
            };
        }
        return new()
        {
            ShouldShowButton = isRunning && IsEnabled,
            CityIndex = _scheduler.GetCityIndex(now),
            LoopIndex = _scheduler.GetLoopIndex(now),
            ActiveStageIndex = active,
            ClaimedMask = record.ClaimedMask,
            RewardedMask = record.RewardedMask,
            TimeRemainingExact = _scheduler.GetTimeRemaining(now),
            EventKey = isRunning ? _city : "",
            Cells = cells,
        };
    }

    /// <summary>Takes the stamps of a mission; with the last one of a stage its reward is the player's, too.</summary>
    public ClaimResult ClaimCell(int stage, int slot)
    {
        if (!IsRunning || Snapshot().Cells[stage * Stages + slot] is not { Claimable: true } cell)
            return ClaimResult.None;
        ReportEarned(_config, _city, stage, slot);
        Report("mc_task_claimed", _city, stage, cell.StatKey);

        var record = _data.GetOrCreate(_city);
        var isLast = IsStageDone(record.ClaimedMask | MissionCenterData.BitOf(stage, slot), stage);
        var bundle = isLast ? _rewards.CreateRewards(_config.Stages[stage].Rewards) : [];
        if (!isLast)
            _data.ClaimCell(_city, stage, slot);
        // The last stamps, the reward and its mark are one write: whatever happens, all of it is there, or all can be claimed again.
        else if (_rewards.GrantOnce(MissionCenterPeriodAdapter.FEATURE_ID, _data.GrantIdOf(_city, stage), bundle, $"stage_{stage}", () => _data.MarkRewarded(_city, stage)))
            Report("mc_stage_earned", _city, stage, source: "claim");
        else
            bundle = [];
        RequestRefresh();
        return new() { Claimed = true, Payout = cell.Payout, Stage = stage, StageCompleted = isLast, Bundle = bundle };
    }

    /// <summary>For testers: all missions begin anew.</summary>
    public void AdminReBaseline()
    {
        if (_city != "")
            TakeBaseline();
        RequestRefresh();
    }

    /// <summary>For testers: the city is settled as if it had closed.</summary>
    public void AdminForceTransition()
    {
        if (_city != "")
            Settle(_city);
        RequestRefresh();
    }

    protected override void BeginPhase()
    {
        // By its own missions and its own count, before those of the next one are there.
        if (_city != "" && _city != KeyOfNow)
            Settle(_city);
        _periodLock.Advance(_config, Now);
        SpareMissions.FillIn(_config.Stages);
        _statKeys = [.. _config.Stages.SelectMany(static stage => stage.Cells).Select(static cell => cell.StatKey)];
        _city = KeyOfNow;
        if (_city != "")
            Recover(_city);
    }

    protected override void Tell()
    {
        var tour = Snapshot();
        foreach (var cell in tour.Cells.Where(static cell => cell.RawProgress >= cell.Target))
            ReportEarned(_config, _city, cell.Stage, cell.Slot);
        this.SendEvent(new MissionCenterStateRefreshEvent(tour));
    }

    void TakeBaseline() => PersistentData.SaveTogether(() =>
    {
        _stats.Snapshot(SNAPSHOT_ID, [.. _statKeys]);
        _data.BaselineKey = _city;
    });

    int CountProgress(string city, MissionCenterCellConfig mission) => _data.BaselineKey == city ? _stats.GetSince(SNAPSHOT_ID, mission.StatKey) : 0;

    /// <summary>The city has closed: what was reached and not taken arrives unseen, up to the first stage that was not done.</summary>
    void Settle(string city)
    {
        var config = _periodLock.GetForPeriod(city) ?? _config;
        SpareMissions.FillIn(config.Stages);
        var done = config.Stages.Select(stage => stage.Cells.Select(cell => CountProgress(city, cell) >= cell.Target).ToArray()).ToArray();
        var highest = -1;
        for (var stage = 0; stage < Stages; stage++)
        {
            for (var slot = 0; slot < Stages; slot++)
            {
                if (done[stage][slot])
                    ReportEarned(config, city, stage, slot);
            }
            if (highest != stage - 1 || !done[stage].All(static isDone => isDone))
                continue;
            highest = stage;
            PayUnseen(config, city, stage, source: "expire");
        }
        var start = _scheduler.ParseEventStartFromKey(city);
        Analytics.LogEvent("mc_window_ended",
        [
            new("city", CityOf(start)), new("cityIndex", _scheduler.GetCityIndex(start)), new("loopIndex", _scheduler.GetLoopIndex(start)),
            new("stage", highest), new("completed", highest == Stages - 1),
        ]);
    }

    /// <summary>A stage whose missions were all taken, but whose reward never came.</summary>
    void Recover(string city)
    {
        for (var stage = 0; stage < Stages; stage++)
        {
            if (IsStageDone(_data.GetOrCreate(city).ClaimedMask, stage))
                PayUnseen(_config, city, stage, source: "recover");
        }
    }

    void PayUnseen(MissionCenterConfig config, string city, int stage, string source)
    {
        if ((_data.GetOrCreate(city).RewardedMask & 1 << stage) != 0)
            return;
        // Its coins are counted, but everybody hears of them only when all is paid.
        _isPaying = true;
        _rewards.GrantOnceUnseen(
            MissionCenterPeriodAdapter.FEATURE_ID, _data.GrantIdOf(city, stage), _rewards.CreateRewards(config.Stages[stage].Rewards), $"stage_{stage}",
            () => _data.MarkRewarded(city, stage));
        _isPaying = false;
        Report("mc_stage_earned", city, stage, source);
    }

    // In the middle of a level, and within the write that ends it: nothing is given here. When the city has closed meanwhile, the timer tells.
    void OnStatRecorded(string stat)
    {
        if (!_isPaying && IsRunning && _statKeys.Contains(stat))
            Tell();
    }

    void ReportEarned(MissionCenterConfig config, string city, int stage, int slot)
    {
        if ((_data.GetOrCreate(city).EarnedMask & MissionCenterData.BitOf(stage, slot)) != 0)
            return;
        _data.MarkEarned(city, stage, slot);
        Report("mc_task_earned", city, stage, config.Stages[stage].Cells[slot].StatKey);
    }

    void Report(string name, string city, int stage, string? statKey = null, string? source = null)
    {
        var start = _scheduler.ParseEventStartFromKey(city);
        List<EventParam> facts = [new("city", CityOf(start)), new("stage", stage)];
        if (statKey != null)
            facts.Add(new("statKey", statKey));
        facts.Add(new("loopIndex", _scheduler.GetLoopIndex(start)));
        if (source != null)
            facts.Add(new("source", source));
        Analytics.LogEvent(name, [.. facts]);
    }

    string CityOf(DateTime time) => MissionCenterContentConfig.Cities[_scheduler.GetCityIndex(time)].ResourceFolder;

    static int FindActiveStage(MissionCenterData record)
    {
        for (var stage = 0; stage < Stages; stage++)
        {
            if (!IsStageDone(record.ClaimedMask, stage))
                return stage;
        }
        return -1;
    }

    static bool IsStageDone(int claimedMask, int stage)
    {
        var whole = (1 << Stages) - 1;
        return (claimedMask >> stage * Stages & whole) == whole;
    }
}
