using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Dice that roll the same numbers from the same seed on every device.</summary>
public abstract class SeededDice
{
    const ulong MULTIPLIER = 6364136223846793005;
    const ulong SHIFTED_INCREMENT = 721347520444481703;
    const double NORMALIZER_CONSTANT = 2.3283064370807974e-10;
    const int PERCENTAGE_RESOLUTION = 10000;

    ulong _state;
    ulong _increment;

    protected SeededDice() : this(GuidBasedSeed(), SHIFTED_INCREMENT)
    {
    }

    protected SeededDice(int seed) : this(unchecked((ulong)(long)seed), SHIFTED_INCREMENT)
    {
    }

    SeededDice(ulong seed, ulong sequence) => Initialize(seed, sequence);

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
