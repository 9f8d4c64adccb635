using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Settings;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Boosters.WordBank;
using Velk.Butterfly;
using Velk.Desktop;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.Endless;
using Velk.Economy.Offers.NoAds;
using Velk.Economy.Shop;
using Velk.Expedition;
using Velk.MissionCenter;
using Velk.Modes.Daily;
using Velk.Profile;
using Velk.Race;
using Velk.WeeklyEvent;
using Velk.WordTrail;
using Scene = Tervin.Trellan.General.Scene;
using Wheel = Velk.FortuneWheel;

namespace Velk.Bench;

/// <summary>
/// Plays the moments that players meet often and tells the slowest frame of each, drawn by the processor at 2x: the first time after the
/// program's start, and again. The best of several programs counts: it is the freest of what else the computer does. Arguments: a part of
/// the names of those to play, how many programs to start for each, a folder for pictures.
/// </summary>
static class Moments
{
    const string Child = "--child";
    const int Scale = 2;
    const double Goal = 16;

    static readonly Moment[] All =
    [
        new("the settings open", static () => Send(new SettingsOpenCommand())),
        new("the shop opens", static () => Send(new ShopOpenCommand("bench"))),
        new("the map opens", static () => Send(new ExploreOpenCommand())),
        new("the profile opens", static () => Get<ProfileViewController>().Open(forceOpen: false, queuePriority: 0)),
        new("the wheel opens", static () => Get<Wheel.Controller>().Open()),
        new("the wheel turns to gold", static () => Get<Wheel.Controller>().Open(Wheel.Type.Golden)) { Before = static () => Get<Wheel.Controller>().Open() },
        new("the calendar opens", static () => Send(new DailyPuzzleOpenCommand())),
        new("the guide opens", static () => HelpCenter.GetSupport(null)),
        new("the word bank opens", static () => Send(new WordBankOpenCommand("bench", ""))),
        new("the weekly event opens", static () => Send(new WeeklyEventOpenCommand("bench", ""))),
        new("the word trail opens", static () => Send(new WordTrailOpenCommand("bench", ""))),
        new("the missions open", static () => Send(new MissionCenterOpenCommand("bench", ""))) { Day = 17 },
        new("the garden opens", static () => Send(new ButterflyEventOpenCommand())),
        new("the race is offered", static () => Send(new RaceOpenIntroCommand())),
        new("the race opens", static () => Send(new RaceOpenViewCommand())) { Before = static () => Get<RaceController>().CreateRace() },
        new("the endless offer opens", static () => Send(new EndlessOfferOpenCommand())),
        new("the club opens", static () => Send(new VelkClubOpenCommand())),
        new("the end of ads opens", static () => Send(new RemoveAdsOpenCommand())),
        new("from the menu to a level", static () => Get<SceneLoader>().Load(Scene.Game, skipTransition: false)) { Seconds = 6 },
        new("a word is found", static () => Find(Words[0])) { Scene = Scene.Game, Seconds = 2 },
        new("a level ends", static () => Find(Words[^1])) { Scene = Scene.Game, Before = static () => Words.SkipLast(1).ToList().ForEach(Find), Seconds = 8 },
        new("from a level to the menu", static () => Get<MenuNavigator>().ReturnToMenu()) { Scene = Scene.Game, Seconds = 3 },
    ];

    /// <summary>Every event is open to this level.</summary>
    const int Number = 57;

    static HeadlessHost _host = null!;

    static IReadOnlyList<WordPlacement> Words => Get<LevelSessionTracker>().Level.Words;

