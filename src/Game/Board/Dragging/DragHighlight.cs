using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Velk.Board.Highlights;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Board.Dragging;

/// <summary>What a drag shows on the board: its capsule, and the letters on it in white.</summary>
sealed class DragHighlight(HighlightView.Pool pool, HighlightColorRotator rotator)
{
    readonly HashSet<CellPos> _coveredCells = [];
    BoardView _board = null!;
    HighlightView? _capsule;
    Vector2 _start;

    /// <param name="board">Where it lies.</param>
    /// <param name="cell">Its first cell.</param>
    /// <param name="color">A colour lent by a hint; without one it takes the next of the palette.</param>
    public Color Begin(BoardView board, CellPos cell, Color? color)
    {
        _board = board;
        _start = board.GetCellCenterLocalPosition(cell);
        _capsule = pool.Spawn(board.HighlightOverlay);
        _capsule.Body.IsDragged = true;
        if (color is { } lent)
        {
            _capsule.SetColor(lent);
        }
        else
        {
            var (index, next) = rotator.GetNext();
            _capsule.SetColor(next, index);
        }
        Reach(_start);
        Cover(new DragPathSnap.Path(cell, default, 1), out _);
        return _capsule.CurrentColor;
    }

    public void Reach(Vector2 end) => _capsule!.SetSpan(_start, end, _board.CellSize);

    /// <summary>Turns the letters of the path white, and those it has left back. Tells whether there were any.</summary>
    public bool Cover(DragPathSnap.Path path, out int added)
    {
        var left = _coveredCells.RemoveWhere(cell =>
        {
            if (IsOn(path, cell))
                return false;
            _board.LetterTinting.UnmarkWhite(cell);
            return true;
        });
        added = 0;
        for (var i = 0; i < path.Length; i++)
        {
            if (!_coveredCells.Add(path[i]))
                continue;
            _board.LetterTinting.MarkWhite(path[i]);
            added++;
        }
        return left + added > 0;
    }

    /// <summary>Gives the capsule away: it stays on the board, under a found word.</summary>
    public HighlightView Release()
    {
        var capsule = _capsule!;
        capsule.Body.IsDragged = false;
        rotator.Confirm(capsule.ColorIndex);
        _capsule = null;
        return capsule;
    }

    /// <summary>Takes everything back that is still the finger's.</summary>
    public void End()
    {
        if (_capsule != null)
        {
            rotator.Release(_capsule.ColorIndex);
            _capsule.Vanish(pool);
            _capsule = null;
        }
        foreach (var cell in _coveredCells)
            _board.LetterTinting.UnmarkWhite(cell);
        _coveredCells.Clear();
    }

    static bool IsOn(DragPathSnap.Path path, CellPos cell)
    {
        for (var i = 0; i < path.Length; i++)
        {
            if (path[i] == cell)
                return true;
        }
        return false;
    }
}
