using System;
using System.Linq;
using System.Numerics;
using Tervin.Palvo.View;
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

    public PlayedLevel(int level = 1, Tervin.Trellan.General.Scene scene = Tervin.Trellan.General.Scene.Game)
    {
        _scene = scene;
        Program = new HeadlessProgram(Composition.Create());
        Program.Host.Run(3);
        Get<ProgressTracker>().SkipToLevel(level);
        Enter();
    }

    public HeadlessProgram Program { get; }

    public LevelSessionTracker Session => Get<LevelSessionTracker>();

    public BoardView Board => Get<BoardViewController>().View!;

    public int Capsules => Board.HighlightOverlay.Object.Children.Count(capsule => capsule.Active);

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

    public void Find(WordPlacement word)
    {
        var run = Get<PlacementCellMapper>().RunOf(word);
        Draw(run.StartCell, run.EndCell);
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
}
