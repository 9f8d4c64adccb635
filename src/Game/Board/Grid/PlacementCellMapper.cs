using System;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Dragging;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Board.Grid;

/// <summary>From the cells of the level file to those that are seen: a board may be drawn on its side.</summary>
public sealed class PlacementCellMapper
{
    [Resolve] readonly BoardViewController _board = null!;

    /// <summary>Says it in place of the board on the screen.</summary>
    internal Func<bool>? TransposedOverride { get; set; }

    bool IsTransposed => TransposedOverride?.Invoke() ?? _board.View is { HasLayout: true, Transposed: true };

    public CellPos LogicalToRendered(CellPos cell) => IsTransposed ? new(cell.Y, cell.X) : cell;

    public CellPos RenderedStart(WordPlacement placement) => LogicalToRendered(new(placement.X, placement.Y));

    public CellPos RenderedDirection(WordPlacement placement) => LogicalToRendered(placement.Direction.ToVector());

    /// <summary>The cells of a word as they are seen, from its first letter.</summary>
    public DragPathSnap.Path RunOf(WordPlacement placement) => new(RenderedStart(placement), RenderedDirection(placement), placement.Length);
}
