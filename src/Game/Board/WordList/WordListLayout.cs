using System.Collections.Generic;
using System.Numerics;

namespace Velk.Board.WordList;

/// <summary>Where each word of the list stands, in the order in which the words were given.</summary>
public readonly record struct WordListLayout(int RowCount, float FontSize, IReadOnlyList<WordListLayoutItem> Items)
{
    public static readonly WordListLayout Empty = new(0, 0, []);
}

/// <param name="Word">The word.</param>
/// <param name="RowIndex">Its row, from the top.</param>
/// <param name="AnchoredPosition">Its middle, seen from that of the list.</param>
/// <param name="Size">Its box.</param>
public readonly record struct WordListLayoutItem(string Word, int RowIndex, Vector2 AnchoredPosition, Vector2 Size);
