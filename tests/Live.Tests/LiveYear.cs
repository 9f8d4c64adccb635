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
using Velk.Tests.Toolkit;
using Velk.WeeklyEvent;
using Velk.WordTrail;

namespace Velk.Tests.Live;

/// <summary>
/// A player's weeks with both events: some days are busy and some are missed, gifts are taken or left, the language changes, and now
/// and then the program is killed.
/// </summary>
sealed class LiveYear : IDisposable
{
    static readonly RewardType[] Counted = [RewardType.Coin, RewardType.Hint, RewardType.Magnet, RewardType.Fireworks];

    readonly Random _random;
    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;

    /// <summary>What was collected in each event of each language; the program itself forgets old ones.</summary>
    readonly Dictionary<(string Event, Language Language, string Key), int> _collected = [];

    readonly Dictionary<RewardType, int> _atFirst;
    DateTime _now = new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc);
    ToolkitRun _run = null!;
    SceneServices _services = null!;

    public LiveYear(int seed)
    {
        _random = new Random(seed);
        Start(Directory.CreateDirectory(Path.Combine(_home, "0")).FullName);
        foreach (var language in new[] { Language.Turkish, Language.English })
        {
            Languages.SetLanguage(language);
            _run.Get<ProgressTracker>().SkipToLevel(40);
        }
        _atFirst = Counted.ToDictionary(type => type, Held);
    }

    public int Kills { get; private set; }

    public int LanguageChanges { get; private set; }

    public int TakenByHand { get; private set; }

    public int StagesReached => Reached().Count();

    /// <summary>What the reached stages hold beyond what the player has: nothing, if each was paid once.</summary>
    public IReadOnlyDictionary<RewardType, int> Owed
    {
        get
        {
            var rewards = Reached().SelectMany(RewardStringParser.Parse).ToLookup(static reward => reward.Type, static reward => reward.Count);
            return Counted.ToDictionary(static type => type, type => rewards[type].Sum() - (Held(type) - _atFirst[type]));
        }
    }

    ILanguageService Languages => _run.Get<ILanguageService>();

    WeeklyEventController Weekly => _services.Get<WeeklyEventController>();

    WordTrailController Trail => _services.Get<WordTrailController>();

    public void Live(int days)
    {
        for (var end = _now.AddDays(days); _now < end;)
        {
            // Sometimes the player stays away for weeks.
            Pass(_random.Next(40) == 0 ? TimeSpan.FromDays(_random.Next(7, 30)) : TimeSpan.FromHours(_random.Next(2, 20)));
            if (_random.Next(12) == 0)
                ChangeLanguage();
            PlayLevels();
            if (_random.Next(3) == 0)
                TakeGifts();
            if (_random.Next(15) == 0)
                Kill();
        }
    }

    /// <summary>Whatever still runs comes to its end, in each language.</summary>
    public void LetAllEnd()
    {
        Pass(TimeSpan.FromDays(15));
        ChangeLanguage();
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
        _services = new SceneServices(typeof(WeeklyEventProjectInstaller), typeof(WordTrailProjectInstaller));
        _run.Host.Frames();
    }

    void Pass(TimeSpan time)
    {
        _now += time;
        _run.Host.Skip(time);
        _run.Host.Frames(2);
        // These hours took no real time, in which everything would have reached the disk.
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

    void PlayLevels()
    {
        if (Weekly.State == WeeklyEventState.Active)
            _services.Get<WeeklyEventDataManager>().AddCollectedItems(Weekly.EventKey, _random.Next(90));
        Trail.AddProgress(_random.Next(120));
        Remember();
    }

    void TakeGifts()
    {
        var rewards = new List<RewardItemData>();
        while (Weekly.NextClaimableStage is >= 0 and var stage)
            rewards.AddRange(Weekly.Claim(Weekly.EventKey, stage, "stage_"));
        rewards.AddRange(Trail.ClaimAllRewards().SelectMany(static claim => claim.Rewards));
        TakenByHand += rewards.Count;
        // Now and then the program ends before they have arrived on the counters.
        if (_random.Next(4) > 0)
            rewards.ForEach(reward => _run.Get<RewardsController>().Deliver(reward, reward.Count));
    }

    /// <summary>Goes on with what is on the disk at this moment, without a farewell.</summary>
    void Kill()
    {
        var disk = PowerCut.Copy(_run.Folder, Path.Combine(_home, $"{++Kills}"));
        // A record that was begun in the last moment is lost with what it held.
        var latest = _collected.Keys.Where(record => record.Language == Languages.Current).GroupBy(static record => record.Event).Select(static records => records.MaxBy(static record => record.Key));
        foreach (var record in latest.ToArray())
            _collected.Remove(record);
        _run.Dispose();
        Start(disk);
        Remember();
    }

    /// <summary>The last moments before a kill may be lost; what is paid must agree with what came back.</summary>
    void Remember()
    {
        foreach (var (key, record) in _services.Get<WeeklyEventDataManager>().All)
            _collected[("weekly", Languages.Current, key)] = record.CollectedItems;
        foreach (var (key, record) in _services.Get<WordTrailDataManager>().All)
            _collected[("trail", Languages.Current, key)] = record.CollectedProgress;
    }

    IEnumerable<string> Reached()
    {
        var (weekly, trail) = (new WeeklyEventConfig(), new WordTrailConfig());
        foreach (var ((name, _, _), count) in _collected)
        {
            var stages = name == "weekly"
                ? weekly.Stages.Where(stage => stage.RequiredItems <= count).Select(static stage => stage.Rewards)
                : Enumerable.Range(0, trail.Stages.Length).Where(stage => trail.GetCumulativeRequired(stage) <= count).Select(trail.RewardsOf);
            foreach (var rewards in stages)
                yield return rewards;
        }
    }

    int Held(RewardType type)
    {
        var item = RewardInventoryTypes.For(type)!;
        return _run.Get<FinalInventory>().Get(item) + _run.Get<ImmediateInventory>().Get(item);
    }
}
