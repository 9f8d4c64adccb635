using System;

namespace Tervin.Palvo.Tools;

/// <summary>A second, independent generator with 48 bits of state.</summary>
public sealed class RandomJava
{
    const ulong Multiplier = 0x5DEECE66D;
    const ulong Addend = 0xB;
    const ulong Mask = (1UL << 48) - 1;

    ulong _seed;

    public RandomJava(ulong seed) => _seed = (seed & Mask) ^ Multiplier;

    /// <summary>A number from 0 up to, but without, <paramref name="n"/>.</summary>
    public int NextInt(int n)
    {
        if (n <= 0)
            throw new ArgumentException("n must be positive");
        if ((n & -n) == n)
            return (int)((n * (long)Next(31)) >> 31);
        while (true)
        {
            var bits = (int)Next(31);
            var value = bits % n;
            // Negative in the last, incomplete block below 2^31, whose numbers would come too often.
            if (unchecked(bits - value + (n - 1)) >= 0)
                return value;
        }
    }

    uint Next(int bits)
    {
        _seed = unchecked(_seed * Multiplier + Addend) & Mask;
        return (uint)(_seed >> (48 - bits));
    }
}
