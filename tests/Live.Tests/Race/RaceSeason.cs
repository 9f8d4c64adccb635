using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Velk.Profile;
using Velk.Race;
using Velk.Tests.Toolkit;
using Xunit;

namespace Velk.Tests.Live;

/// <summary>
/// A player who sails race after race, while days end, the language changes, the network goes and the program is killed. Whatever
/// happens, the boats must go on where they were.
/// </summary>
sealed class RaceSeason : IDisposable
{
    static readonly Language[] Spoken = [Language.Turkish, Language.English];

    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;
    readonly Random _random;
    readonly Dictionary<(Language, string Day), int> _wins = [];
    readonly int _secondsPerLevel;
    readonly int _coinsAtFirst;
    DateTime _now = new(2026, 3, 1, 20, 0, 0, DateTimeKind.Utc);
    ToolkitRun _run = null!;
    SceneServices _services = null!;

    public RaceSeason(int seed, int secondsPerLevel)
    {
        (_random, _secondsPerLevel) = (new Random(seed), secondsPerLevel);
        Start(Path.Combine(_home, "0"));
        foreach (var language in Spoken)
        {
            Languages.SetLanguage(language);
            _run.Get<ProgressTracker>().SkipToLevel(40);
        }
        _coinsAtFirst = Coins;
    }

    public int Races { get; private set; }

    public int Wins { get; private set; }

    public int Kills { get; private set; }

    /// <summary>What the stages of all days hold beyond what the player has: nothing, if each was paid once.</summary>
    public int CoinsOwed => _wins.Values.Sum(static wins => new[] { (1, 25), (3, 50), (5, 75), (10, 100) }.Sum(stage => wins >= stage.Item1 ? stage.Item2 : 0)) - (Coins - _coinsAtFirst);

    ILanguageService Languages => _run.Get<ILanguageService>();

    RaceController Race => _services.Get<RaceController>();

    RaceProvider Others => _services.Get<RaceProvider>();

    int Coins => _run.Get<FinalInventory>().Get<CoinInventoryItem>() + _run.Get<ImmediateInventory>().Get<CoinInventoryItem>();

    /// <summary>All that tells one race from another, and where its boats are.</summary>
    string Picture => Race.ActiveRace is not { } race ? ""
        : $"{race.RaceId} {race.StartLevel} {string.Join(',', race.PlayerLevelEpochs)} "
        + string.Join(' ', Enumerable.Range(0, Others.BotCount).Select(bot => $"{Others.GetBotNick(bot)}:{Others.GetFinishEpoch(bot)}"));

    public void Sail(int races, bool isQuiet = false)
    {
        for (var end = Races + races; Races < end;)
        {
            if (!Race.HasActiveRace)
                Race.CreateRace();
            PlayLevel();
            if (!isQuiet)
                Disturb();
            // Nobody watches all the time.
            if (isQuiet || _random.Next(3) == 0)
                Look();
        }
    }

    /// <summary>The last day ends, in each language.</summary>
    public void EndDay()
    {
        Pass(TimeSpan.FromDays(1));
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
        _run = new ToolkitRun(Directory.CreateDirectory(folder).FullName, _now);
        _services = new SceneServices(typeof(ProfileServicesInstaller), typeof(RaceProjectInstaller), typeof(RaceGameInstaller));
        WaitForTime();
    }

    void WaitForTime()
    {
        for (var i = 0; i < 1200 && !DateTimeAPI.IsServerBased; i++)
            _run.Host.Frames();
        Assert.True(DateTimeAPI.IsServerBased);
    }

    void Pass(TimeSpan time)
    {
        _now += time;
        _run.Host.Skip(time);
        _run.Host.Frames(2);
    }

    void PlayLevel()
    {
        Pass(TimeSpan.FromSeconds(_secondsPerLevel * (0.6 + 0.8 * _random.NextDouble())));
        _run.Get<ProgressAdvanceService>().AdvanceCurrentLevel();
    }

    /// <summary>Sees how the race stands, takes what is there, and sails on.</summary>
    void Look()
    {
        var result = Race.ResolveRace();
        var isFreshWin = Race.CommitResult(result);
        Assert.Equal(result.State == RaceResultState.PlayerWon, isFreshWin);
        Assert.False(Race.CommitResult(result));
        if (!result.IsDecided)
            return;
        Races++;
        if (isFreshWin)
        {
            Wins++;
            var day = (Languages.Current, _services.Get<RaceAdmin>().PeriodKey);
            _wins[day] = _wins.GetValueOrDefault(day) + 1;
            Assert.Equal(_wins[day], Race.Today.Wins);
        }
        // Some gifts are left, and arrive by themselves when the day is over.
        while (_random.Next(4) > 0 && Race.ClaimableStage is >= 0 and var stage)
            Race.ClaimStage(stage);
        Race.CreateRace();
    }

    void Disturb()
    {
        var before = Picture;
        switch (_random.Next(60))
        {
            case 0 or 1:
                Kill();
                Assert.Equal(before, Picture);
                break;
            case 2 or 3:
                ChangeLanguage();
                break;
            case 4:
                Network.IsReachable = !Network.IsReachable;
                break;
            case 5:
                Pass(TimeSpan.FromHours(_random.Next(1, 30)));
                break;
        }
    }

    void ChangeLanguage()
    {
        Languages.SetLanguage(Spoken[1 - Array.IndexOf(Spoken, Languages.Current)]);
        _run.Host.Frames();
    }

    /// <summary>Goes on with what is on the disk at this moment.</summary>
    void Kill()
    {
        var disk = PowerCut.Copy(_run.Folder, Path.Combine(_home, $"{++Kills}"));
        var old = _run.Folder;
        _run.Dispose();
        Directory.Delete(old, recursive: true);
        Start(disk);
    }
}
