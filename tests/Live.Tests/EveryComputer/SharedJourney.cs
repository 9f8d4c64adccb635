using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Live;

/// <summary>
/// A player with several computers and a file service between them. Each computer has the whole program, its own data and its own view
/// of the shared folder, into which the others' files come when the service brings them: at once, late, half or never. The folder itself may
/// sleep or be missing while a game starts, and a game may have been left open while the journey went on elsewhere.
/// </summary>
sealed class SharedJourney : IDisposable
{
    /// <summary>What was done, as the game itself remembers it: it must always explain the coins.</summary>
    const string Diary = "diary";
    const string DiaryDomain = "UserStatsSnapshots";

    readonly Random _random;
    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;
    readonly string[] _computers;
    readonly HashSet<string> _copies = [];
    readonly bool _isCareful;
    DateTime _now = new(2026, 1, 1, 9, 0, 0, DateTimeKind.Utc);
    HeadlessProgram? _program;
    int _deeds;

    /// <param name="seed">Another life.</param>
    /// <param name="computers">How many the player has.</param>
    /// <param name="isCareful">Whether the player uses one after the other, and everything has arrived when they come to it.</param>
    public SharedJourney(int seed, int computers, bool isCareful)
    {
        _random = new Random(seed);
        _isCareful = isCareful;
        _computers = [.. Enumerable.Range(0, computers).Select(i => Path.Combine(_home, $"{i}"))];
        foreach (var computer in _computers)
            Directory.CreateDirectory(FolderOf(computer));
    }

    /// <summary>The coins as they would be on one computer.</summary>
    public int Coins { get; private set; } = -1;

    /// <summary>The highest level that was reached anywhere.</summary>
    public int Level { get; private set; } = 1;

    public int Starts { get; private set; }

    public int Kills { get; private set; }

    /// <summary>How often a computer found that another had saved meanwhile.</summary>
    public int Refusals { get; private set; }

    /// <summary>How often the game said that the journey had gone on elsewhere, and followed it.</summary>
    public int Follows { get; private set; }

    public void Live(int days)
    {
        for (var end = _now.AddDays(days); _now < end;)
        {
            Pass(_random.Next(3, 120));
            Play(_computers[_random.Next(_computers.Length)]);
        }
    }

    /// <summary>Lets everything arrive and opens each computer until nothing changes any more.</summary>
    public void ComeToRest()
    {
        for (var i = 0; i < 2 * _computers.Length; i++)
        {
            Pass(5);
            Deliver(_computers[i % _computers.Length], isWhole: true);
            Open(_computers[i % _computers.Length]);
            Close();
        }
    }

    /// <summary>Coins, level and everything that was given or counted, for each computer.</summary>
    public List<(int Coins, int Level, string Given)> States() => [.. _computers.Select(computer =>
    {
        Open(computer);
        Check();
        var rest = Preferences.Keys.Where(static key => key.StartsWith("FinalInventory.") || key.StartsWith("Granted.")).Select(static key => $"{key}={Preferences.GetText(key)}")
            .Concat(PersistentData.GetEntries().Where(static entry => entry.StartsWith("UserStats")).Select(static entry =>
                $"{entry}={(EntryKey.TryGetDomainAndKey(entry, out var key, out var domain) ? PersistentData.Get(key, "", domain) : "")}"));
        var state = (Get<FinalInventory>().Get<CoinInventoryItem>(), Get<ProgressTracker>().CurrentLevel, string.Join('\n', rest.Order()));
        Close();
        return state;
    })];

    public void Dispose()
    {
        _program?.Dispose();
        Directory.Delete(_home, recursive: true);
    }

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    static string FolderOf(string computer) => Path.Combine(computer, "shared");

    static string AwayOf(string computer) => Path.Combine(computer, "away");

    static bool IsReady() => Scenes.Active.Name is "Menu" or "Game";

    void Pass(double hours) => _now = _now.AddHours(hours);

