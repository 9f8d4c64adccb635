using System;
using System.Collections.Generic;
using System.Numerics;
using System.Text;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Board.Dragging;

/// <summary>
/// The way of one finger over the board: the run of cells that it selects, their letters, and what it selected a moment
/// before.
/// </summary>
sealed class DragTrail
{
    const int LOOKBACK_FRAMES = 5;

    /// <summary>How many frames ahead a moving finger is thought to go on when it lets go.</summary>
    const int PREDICTION_FRAMES = 3;

    /// <summary>How far before a cell's middle the finger already takes it in, as a share of the cell.</summary>
    const float EarlyAccept = 0.35f;

    readonly LastNStringBuffer _lastStrings = new(LOOKBACK_FRAMES);
    readonly VelocityTracker _velocity = new(LOOKBACK_FRAMES);
    readonly StringBuilder _stringBuilder = new(32);
    BoardView _board = null!;
    Vector2 _start;
    Vector2 _remembered;

    public DragPathSnap.Path Path { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>Where the finger is, in the units of the board.</summary>
    public Vector2 Finger { get; set; }

    /// <summary>Whether the finger has moved since it was last followed.</summary>
    public bool IsBehind => Finger != _remembered;

    /// <summary>Where the capsule ends: at the finger, but on the line, and never beside the board.</summary>
    public Vector2 End
    {
        get
        {
            var step = DragPathSnap.StepOf(Path.Direction, _board.CellSize, _board.CellHeight);
            var length = step.Length();
            if (length == 0)
                return _start;
            var reach = MathF.Max(0, Vector2.Dot(Finger - _start, step) / length);
            if (_board.ClampToGrid(Path.NextCell) != Path.NextCell)
                reach = MathF.Min(reach, (Path.Length - 1) * length);
            return _start + step / length * reach;
        }
    }

    public void Begin(BoardView board, CellPos cell, Vector2 finger)
    {
        _board = board;
        _start = board.GetCellCenterLocalPosition(cell);
        Finger = finger;
        Path = new DragPathSnap.Path(cell, new CellPos(1, 0), 1);
        Text = Read(Path);
        _lastStrings.Clear();
        _velocity.Clear();
        Remember();
    }

    /// <summary>Takes in where the finger is now. Tells whether it selects other letters than before.</summary>
    public bool Follow()
    {
        var path = Snap(Path.StartCell, Finger);
        if (path == Path)
            return false;
        Path = path;
        var text = Read(path);
        if (text == Text)
            return false;
        Text = text;
        return true;
    }

    /// <summary>Keeps what this frame selected, for a finger that lets go a little late.</summary>
    public void Remember()
    {
        _lastStrings.Push(Text, Path);
        _velocity.Push(Finger);
        _remembered = Finger;
    }

    /// <summary>What the finger may have meant, the likeliest first.</summary>
    public IEnumerable<(string Text, DragPathSnap.Path Path)> Candidates()
    {
        var isNewest = true;
        foreach (var entry in _lastStrings.NewestFirst())
        {
            yield return entry;
            if (isNewest && Predict() is { } predicted && Read(predicted) is var text && text != entry.Text)
                yield return (text, predicted);
            isNewest = false;
        }
    }

    /// <summary>Where a finger that was still moving would have gone, if that lies on its line.</summary>
    DragPathSnap.Path? Predict()
    {
        var way = _velocity.AveragePerSample;
        if (way.LengthSquared() < 0.0001f)
            return null;
        way *= PREDICTION_FRAMES;
        if (way.Length() > _board.CellSize)
            way *= _board.CellSize / way.Length();
        var path = Snap(Path.StartCell, Finger + way);
        return path.Direction == Path.Direction ? path : null;
    }

    DragPathSnap.Path Snap(CellPos start, Vector2 finger) => DragPathSnap.Snap(
        start, finger - _start, _board.CellSize, _board.CellHeight, _board.Cols, _board.Rows, _board.CellSize * EarlyAccept);

    string Read(DragPathSnap.Path path)
    {
        _stringBuilder.Clear();
        for (var i = 0; i < path.Length; i++)
            _stringBuilder.Append(_board.LetterAt(path[i]));
        return _stringBuilder.ToString();
    }
}
