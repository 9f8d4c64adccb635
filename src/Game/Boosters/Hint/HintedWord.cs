using System.Collections.Generic;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>A word that hints have begun to show.</summary>
sealed class HintedWord(WordPlacement placement, int colorIndex)
{
    public WordPlacement Placement => placement;

    public int ColorIndex => colorIndex;

    /// <summary>Which of its letters its own hints have shown, counted from 0.</summary>
    public List<int> Letters { get; } = [];

    /// <summary>Where these letters are seen, in the same order.</summary>
    public List<CellPos> Cells { get; } = [];

    /// <summary>One dot for each of them; none while a finger draws over them.</summary>
    public List<HighlightView> Dots { get; } = [];
}