    public static int Run(string[] arguments)
    {
        if (arguments is [Child, var name, var folder])
            return Play(Array.Find(All, moment => moment.Name == name)!, folder);

        var part = arguments.Length > 0 ? arguments[0] : "";
        var programs = arguments.Length > 1 ? int.Parse(arguments[1], CultureInfo.InvariantCulture) : 3;
        var pictures = arguments.Length > 2 ? Directory.CreateDirectory(arguments[2]).FullName : "";
        var isGood = true;
        Console.WriteLine($"slowest frame in ms (goal {Goal})  first  again  median");
        foreach (var moment in All.Where(moment => moment.Name.Contains(part, StringComparison.OrdinalIgnoreCase)))
        {
            var times = Enumerable.Range(0, programs).Select(_ => Start(moment, pictures)).ToList();
            // Frames shift a little from program to program, so whole programs are compared.
            var slowest = Enumerable.Range(0, 2).Select(turn => times.Min(program => program[turn].Max())).ToArray();
            var median = times.Min(static program => program[1].Order().ElementAt(program[1].Length / 2));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{moment.Name,-33} {slowest[0],6:F1} {slowest[1],6:F1} {median,7:F1}"));
            isGood &= slowest.Max() <= Goal;
        }
        return isGood ? 0 : 1;
    }

    static double[][] Start(Moment moment, string pictures)
    {
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(Moments), Child, moment.Name, pictures]) { RedirectStandardOutput = true })!;
        var lines = program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        program.WaitForExit();
        return [.. lines.Select(static line => line.Split(' ').Select(static time => double.Parse(time, CultureInfo.InvariantCulture)).ToArray())];
    }

    static int Play(Moment moment, string pictures)
    {
        ConsoleLog.Output = Console.Error;
        using var host = _host = new HeadlessHost(Composition.Create(), new AppOptions { IsOnline = false }, 375 * Scale, 667 * Scale, new DateTime(2026, 6, moment.Day - 1, 12, 0, 0, DateTimeKind.Utc));
        using var surface = SKSurface.Create(new SKImageInfo(375 * Scale, 667 * Scale));
        // From the first picture on, as a player sees it: what later moments need is there then.
        Watch(surface, 4, static () => { });
        Get<ProgressTracker>().SkipToLevel(Number);
        foreach (var lesson in new[] { "swipe", "hint", "magnet", "hidden-word", "word-bank", "daily-puzzle" })
            PersistentData.Set(lesson, true, "Tutorial");
        host.Skip(TimeSpan.FromDays(1));
        for (var time = 0; time < 2; time++)
        {
            Get<SceneLoader>().Load(moment.Scene, skipTransition: true);
            // The rockets land first.
            host.Run(6);
            // What opens by itself in the menu.
            while (moment.Scene == Scene.Menu && Get<PopupStack>().CloseTopIfDismissible())
                host.Run(1);
            moment.Before();
            host.Run(2);
            Watch(surface, 1, static () => { });
            Console.WriteLine(string.Join(' ', Watch(surface, moment.Seconds, moment.Begin).Select(static time => time.ToString("F3", CultureInfo.InvariantCulture))));
            if (pictures != "")
                Save(surface, Path.Combine(pictures, $"{moment.Name} {time + 1}.png"));
        }
        return 0;
    }

    static List<double> Watch(SKSurface surface, double seconds, Action begin)
    {
        var times = new List<double>();
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == 0)
                begin();
            _host.Frames();
            _host.Draw(surface.Canvas);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }

    static void Save(SKSurface surface, string path)
    {
        using var picture = surface.Snapshot();
        using var data = picture.Encode();
        File.WriteAllBytes(path, data.ToArray());
    }

    static void Find(WordPlacement word)
    {
        var board = Get<BoardViewController>();
        var run = Get<PlacementCellMapper>().RunOf(word);
        _host.Press(board.WorldPosOf(run.StartCell));
        _host.Frames();
        _host.Move(board.WorldPosOf(run.EndCell));
        _host.Frames();
        _host.Release(board.WorldPosOf(run.EndCell));
    }

    static void Send<T>(T notice) where T : Event => Get<Viewer>().SendEvent(notice);

    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    sealed record Moment(string Name, Action Begin)
    {
        public Scene Scene { get; init; } = Scene.Menu;

        /// <summary>Of June 2026. On a Saturday the most is on.</summary>
        public int Day { get; init; } = 20;

        public double Seconds { get; init; } = 1.5;

        /// <summary>What must have happened a while ago.</summary>
        public Action Before { get; init; } = static () => { };
    }
}
