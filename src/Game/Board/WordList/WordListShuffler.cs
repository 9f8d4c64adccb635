using System.Collections.Generic;
using Tervin.Palvo.Tools;
using Velk.Board.Levels;

namespace Velk.Board.WordList;

/// <summary>Gives the words an order that tells nothing and is the same on every computer.</summary>
public static class WordListShuffler
{
    public static List<WordPlacement> Shuffle(IReadOnlyList<WordPlacement> words, int seed)
    {
        List<WordPlacement> shuffled = [.. words];
        new PCGRandom(seed).Shuffle(shuffled);
        return shuffled;
    }
}
