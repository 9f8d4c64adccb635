using System;
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>What a board should be like.</summary>
/// <param name="Directions">In how many directions its words may run, the easiest to read first.</param>
/// <param name="AverageLength">How long its words should be.</param>
sealed record BoardPlan(int Columns, int Rows, int Words, int Directions, double AverageLength)
{
    /// <summary>From a first glance to an evening with a cup of tea: each step adds room, words or directions.</summary>
    static readonly BoardPlan[] Steps =
    [
        new(4, 4, 3, 2, 3.7), new(4, 5, 4, 2, 3.8), new(5, 5, 4, 3, 4.2), new(5, 6, 5, 3, 4.4), new(6, 6, 5, 4, 4.8), new(6, 7, 6, 5, 5),
        new(7, 7, 6, 5, 5.2), new(7, 7, 7, 6, 5.2), new(7, 8, 7, 6, 5.4), new(8, 8, 7, 7, 5.5), new(8, 8, 8, 8, 5.5), new(8, 9, 8, 8, 5.8),
        new(9, 9, 8, 8, 6.1), new(9, 9, 9, 8, 6), new(9, 10, 9, 8, 6.3), new(10, 10, 9, 8, 6.6), new(10, 10, 10, 8, 6.6),
    ];

    static readonly WordDirection[] EasiestFirst =
    [
        WordDirection.E, WordDirection.S, WordDirection.SE, WordDirection.NE,
        WordDirection.W, WordDirection.N, WordDirection.SW, WordDirection.NW,
    ];

    /// <summary>In how many directions a word can run without being read backwards.</summary>
    const int Forwards = 4;

    public int Longest => Math.Min(Columns, Rows);

    /// <summary>How many letters the words may have together, so that some room is left between them.</summary>
    public int Letters => Columns * Rows * 5 / 8 + 4;

    /// <summary>The directions of its words for people who read from the left, or mirrored for those who read from the right.</summary>
    public List<WordDirection> AllowedDirections(bool fromTheRight) =>
        [.. EasiestFirst.Take(Directions).Select(direction => fromTheRight ? Mirror(direction) : direction)];

    /// <summary>Whether a word runs against the way in which its language is read.</summary>
    public static bool IsBackwards(WordPlacement word)
    {
        var direction = Language.IsReadFromTheRight(word.Word) ? Mirror(word.Direction) : word.Direction;
        return direction is WordDirection.W or WordDirection.N or WordDirection.NW or WordDirection.SW;
    }

    /// <summary>
    /// Whether about as many words run backwards as there are directions to do so. While there is only one, it is not for the
    /// longest word, which is covered before all others: players shall see what is new.
    /// </summary>
    public bool Suits(IReadOnlyList<WordPlacement> words)
    {
        var expected = words.Count * Math.Max(0, Directions - Forwards) / (double)Directions;
        return Math.Abs(words.Count(IsBackwards) - expected) <= 1
            && (Directions > Forwards + 1 || !words.Any(static word => word.IsBestWord && IsBackwards(word)));
    }

    /// <summary>
    /// The boards of a place grow a little towards its end, and follow the wave of the level types:
    /// a hard level is a step larger, the plain one after it a step smaller. New directions are for plain levels to show.
    /// </summary>
    public static BoardPlan For(Place place, int level, char type)
    {
        var step = place.Size + (2 * level >= place.Levels ? 1 : 0);
        return type switch
        {
            'A' => Step(step - 1),
            'E' => Step(step + 1) with { Directions = Step(step).Directions },
            _ => Step(step),
        };
    }

    static BoardPlan Step(int step) => Steps[Math.Clamp(step, 0, Steps.Length - 1)];

    static WordDirection Mirror(WordDirection direction) => direction switch
    {
        WordDirection.E => WordDirection.W,
        WordDirection.W => WordDirection.E,
        WordDirection.NE => WordDirection.NW,
        WordDirection.NW => WordDirection.NE,
        WordDirection.SE => WordDirection.SW,
        WordDirection.SW => WordDirection.SE,
        _ => direction,
    };
}
