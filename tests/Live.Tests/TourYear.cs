using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Statistics;
using Velk.MissionCenter;
using Velk.Tests.Toolkit;

namespace Velk.Tests.Live;

/// <summary>
/// A player's weeks in the cities: busy days and missed ones, stamps taken or left, a look into another language, the program closed
/// over the end of a city, and now and then killed.
/// </summary>
sealed class TourYear : IDisposable
{
    static readonly RewardType[] Counted = [RewardType.Coin, RewardType.Hint, RewardType.Magnet, RewardType.Fireworks];
    static readonly MissionCenterConfig Config = new();

    readonly Random _random;
    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;
    readonly HashSet<(string City, int Stage)> _due = [];
    readonly Dictionary<RewardType, int> _atFirst;
    DateTime _now = new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc);
    ToolkitRun _run = null!;
    SceneServices _services = null!;
    int _folders;

    public TourYear(int seed)
    {
        _random = new Random(seed);
        Start(Directory.CreateDirectory(Path.Combine(_home, "0")).FullName);
        Languages.SetLanguage(Language.English);
        _run.Get<ProgressTracker>().SkipToLevel(40);
        _atFirst = Counted.ToDictionary(type => type, Held);
        Settle();
    }

    public int Claimed { get; private set; }

    /// <summary>Stages that were reached and not taken when their city closed.</summary>
    public int Expired { get; private set; }

    public int Kills { get; private set; }

    public int LanguageChanges { get; private set; }

    /// <summary>What the player should have beyond what is there.</summary>
    public IReadOnlyDictionary<RewardType, int> Owed
    {
        get
        {
            var rewards = _due.SelectMany(static due => RewardStringParser.Parse(Config.Stages[due.Stage].Rewards))
                .ToLookup(static reward => reward.Type, static reward => reward.Count);
            return Counted.ToDictionary(static type => type, type => rewards[type].Sum() - (Held(type) - _atFirst[type]));
        }
    }

    ILanguageService Languages => _run.Get<ILanguageService>();

    MissionCenterController Tour => _services.Get<MissionCenterController>();

    public void Live(int days)
    {
        for (var end = _now.AddDays(days); _now < end;)
        {
            var pace = _random.Next(1, 6);
            foreach (var stat in new[] { "level", "hint", "daily_sun", "word", "butterfly", "coin+" })
                _services.Get<StatsService>().Record(stat, 1 + _random.Next(stat is "word" or "coin+" ? 120 * pace : 6 * pace));
            if (_random.Next(3) == 0)
                TakeStamps();
            if (_random.Next(10) == 0)
                ChangeLanguage();
            if (_random.Next(15) == 0)
                Kill();
            if (_random.Next(12) == 0)
                StayAway(TimeSpan.FromDays(_random.Next(1, 12)));
            else
                Pass(TimeSpan.FromHours(_random.Next(2, 20)));
        }
        // In the language in which all of it was earned.
        if (Languages.Current != Language.English)
            ChangeLanguage();
    }

    public void Dispose()
    {
        _run.Dispose();
        Directory.Delete(_home, recursive: true);
    }

    void Start(string folder)
    {
        _run = new ToolkitRun(folder, _now);
        _services = new SceneServices(typeof(MissionCenterProjectInstaller));
        _run.Host.Frames();
    }

    void TakeStamps()
    {
        while (Tour.Snapshot().Cells.FirstOrDefault(static cell => cell.Claimable) is { Claimable: true } cell)
        {
            var city = Tour.Snapshot().EventKey;
            var result = Tour.ClaimCell(cell.Stage, cell.Slot);
            if (!result.StageCompleted)
                continue;
            Claimed++;
            _due.Add((city, cell.Stage));
            // Now and then the program ends before they have arrived on the counters.
            foreach (var reward in result.Bundle.Where(_ => _random.Next(4) > 0))
                _run.Get<RewardsController>().Deliver(reward, reward.Count);
        }
    }

    void Pass(TimeSpan time)
    {
        var before = Tour.Snapshot();
        _now += time;
        if (before.EventKey != "" && _now >= new MissionCenterScheduler(Config).ParseEventStartFromKey(before.EventKey).AddDays(Config.DurationDays))
        {
            for (var stage = 0; stage < MissionCenterConfig.STAGES && before.CellsOf(stage).All(static cell => cell.RawProgress >= cell.Target); stage++)
                Expired += _due.Add((before.EventKey, stage)) ? 1 : 0;
        }
        _run.Host.Skip(time);
        _run.Host.Frames(2);
        Settle();
    }

    // These hours took no real time, in which everything would have reached the disk.
    static void Settle()
    {
        Preferences.Save();
        PersistentData.SaveAll();
        SpinWait.SpinUntil(static () => !PersistentData.IsSaving, TimeSpan.FromSeconds(20));
    }

    void ChangeLanguage()
    {
        LanguageChanges++;
        Languages.SetLanguage(Languages.Current == Language.English ? Language.Turkish : Language.English);
        _run.Host.Frames();
    }

    void Kill()
    {
        Kills++;
        GoOnWith(PowerCut.Copy(_run.Folder, NextFolder()));
    }

    void StayAway(TimeSpan time)
    {
        Settle();
        var disk = PowerCut.Copy(_run.Folder, NextFolder());
        _now += time;
        GoOnWith(disk);
    }

    string NextFolder() => Path.Combine(_home, $"{++_folders}");

    void GoOnWith(string disk)
    {
        _run.Dispose();
        Start(disk);
    }

    int Held(RewardType type)
    {
        var item = RewardInventoryTypes.For(type)!;
        return _run.Get<FinalInventory>().Get(item) + _run.Get<ImmediateInventory>().Get(item);
    }
}
