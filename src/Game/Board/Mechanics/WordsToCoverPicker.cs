using System;
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;

namespace Velk.Board.Mechanics;

/// <summary>Chooses the words to cover: first the level's best words, then the longest.</summary>
public static class WordsToCoverPicker
{
    public static List<WordPlacement> Pick(IReadOnlyList<WordPlacement> words, int count)
    {
        // Of equally long words the later ones come first: the order is read from its end.
        var longestFirst = words.OrderBy(static word => word.Length).Reverse();
        return words.Where(static word => word.IsBestWord).Concat(longestFirst).Distinct().Take(Math.Max(0, count)).ToList();
    }
}
