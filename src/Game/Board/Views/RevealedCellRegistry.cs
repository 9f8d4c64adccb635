using System;
using System.Collections.Generic;
using Velk.Board.Levels;

namespace Velk.Board.Views;

/// <summary>The letters that hints and rockets have shown, by their cells in the level file, each with its colour.</summary>
public sealed class RevealedCellRegistry
{
    const int NoColor = -1;

    readonly Dictionary<CellPos, int> _cellColors = [];

    public event Action<CellPos>? CellRevealed;

    public IReadOnlyCollection<CellPos> All => _cellColors.Keys;

    /// <summary>Shows a letter. One that is shown without a colour may still gain one, but never another.</summary>
    /// <param name="cell">Its cell.</param>
    /// <param name="colorIndex">A colour of the palette, or -1.</param>
    public void Mark(CellPos cell, int colorIndex)
    {
        if (_cellColors.TryAdd(cell, colorIndex))
            CellRevealed?.Invoke(cell);
        else if (_cellColors[cell] < 0 && colorIndex >= 0)
            _cellColors[cell] = colorIndex;
    }

    public bool Contains(CellPos cell) => _cellColors.ContainsKey(cell);

    public int GetColorIndex(CellPos cell) => _cellColors.GetValueOrDefault(cell, NoColor);
}
