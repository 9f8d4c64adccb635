using System.Collections.Generic;

namespace Velk.Board.Levels;

/// <summary>One word hidden on the board.</summary>
public sealed class WordPlacement(
    string word, int x, int y, WordDirection direction, bool isBestWord, string? accentedDisplay = null)
{
    public string Word { get; } = word;

    /// <summary>The word as the player reads it outside the board, with its accents.</summary>
    public string AccentedDisplay { get; } = string.IsNullOrEmpty(accentedDisplay) ? word : accentedDisplay;

    public int X { get; } = x;

    public int Y { get; } = y;

    public WordDirection Direction { get; } = direction;

    public bool IsBestWord { get; } = isBestWord;

    /// <summary>The number of cells that the word takes; the spaces of a phrase take none.</summary>
    public int Length { get; } = CountNonSpaceChars(word);

    /// <summary>The cells of the letters, from the first.</summary>
    public IEnumerable<CellPos> Cells()
    {
        var step = Direction.ToVector();
        for (var i = 0; i < Length; i++)
            yield return new CellPos(X + i * step.X, Y + i * step.Y);
    }

    static int CountNonSpaceChars(string word)
    {
        var count = 0;
        foreach (var letter in word)
            count += letter == ' ' ? 0 : 1;
        return count;
    }
}
