using System;
using System.Collections.Generic;
using Velk.Board.Grid;
using Velk.Board.Words;
using Velk.Modes.Bonus;

namespace Velk.Content.Levels;

/// <summary>Grows bonus boards as the game does and looks at them.</summary>
static class BonusChecker
{
    /// <summary>What is wrong with a board; nothing when its word is there exactly as often as it says.</summary>
    public static IReadOnlyList<string> FindProblems(string word, BonusStageData stage, DictionaryService dictionary, BoardChecker checker)
    {
        try
        {
            var board = BonusLevelGenerator.GenerateBoard(word, stage.Seed, stage.Target, stage.Rows, stage.Cols, dictionary);
            return checker.FindProblems(new(board.Width, board.Height, board.Grid), word, stage.Target);
        }
        catch (InvalidOperationException exception)
        {
            return [exception.Message];
        }
    }
}
