/*
 * Lists the scenes, preparations and inputs from which the benchmark plays what a player does. A
 * moment is only data: whoever plays it loads its Scene, runs Before, lets things settle, and then
 * takes the Steps one frame apart while timing frames for Seconds. Steps reach the game through
 * Get and Send, which go by way of the current scene's viewer, so they work only once such a scene
 * is loaded. Words are found by a simulated press, move and release over their cells.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Play;
using Tervin.Trellan.Settings;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Boosters.WordBank;
using Velk.Butterfly;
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

/// <summary>Something that players often meet.</summary>
/// <param name="Name">What happens, in a player's words.</param>
/// <param name="Steps">What brings it about, each in a frame of its own.</param>
sealed record Moment(string Name, params Action<HeadlessHost>[] Steps)
{
    /// <summary>
    /// A child process gets its moment by exact name and takes the first match, so names must
    /// differ from each other. They also become part of picture file names, so they must not hold
    /// characters that a file name forbids.
    /// </summary>
    public static readonly Moment[] All =
    [
        new("the settings open", static _ => Send(new SettingsOpenCommand())),
        new("the shop opens", static _ => Send(new ShopOpenCommand("bench"))),
        new("the map opens", static _ => Send(new ExploreOpenCommand())),
        new("the profile opens", static _ => Get<ProfileViewController>().Open(forceOpen: false, queuePriority: 0)),
        new("the wheel opens", static _ => Get<Wheel.Controller>().Open()),
        new("the wheel turns to gold", static _ => Get<Wheel.Controller>().Open(Wheel.Type.Golden)) { Before = static _ => Get<Wheel.Controller>().Open() },
        new("the calendar opens", static _ => Send(new DailyPuzzleOpenCommand())),
        new("the guide opens", static _ => HelpCenter.GetSupport(null)),
        new("the word bank opens", static _ => Send(new WordBankOpenCommand("bench", ""))),
        new("the weekly event opens", static _ => Send(new WeeklyEventOpenCommand("bench", ""))),
        new("the word trail opens", static _ => Send(new WordTrailOpenCommand("bench", ""))),
        new("the missions open", static _ => Send(new MissionCenterOpenCommand("bench", ""))) { Day = 17 },
        new("the garden opens", static _ => Send(new ButterflyEventOpenCommand())),
        new("the race is offered", static _ => Send(new RaceOpenIntroCommand())),
        new("the race opens", static _ => Send(new RaceOpenViewCommand())) { Before = static _ => Get<RaceController>().CreateRace() },
        new("the endless offer opens", static _ => Send(new EndlessOfferOpenCommand())),
        new("the club opens", static _ => Send(new VelkClubOpenCommand())),
        new("the end of ads opens", static _ => Send(new RemoveAdsOpenCommand())),
        new("from the menu to a level", static _ => Get<SceneLoader>().Load(Scene.Game, skipTransition: false)) { Seconds = 6 },
        new("a word is found", Find(0)) { Scene = Scene.Game, Seconds = 2 },
        new("a level ends", Find(^1)) { Scene = Scene.Game, Before = static host => FindWords(host, Words.Count - 1), Seconds = 8 },
        new("from one level to the next", static _ => Send(new PlayCommand())) { Scene = Scene.Game, Before = EndLevel, Seconds = 6 },
        new("from a level to the menu", static _ => Get<MenuNavigator>().ReturnToMenu()) { Scene = Scene.Game, Seconds = 3 },
    ];

    /// <summary>
    /// The scene to be in before the steps begin. With the menu, a returning player's first turn
    /// loads nothing and relies on the game having started there.
    /// </summary>
    public Scene Scene { get; init; } = Scene.Menu;

    /// <summary>Of June 2026. On a Saturday the most is on.</summary>
    public int Day { get; init; } = 20;

    /// <summary>
    /// How long frames are timed from the start of the steps, at 60 frames a second: 1.5 gives 90
    /// frames. It has to cover the whole transition, or its slow frames go unseen.
    /// </summary>
    public double Seconds { get; init; } = 1.5;

    /// <summary>What must have happened a while ago.</summary>
    public Action<HeadlessHost> Before { get; init; } = static _ => { };

    static IReadOnlyList<WordPlacement> Words => Get<LevelSessionTracker>().Level.Words;

    /// <summary>
    /// Looks for the viewer at each call instead of keeping it, because moments change scenes.
    /// Without a viewer in the scene this throws.
    /// </summary>
    public static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    static void Send<T>(T notice) where T : Event => Get<Viewer>().SendEvent(notice);

    /// <summary>
    /// The board and the word are looked up inside each step, not when the list is made, since no
    /// level exists at that time. An Index allows counting from the end: ^1 is the last word of
    /// whatever level is open.
    /// </summary>
    static Action<HeadlessHost>[] Find(Index word) =>
    [
        host => host.Press(Get<BoardViewController>().WorldPosOf(RunOf(word).StartCell)),
        host => host.Move(Get<BoardViewController>().WorldPosOf(RunOf(word).EndCell)),
        host => host.Release(Get<BoardViewController>().WorldPosOf(RunOf(word).EndCell)),
    ];

    static DragPathSnap.Path RunOf(Index word) => Get<PlacementCellMapper>().RunOf(Words[word]);

    /// <summary>
    /// Finds the first count words in order. With five words, a count of 4 plays words 0 to 3 and
    /// leaves word 4, which is ^1, to end the level.
    /// </summary>
    static void FindWords(HeadlessHost host, int count)
    {
        foreach (var step in Enumerable.Range(0, count).SelectMany(static word => Find(word)))
        {
            // Each input gets a frame of its own, so the game handles the press before the move,
            // and the move before the release.
            step(host);
            host.Frames();
        }
    }

    static void EndLevel(HeadlessHost host)
    {
        FindWords(host, Words.Count);
        // Lets the end of the level play out, so that it isn't timed as part of the moment that
        // follows.
        host.Run(8);
    }
}