    void Play(string computer)
    {
        var way = (Way)_random.Next(4);
        // What the service does not bring in time comes while the game is open, or another day.
        if (way != Way.LeftOpen && (_isCareful || _random.Next(2) > 0))
            Deliver(computer, isWhole: _isCareful || _random.Next(6) > 0);
        Begin(computer, way);
        if (_isCareful)
            Assert.Equal(Coins, Get<FinalInventory>().Get<CoinInventoryItem>());
        for (var i = _random.Next(6); i > 0; i--)
        {
            Act();
            if (!_isCareful && _random.Next(5) == 0)
                Deliver(computer, isWhole: _random.Next(3) > 0);
        }
        Check();
        if (_random.Next(10) > 0)
        {
            Close();
        }
        else
        {
            // Whoever is careful has a look at the purse before the lid is shut.
            if (_isCareful)
                SendAll();
            Kill();
        }
        BringBack(computer);
    }

    static void BringBack(string computer)
    {
        if (Directory.Exists(AwayOf(computer)))
            Directory.Move(AwayOf(computer), FolderOf(computer));
    }

    void Begin(string computer, Way way)
    {
        if (way == Way.Missing)
            Directory.Move(FolderOf(computer), AwayOf(computer));
        using (var isAwake = new ManualResetEventSlim(way != Way.Asleep))
        {
            Open(computer, isAwake);
            isAwake.Set();
            Settle();
        }
        if (_isCareful || _random.Next(3) > 0)
            BringBack(computer);
        if (way == Way.LeftOpen)
            Deliver(computer, isWhole: true);
        // Without the others' files it counts on which computer more was done: bare touches would count for more than a few levels there.
        if (_random.Next(4) == 0 && way != Way.Missing && UserDataSynchronizer.LastSaveDate > DateTime.UnixEpoch)
        {
            // Gone again before the game could say anything, though not before anything was done.
            _program!.Host.Skip(TimeSpan.FromMinutes(5));
            for (var i = _random.Next(50); i > 0; i--)
            {
                Touch();
                // No finger is as quick as this loop: the folder has answered the first touch before the next one.
                WaitForFolder();
            }
            Close();
            Open(computer);
            return;
        }
        if (way != Way.Asleep)
            Rest();
        if (FollowButton.Find() is not { } follow)
            return;
        Follows++;
        _program!.Host.Run(1);
        if (_random.Next(3) == 0)
        {
            WaitForDisk();
            Kill();
        }
        else
        {
            if (_random.Next(2) == 0)
                _program.Host.Tap(follow);
            Close();
        }
        Open(computer);
    }

    /// <summary>The player comes back after a while and touches something.</summary>
    void Rest()
    {
        _program!.Host.Skip(TimeSpan.FromMinutes(5));
        Touch();
        Settle();
    }

    /// <summary>Some seconds are enough for whatever was done to be on its way.</summary>
    void SendAll()
    {
        _program!.Host.Run(11);
        WaitForDisk();
    }

    void WaitForDisk()
    {
        while (UserDataSynchronizer.IsSaving || !Preferences.IsSettled)
        {
            _program!.Host.Frames();
            Thread.Sleep(1);
        }
    }

    void Touch() => _program!.Host.Tap(new Vector2(-1000, -1000));

    /// <summary>Waits until the folder has answered, also to what its answers led to.</summary>
    void Settle()
    {
        for (var i = 0; i < 5; i++)
        {
            WaitForFolder();
            do
                _program!.Host.Frames(2);
            while (UserDataSynchronizer.IsSaving && !Thread.Yield());
        }
    }

    static void WaitForFolder()
    {
        using var answer = new ManualResetEventSlim();
        CloudFolder.Load("", (_, _) => answer.Set());
        answer.Wait();
    }

