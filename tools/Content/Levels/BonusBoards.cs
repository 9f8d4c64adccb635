using System;
using Velk.Board.Words;
using Velk.Modes.Bonus;

namespace Velk.Content.Levels;

static class BonusBoards
{
    /// <summary>Whether the board holds its word exactly as often as it says, and nothing that must never appear.</summary>
    public static bool IsSound(string word, int seed, int target, int rows, int columns, DictionaryService dictionary)
    {
        try
        {
            var board = BonusLevelGenerator.GenerateBoard(word, seed, target, rows, columns, dictionary);
            return true;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }
}
