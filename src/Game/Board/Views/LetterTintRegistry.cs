using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Velk.Board.Levels;

namespace Velk.Board.Views;

/// <summary>
/// Counts for each letter, by the cell where it is seen, who needs it white: the finger, found words, hints. It gets its own
/// colour back when the last of them lets go.
/// </summary>
/// <param name="apply">Paints the letter of a cell.</param>
/// <param name="defaultColor">The letters' own colour.</param>
public sealed class LetterTintRegistry(Action<CellPos, Color> apply, Color defaultColor)
{
    readonly Dictionary<CellPos, int> _whiteRefs = [];

    public bool IsWhite(CellPos cell) => _whiteRefs.ContainsKey(cell);

    public void MarkWhite(CellPos cell)
    {
        var count = _whiteRefs.GetValueOrDefault(cell);
        _whiteRefs[cell] = count + 1;
        if (count == 0)
            apply(cell, Color.White);
    }

    public void UnmarkWhite(CellPos cell)
    {
        if (!_whiteRefs.TryGetValue(cell, out var count))
            return;
        if (count > 1)
        {
            _whiteRefs[cell] = count - 1;
            return;
        }
        _whiteRefs.Remove(cell);
        apply(cell, defaultColor);
    }

    public void Clear()
    {
        var cells = _whiteRefs.Keys.ToList();
        _whiteRefs.Clear();
        foreach (var cell in cells)
            apply(cell, defaultColor);
    }
}
