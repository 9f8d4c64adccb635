/*
 * Makes an echo one sample at a time out of delay lines. Next feeds the input to all long lines
 * side by side, then sends their sum through the short ones in turn. The lines remember earlier
 * samples, so a Room serves one channel, fed in order, and it returns the echo without the input.
 */
using System;

namespace Velk.Content.Sounds;

/// <summary>The soft echo of a small hall: a few long echoes at once, each duller every time it returns, blurred by two short ones.</summary>
sealed class Room
{
    readonly Echo[] _echoes;
    readonly Echo[] _blurs;

    public Room(double size, int spread)
    {
        // Lengths count samples: 1215 is about 25 ms. A size of 0.9 gives a feedback of 0.952; at
        // 1 or more the echo would no longer die away.
        _echoes = Array.ConvertAll([1215, 1293, 1391, 1476, 1548, 1623], length => new Echo(length + spread, (float)(0.7 + 0.28 * size)));
        _blurs = Array.ConvertAll([605, 480], length => new Echo(length + spread, 0.5f));
    }

    public float Next(float input)
    {
        var sum = 0f;
        foreach (var echo in _echoes)
            sum += echo.Ring(input * 0.05f);
        foreach (var blur in _blurs)
            sum = blur.Blur(sum);
        return sum;
    }

    sealed class Echo(int length, float feedback)
    {
        const float Dullness = 0.35f;

        readonly float[] _line = new float[length];
        int _at;
        float _dull;

        public float Ring(float input)
        {
            var heard = _line[_at];
            _dull = heard * (1 - Dullness) + _dull * Dullness;
            Put(input + _dull * feedback);
            return heard;
        }

        public float Blur(float input)
        {
            var heard = _line[_at];
            Put(input + heard * feedback);
            return heard - input;
        }

        /// <summary>
        /// Overwrites the slot just read, so a value comes back after exactly one length of the
        /// line.
        /// </summary>
        void Put(float value)
        {
            _line[_at] = value;
            _at = _at + 1 == _line.Length ? 0 : _at + 1;
        }
    }
}
