using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Palvo.Tools;

/// <summary>The dice of the whole game: the same seed rolls the same numbers on every device.</summary>
public sealed class PCGRandom
{
    const ulong MULTIPLIER = 6364136223846793005;
    const ulong SHIFTED_INCREMENT = 721347520444481703;
    const double NORMALIZER_CONSTANT = 2.3283064370807974e-10;
    const int PERCENTAGE_RESOLUTION = 10000;

    static PCGRandom? _DefaultInstance;

    ulong _state;
    ulong _increment;

    public PCGRandom() : this(GuidBasedSeed(), SHIFTED_INCREMENT)
    {
    }

    public PCGRandom(int seed) : this(unchecked((ulong)(long)seed), SHIFTED_INCREMENT)
    {
    }

    PCGRandom(ulong seed, ulong sequence) => Initialize(seed, sequence);

    /// <summary>For draws that nobody has to repeat.</summary>
    public static PCGRandom Default => _DefaultInstance ??= new PCGRandom();

    /// <summary>A number from <paramref name="min"/> up to, but without, <paramref name="max"/>.</summary>
    public int NextInt(int min, int max)
    {
        var draw = NextUInt32();
        unchecked
        {
            var difference = max - min;
            var width = (uint)(difference < 0 ? -difference : difference);
            var offset = Scale(draw, width);
            // The highest draw of all scales to the width itself, which would be one too far.
            if (offset == width && width > 0)
                offset--;
            return (int)((uint)min + offset);
        }
    }

    /// <summary>A number from 0 up to and with <paramref name="max"/>.</summary>
    public uint NextUInt(uint max) => Scale(NextUInt32(), max);

    /// <summary>A part of one in steps of a ten-thousandth, never one itself.</summary>
    public float NextPercentage() => NextInt(0, PERCENTAGE_RESOLUTION) / (float)PERCENTAGE_RESOLUTION;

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

    // Two products, each rounded on its own and in this order: any other way gives other boards.
    static uint Scale(uint draw, uint width)
    {
        var part = draw * NORMALIZER_CONSTANT;
        return (uint)(part * width);
    }

    void Initialize(ulong seed, ulong initSequence)
    {
        unchecked
        {
            _increment = (initSequence << 1) | 1;
            _state = (_increment + seed) * MULTIPLIER + _increment;
        }
    }

    uint NextUInt32()
    {
        unchecked
        {
            var old = _state;
            _state = old * MULTIPLIER + _increment;
            return BitOperations.RotateRight((uint)(((old >> 18) ^ old) >> 27), (int)(old >> 59));
        }
    }

    static ulong GuidBasedSeed()
    {
        var high = (uint)(Environment.TickCount ^ Guid.NewGuid().GetHashCode());
        var low = (uint)(Environment.TickCount ^ Guid.NewGuid().GetHashCode());
        return ((ulong)high << 32) | low;
    }
}
