using System;
using System.Linq;

namespace Velk.Content.Sounds;

/// <summary>Stereo samples being put together. In a loop, what rings on past the end is heard at the beginning.</summary>
sealed class Sound(double seconds, bool loops = false)
{
    public const int Rate = 48000;

    const int LongestEcho = 8 * Rate;

    public int Length => Left.Length;

    public float[] Left { get; private set; } = new float[(int)(seconds * Rate)];

    public float[] Right { get; private set; } = new float[(int)(seconds * Rate)];

    /// <summary>Mixes a tone in, at a time in seconds; a pan of -1 is left, 1 is right.</summary>
    public Sound Add(double at, float[] tone, double volume = 1, double pan = 0)
    {
        var (left, right) = ((float)(volume * Math.Sqrt(1 - pan)), (float)(volume * Math.Sqrt(1 + pan)));
        var start = (int)(at * Rate);
        var end = loops ? tone.Length : Math.Min(tone.Length, Length - start);
        for (var i = 0; i < end; i++)
        {
            var place = (start + i) % Length;
            Left[place] += tone[i] * left;
            Right[place] += tone[i] * right;
        }
        return this;
    }

    /// <summary>Lets the sound ring in a room.</summary>
    public Sound InRoom(double amount, double size = 0.75)
    {
        Left = Room(Left, 0);
        Right = Room(Right, loops ? 23 : 0);
        return this;

        float[] Room(float[] dry, int spread)
        {
            var room = new Room(size, spread);
            // A loop begins with the echo of its end.
            for (var i = loops ? Math.Max(0, dry.Length - LongestEcho) : dry.Length; i < dry.Length; i++)
                room.Next(dry[i]);
            return Array.ConvertAll(dry, sample => sample + (float)amount * room.Next(sample));
        }
    }

    /// <summary>Brings the loudest moment to a level in decibels, as the ear weighs it. What knocks hard stays lower, or three at once would clip.</summary>
    public Sound AtLevel(double decibels)
    {
        const double HighestPeak = -7.2;

        // Effects are kept with one channel.
        var mixed = new float[Length];
        for (var i = 0; i < Length; i++)
            mixed[i] = (Left[i] + Right[i]) / 2;
        var peak = 20 * Math.Log10(mixed.Max(Math.Abs));
        return Louder(Math.Min(decibels - Loudness.OfLoudestMoment(mixed), HighestPeak - peak));
    }

    /// <summary>Brings a whole piece to a level in decibels, as the ear weighs it.</summary>
    public Sound AtMeanLevel(double decibels) => Louder(decibels - Loudness.OfAll(Left, Right));

    /// <summary>Cuts the silence at the end off, and lets the last moment fade so that nothing clicks.</summary>
    public Sound Trimmed()
    {
        const int Fade = Rate / 50;
        var end = Length;
        while (end > Fade && Math.Abs(Left[end - 1]) < 0.0005f && Math.Abs(Right[end - 1]) < 0.0005f)
            end--;
        (Left, Right) = (Left[..end], Right[..end]);
        for (var i = 0; i < Fade; i++)
        {
            var share = (float)i / Fade;
            (Left[end - 1 - i], Right[end - 1 - i]) = (Left[end - 1 - i] * share, Right[end - 1 - i] * share);
        }
        return this;
    }

    Sound Louder(double decibels)
    {
        var factor = (float)Math.Pow(10, decibels / 20);
        for (var i = 0; i < Length; i++)
            (Left[i], Right[i]) = (Left[i] * factor, Right[i] * factor);
        return this;
    }
}
