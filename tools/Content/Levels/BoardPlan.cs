using System;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>What a board should be like.</summary>
/// <param name="Directions">In how many directions its words may run, the easiest to read first.</param>
sealed record BoardPlan(int Columns, int Rows, int Words, int Directions)
{
    /// <summary>From a first glance to an evening with a cup of tea: each step adds room, words or directions.</summary>
    static readonly BoardPlan[] Steps =
    [
        new(4, 4, 3, 2), new(4, 5, 4, 2), new(5, 5, 4, 3), new(5, 6, 5, 3),
        new(6, 6, 5, 4), new(6, 7, 6, 4), new(7, 7, 6, 5), new(7, 8, 7, 6),
        new(8, 8, 7, 8), new(8, 9, 8, 8), new(9, 9, 8, 8), new(9, 10, 9, 8), new(10, 10, 9, 8),
    ];

    static readonly WordDirection[] EasiestFirst =
    [
        WordDirection.E, WordDirection.S, WordDirection.SE, WordDirection.NE,
        WordDirection.W, WordDirection.N, WordDirection.SW, WordDirection.NW,
    ];

    public int Longest => Math.Min(Columns, Rows);

    /// <summary>How many letters the words may have together, so that some room is left between them.</summary>
    public int Letters => Columns * Rows * 5 / 8 + 4;

    public ReadOnlySpan<WordDirection> AllowedDirections => EasiestFirst.AsSpan(0, Directions);

    /// <summary>
    /// The boards of a place grow a little towards its end, and follow the wave of the level types:
    /// a hard level is a step larger, the plain one after it a step smaller.
    /// </summary>
    public static BoardPlan For(Place place, int level, char type)
    {
        var step = place.Size + (2 * level >= place.Levels ? 1 : 0) + type switch { 'A' => -1, 'E' => 1, _ => 0 };
        return Steps[Math.Clamp(step, 0, Steps.Length - 1)];
    }
}
