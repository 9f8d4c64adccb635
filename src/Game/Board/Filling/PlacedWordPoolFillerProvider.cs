using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Filling;

/// <summary>Draws from the letters of the level's own words, which makes the words harder to spot.</summary>
public sealed class PlacedWordPoolFillerProvider : FillerProviderBase
{
    protected override void BuildLetterDistribution(
        LevelData level, string dictKey, AlphabetService? alphabets, out char[] letters, out int[] weights)
    {
        var (placed, counts) = AccumulatePlacedFreq(level.Words);
        (letters, weights) = placed.Count > 0 ? (placed.ToArray(), counts.ToArray()) : AlphabetWeights(dictKey, alphabets);
    }
}