    void Open(string computer, ManualResetEventSlim? isAwake = null)
    {
        Starts++;
        var definition = Composition.Create();
        definition.BeforeFirstPicture.Add(() =>
        {
            CloudFolder.Path = FolderOf(computer);
            // Whoever asks afterwards waits for this answer to be heard.
            if (isAwake is { IsSet: false })
                CloudFolder.Load("", (_, _) => isAwake.Wait());
        });
        _program = new HeadlessProgram(definition, new AppOptions { DataFolder = Path.Combine(computer, "data") }, _now.AddTicks(Starts));
        for (var i = 0; i < 10_000 && !IsReady(); i++)
        {
            // The loading screen does not wait for ever, and its clock runs faster here than the disk.
            var isWaiting = isAwake is not { IsSet: false } && (UserIdentification.IsRequesting() || UserDataSynchronizer.IsRequesting());
            _program.Host.Frames(isWaiting ? 1 : 5);
            if (isWaiting)
                Thread.Sleep(5);
        }
        Assert.True(IsReady());
        var coins = Get<FinalInventory>().Get<CoinInventoryItem>();
        if (Coins < 0)
            Coins = coins;
        if (!PersistentData.Has(Diary, DiaryDomain))
            PersistentData.Set(Diary, $"{coins}", DiaryDomain);
    }

    void Close()
    {
        _program!.Host.Close();
        Refusals += Preferences.Has("QZL.ChangedUserData") ? 1 : 0;
        var faults = string.Join('\n', _program.Lines.Where(static line => line.Kind == LogKind.Exception));
        Assert.True(faults == "", faults);
        _program.Dispose();
        _program = null;
    }

    void Kill()
    {
        Kills++;
        var data = _program!.Folder;
        var disk = PowerCut.Copy(data, data + "-disk");
        _program.Dispose();
        Directory.Delete(data, recursive: true);
        Directory.Move(disk, data);
        _program = null;
    }

    /// <summary>Brings the files that the other computers have written.</summary>
    void Deliver(string computer, bool isWhole)
    {
        if (!Directory.Exists(FolderOf(computer)))
            return;
        foreach (var other in _computers.Where(other => other != computer))
        {
            foreach (var file in Directory.GetFiles(FolderOf(other), "*.journey").Where(file => !_copies.Contains(file)))
            {
                var copy = Path.Combine(FolderOf(computer), Path.GetFileName(file));
                var bytes = File.ReadAllBytes(file);
                File.WriteAllBytes(copy, isWhole ? bytes : bytes[..(bytes.Length / 2)]);
                _copies.Add(copy);
            }
        }
    }

    void Act()
    {
        // Nobody does anything with a single touch.
        for (var i = 0; i < 3; i++)
            Touch();
        switch (_random.Next(4))
        {
            case 0:
                PersistentData.SaveTogether(() =>
                {
                    Change(25, "level");
                    Get<ProgressAdvanceService>().AdvanceCurrentLevel();
                });
                Level = Math.Max(Level, Get<ProgressTracker>().CurrentLevel);
                break;
            case 1:
                // The gift of a day can be taken once, wherever.
                var day = _now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
                Get<GrantLedger>().Once("test", day, () => Change(100, "gift" + day));
                break;
            case 2:
                if (Get<FinalInventory>().Get<CoinInventoryItem>() >= 30)
                    Change(-30, "hint");
                break;
            default:
                Get<StatsService>().Record("word", 1);
                break;
        }
        _program!.Host.Frames(_random.Next(1, 90));
    }

    void Change(int amount, string what) => PersistentData.SaveTogether(() =>
    {
        Get<FinalInventory>().Add<CoinInventoryItem>(amount);
        PersistentData.Set(Diary, $"{PersistentData.Get(Diary, "", DiaryDomain)};{amount} {what} #{_deeds++}", DiaryDomain);
        Coins += amount;
    });

    static void Check()
    {
        var diary = PersistentData.Get(Diary, "", DiaryDomain)!.Split(';');
        Assert.Equal(diary.Sum(static line => int.Parse(line.Split(' ')[0], CultureInfo.InvariantCulture)), Get<FinalInventory>().Get<CoinInventoryItem>());
        var gifts = diary.Where(static line => line.Contains("gift")).Select(static line => line.Split('#')[0]).ToList();
        Assert.Equal(gifts.Distinct(), gifts);
    }

    /// <summary>How a computer is found when the player comes to it.</summary>
    enum Way
    {
        Closed,

        /// <summary>The game runs since before the journey went on elsewhere.</summary>
        LeftOpen,

        /// <summary>The folder answers when the game has begun already.</summary>
        Asleep,

        /// <summary>The folder is not there at the start, and back a moment later; or only another day.</summary>
        Missing,
    }
}
