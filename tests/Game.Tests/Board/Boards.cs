using System.Linq;
using Velk.Board.Levels;

namespace Velk.Tests.Game.Board;

/// <summary>Short ways to write levels and to read boards.</summary>
static class Boards
{
    /// <param name="size">For example "4x3".</param>
    /// <param name="words">For example "CAT|0,2|S": the row and the column of the first letter, then the direction.</param>
    public static LevelData Level(string size, params string[] words)
    {
        var reader = new LevelTextReader("Test", marksBestWords: true);
        var (width, height) = reader.ParseSize(size);
        return new(1, 1, 1, width, height, "Test", 0, words.Length > 0 ? reader.ParseWords(string.Join('-', words)) : []);
    }

    public static string Rows(char[,] letters) =>
        string.Join('/', Enumerable.Range(0, letters.GetLength(1)).Select(
            y => string.Concat(Enumerable.Range(0, letters.GetLength(0)).Select(x => letters[x, y]))));
}
