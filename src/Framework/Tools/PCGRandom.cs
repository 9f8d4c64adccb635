using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Palvo.Tools;

/// <summary>The dice of the whole game: the same seed rolls the same numbers on every device.</summary>
public sealed class PCGRandom : SeededDice
{
    static PCGRandom? _DefaultInstance;

    public PCGRandom()
    {
    }

    public PCGRandom(int seed) : base(seed)
    {
    }

    /// <summary>For draws that nobody has to repeat.</summary>
    public static PCGRandom Default => _DefaultInstance ??= new PCGRandom();

    /// <summary>Shuffles in place, from the end.</summary>
    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i >= 1; i--)
        {
            // The upper end can be drawn, if only once in four billion times.
            var j = Math.Min(NextInt(0, i + 1), i);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
