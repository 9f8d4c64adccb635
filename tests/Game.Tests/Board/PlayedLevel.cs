using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Desktop;

namespace Velk.Tests.Game.Board;

/// <summary>The whole game, with a finger on the board of a level.</summary>
sealed class PlayedLevel : IDisposable
{
    readonly Tervin.Trellan.General.Scene _scene;

    /// <param name="level">The level that the player is on.</param>
    /// <param name="scene">What kind of level is played.</param>
    /// <param name="phone">The place where the game shows itself as on a phone, with ads.</param>
    /// <param name="now">The time at which it begins, for what has a calendar.</param>
    /// <param name="computer">What it runs on.</param>
    public PlayedLevel(
        int level = 1, Tervin.Trellan.General.Scene scene = Tervin.Trellan.General.Scene.Game, string phone = "", DateTime? now = null,
        RecordedServices? computer = null)
    {
        _scene = scene;
        Program = new HeadlessProgram(Composition.Create(phone), now: now, services: computer);
        Program.Host.Run(3);
        PersistentData.SaveTogether(() =>
        {
            Get<ProgressTracker>().SkipToLevel(level);
            Lessons.Skip();
        });
        Enter();
        CloseWhatOpenedByItself();
        // What the player brings along was saved long ago, also for a power cut in the next moment.
        Settle();
    }

    public HeadlessProgram Program { get; }

    public LevelSessionTracker Session => Get<LevelSessionTracker>();

    public BoardView Board => Get<BoardViewController>().View!;

    /// <summary>What lies under the letters, from below.</summary>
    public List<HighlightView> Highlights => Board.Object.AllInChildren<HighlightView>();

    public int Capsules => Highlights.Count;

    public T Get<T>() => Tervin.Engine.Scenes.Find<Viewer>()!.Resolve<T>();

    /// <summary>Starts the level that the player is on.</summary>
    public void Enter()
    {
        Get<SceneLoader>().Load(_scene, skipTransition: true);
        Program.Host.Run(1);
    }

    /// <summary>Ends the program, as the player or a power cut would, and comes back to the level.</summary>
    public void Restart()
    {
        Program.Restart();
        Program.Host.Run(3);
        Enter();
    }

    /// <summary>
    /// Waits for what is written aside: the seconds that were played took no real time, in which it would have reached the disk.
    /// </summary>
    public void Settle()
    {
        Preferences.Save();
        PersistentData.SaveAll();
        SpinWait.SpinUntil(() => !PersistentData.IsSaving, TimeSpan.FromSeconds(20));
    }

    /// <summary>Ends the program without a farewell: only what is on the disk now comes back.</summary>
    public void CutPower()
    {
        Program.CutPower();
        Program.Host.Run(3);
        Enter();
    }

    /// <summary>Presses the button of a helper, if there is one.</summary>
    public void Tap<TView>() where TView : Component
    {
        if (Tervin.Engine.Scenes.Find<TView>() is { } view)
            Program.Host.Tap(view);
        Program.Host.Frames();
    }

    /// <summary>Draws a word. A late level takes some seconds before it can be played: <c>Program.Host.Run(4)</c>.</summary>
    public void Find(WordPlacement word)
    {
        var run = Get<PlacementCellMapper>().RunOf(word);
        Draw(run.StartCell, run.EndCell);
    }

    /// <summary>Finds all words and answers the question how the journey is: what is left is the way to the next level.</summary>
    public void Win()
    {
        Session.Level.Words.ToList().ForEach(Find);
        Program.Host.Run(8);
        Program.Host.Press(Key.Escape);
        Program.Host.Run(1);
    }

    /// <summary>Draws from cell to cell, a dozen frames long, and lets go.</summary>
    public void Draw(CellPos from, CellPos to)
    {
        Program.Host.Press(PlaceOf(from));
        for (var i = 0; i <= 12; i++)
        {
            Program.Host.Move(Vector2.Lerp(PlaceOf(from), PlaceOf(to), i / 12f));
            Program.Host.Frames();
        }
        Program.Host.Release(PlaceOf(to));
        Program.Host.Frames();
    }

    public Vector2 PlaceOf(CellPos cell) => Get<BoardViewController>().WorldPosOf(cell);

    public void Dispose() => Program.Dispose();

    /// <summary>Events show themselves once; a test begins when the player has seen them.</summary>
    void CloseWhatOpenedByItself()
    {
        while (Get<ScreenTracker>().ActiveScreen != null)
        {
            Program.Host.Press(Key.Escape);
            Program.Host.Run(1);
        }
    }
}
