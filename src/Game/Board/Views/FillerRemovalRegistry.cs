using System;
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;

namespace Velk.Board.Views;

/// <summary>The letters that the magnet has taken, by their cells in the level file.</summary>
public sealed class FillerRemovalRegistry
{
    readonly HashSet<CellPos> _removed = [];

    /// <summary>Tells the cell, and whether its letter went or came back.</summary>
    public event Action<CellPos, bool>? Changed;

    public void Add(CellPos cell)
    {
        if (_removed.Add(cell))
            Changed?.Invoke(cell, true);
    }

    public bool Contains(CellPos cell) => _removed.Contains(cell);

    public void Clear()
    {
        var cells = _removed.ToList();
        _removed.Clear();
        foreach (var cell in cells)
            Changed?.Invoke(cell, false);
    }
}
