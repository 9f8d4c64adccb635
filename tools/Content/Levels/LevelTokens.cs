using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>Writes what the level files say in short: words with their places, and sizes.</summary>
static class LevelTokens
{
    public static string Write(IEnumerable<WordPlacement> words, bool marksBestWord) => string.Join('-', words.Select(word =>
        $"{word.Word}{(marksBestWord && word.IsBestWord ? "." : "")}|{word.Y},{word.X}|{word.Direction}"));

    public static string Size(BoardPlan plan) => $"{plan.Columns}x{plan.Rows}";
}
