using System;
using Tervin.Trellan.Levels;
using Velk.Board.Covers;
using Velk.Board.Levels;

namespace Velk.Board.Mechanics;

/// <summary>Covers some words of the list when the level begins.</summary>
/// <param name="countOf">How many of so many words.</param>
/// <param name="style">How they are covered.</param>
/// <param name="covers">Covers them.</param>
public sealed class PassiveCoverMechanic(Func<int, int> countOf, HiddenStyle style, IWordCoverSideEffects covers) : IMechanic
{
    public void OnLevelStart(LevelData level, DifficultyInfo difficulty)
    {
        foreach (var placement in WordsToCoverPicker.Pick(level.Words, countOf(level.Words.Count)))
            covers.CoverWord(placement.Word, style);
    }

    public void OnWordFound(LevelData level, WordPlacement placement, DifficultyInfo difficulty)
    {
    }
}
