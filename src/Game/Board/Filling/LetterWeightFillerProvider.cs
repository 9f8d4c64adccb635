using System.Collections.Generic;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Filling;

/// <summary>Draws from the whole alphabet as often as the language uses each letter, with the level's own letters on top.</summary>
public sealed class LetterWeightFillerProvider : FillerProviderBase
{
    protected override void BuildLetterDistribution(
        LevelData level, string dictKey, AlphabetService? alphabets, out char[] letters, out int[] weights)
    {
        var (alphabet, alphabetWeights) = AlphabetWeights(dictKey, alphabets);
        var allLetters = new List<char>(alphabet);
        var allWeights = new List<int>(alphabetWeights);
        var (placed, counts) = AccumulatePlacedFreq(level.Words);
        for (var i = 0; i < placed.Count; i++)
        {
            // A letter that stands in the alphabet twice is raised at its later place.
            var position = allLetters.LastIndexOf(placed[i]);
            if (position >= 0)
            {
                allWeights[position] += counts[i];
                continue;
            }
            allLetters.Add(placed[i]);
            allWeights.Add(counts[i]);
        }
        letters = [.. allLetters];
        weights = [.. allWeights];
    }
}
