using System.Collections.Generic;
using Velk.Board.Levels;

namespace Velk.Modes.Bonus;

/// <summary>What a letter in an empty cell would bring about on a bonus board.</summary>
sealed class BonusLetterChecks(char[,] grid, string word, HashSet<(int R, int C, WordDirection Dir)> placed)
{
    /// <summary>Whether the word could then be read somewhere besides its copies.</summary>
    public bool WouldCreateWord(int r, int c, char letter) => HasWindowLacking(0, r, c, letter);

    /// <summary>Whether one more letter would then do so.</summary>
    public bool WouldNearlyCreateWord(int r, int c, char letter) => HasWindowLacking(1, r, c, letter);

    public bool WouldExceedConsecutive(int r, int c, char letter, int max) =>
        1 + CountEqual(r, c, letter, 0, 1) + CountEqual(r, c, letter, 0, -1) > max
        || 1 + CountEqual(r, c, letter, 1, 0) + CountEqual(r, c, letter, -1, 0) > max;

    int CountEqual(int r, int c, char letter, int dr, int dc)
    {
        var count = 0;
        while (Contains(r + (count + 1) * dr, c + (count + 1) * dc) && grid[c + (count + 1) * dc, r + (count + 1) * dr] == letter)
            count++;
        return count;
    }

    bool HasWindowLacking(int missing, int r, int c, char letter)
    {
        foreach (var (dir, dr, dc, _) in BonusGeometry.Dirs)
        {
            for (var i = 0; i < word.Length; i++)
            {
                if (word[i] != letter)
                    continue;
                var (startRow, startColumn) = (r - i * dr, c - i * dc);
                if (Contains(startRow, startColumn)
                    && Contains(startRow + (word.Length - 1) * dr, startColumn + (word.Length - 1) * dc)
                    && CountMissing(startRow, startColumn, dr, dc, i) == missing
                    && !placed.Contains((startRow, startColumn, dir)))
                    return true;
            }
        }
        return false;
    }

    /// <summary>How many cells of the window are empty besides the tested one; -1 where a letter does not fit.</summary>
    int CountMissing(int r, int c, int dr, int dc, int tested)
    {
        var missing = 0;
        for (var k = 0; k < word.Length; k++)
        {
            var letter = grid[c + k * dc, r + k * dr];
            if (k == tested)
                continue;
            if (letter == 0)
                missing++;
            else if (letter != word[k])
                return -1;
        }
        return missing;
    }

    bool Contains(int r, int c) => c >= 0 && c < grid.GetLength(0) && r >= 0 && r < grid.GetLength(1);
}
