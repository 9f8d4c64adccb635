using System;

namespace Velk.Content.Sounds;

/// <summary>What our sounds are played on. Every call gives one tone, ready to be mixed in.</summary>
static class Instruments
{
    /// <summary>A small wooden bar with a soft stick: the voice of the board.</summary>
    public static float[] Mallet(string note)
    {
        var hz = Pitch.Of(note);
        var ring = 1.1 * Math.Pow(440 / hz, 0.5);
        return Struck(hz, 0.004, (1, 1, ring), (2, 0.16, ring * 0.6), (4, 0.14, ring * 0.25), (9.2, 0.03, 0.06));
    }

    /// <summary>A small bell for gifts and rewards.</summary>
    public static float[] Bell(string note)
    {
        var hz = Pitch.Of(note);
        return Struck(hz, 0.002, (1, 1, 1.6), (2.002, 0.35, 1.1), (3.01, 0.2, 0.6), (5.4, 0.08, 0.25));
    }

    /// <summary>A felt-covered string: melodies and basses of the music.</summary>
    public static float[] Felt(string note)
    {
        var hz = Pitch.Of(note);
        var ring = 3.2 * Math.Pow(440 / hz, 0.35);
        return Struck(hz, 0.012, (1, 1, ring), (2.001, 0.32, ring * 0.7), (3.003, 0.12, ring * 0.45), (4.006, 0.05, ring * 0.3));
    }

    /// <summary>Two thin discs that touch. Low enough to spare the ear, which is hurt first above 2 kHz.</summary>
    public static float[] Coin(string note) => Struck(Pitch.Of(note), 0.002, (1, 1, 0.45), (1.51, 0.25, 0.25), (2.63, 0.1, 0.1));

    /// <summary>A knuckle on a table top.</summary>
    public static float[] Knock(string note) => Struck(Pitch.Of(note), 0.002, (1, 1, 0.16), (1.58, 0.5, 0.1), (2.9, 0.15, 0.04));

    /// <summary>A breath of air that moves from one pitch to another.</summary>
    public static float[] Air(double fromHz, double toHz, double seconds)
    {
        var tone = new float[(int)(seconds * Sound.Rate)];
        var noise = new Random(7);
        double low = 0, band = 0;
        for (var i = 0; i < tone.Length; i++)
        {
            var share = (double)i / tone.Length;
            var hz = fromHz * Math.Pow(toHz / fromHz, share);
            var tightness = 2 * Math.Sin(Math.PI * hz / Sound.Rate);
            low += tightness * band;
            band += tightness * (noise.NextDouble() * 2 - 1 - low - 0.7 * band);
            tone[i] = (float)(band * Math.Pow(Math.Sin(Math.PI * Math.Sqrt(share)), 2));
        }
        return tone;
    }

    /// <summary>A held chord tone that swells and fades.</summary>
    public static float[] Pad(string note, double seconds, double swell)
    {
        var hz = Pitch.Of(note);
        var tone = new float[(int)((seconds + swell) * Sound.Rate)];
        // Three strings that are a hair out of tune make the tone wide and alive.
        foreach (var (ratio, level) in new[] { (0.9985, 0.5), (1, 0.6), (1.0017, 0.5), (2.001, 0.16), (2.9985, 0.05) })
            AddSine(tone, hz * ratio, level, 1);
        for (var i = 0; i < tone.Length; i++)
        {
            var time = (double)i / Sound.Rate;
            var open = Math.Min(1, Math.Min(time, seconds + swell - time) / swell);
            tone[i] *= (float)Math.Pow(Math.Sin(Math.PI / 2 * open), 2);
        }
        return tone;
    }

    // Each part is a pitch told from the lowest one, its volume, and the seconds it takes to become silent.
    static float[] Struck(double hz, double attack, params (double Ratio, double Volume, double Ring)[] parts)
    {
        var tone = new float[(int)(parts[0].Ring * Sound.Rate)];
        foreach (var (ratio, volume, ring) in parts)
        {
            if (hz * ratio < Sound.Rate * 0.4)
                AddSine(tone, hz * ratio, volume, Math.Pow(0.001, 1 / (ring * Sound.Rate)));
        }
        var rise = (int)(attack * Sound.Rate);
        for (var i = 0; i < rise; i++)
            tone[i] *= (float)Math.Pow(Math.Sin(Math.PI / 2 * i / rise), 2);
        return tone;
    }

    // Turning a point step by step gives a sine without computing one for every sample.
    static void AddSine(float[] tone, double hz, double volume, double decay)
    {
        var angle = 2 * Math.PI * hz / Sound.Rate;
        var (sin, cos) = (Math.Sin(angle) * decay, Math.Cos(angle) * decay);
        var (x, y) = (volume, 0.0);
        for (var i = 0; i < tone.Length; i++)
        {
            tone[i] += (float)y;
            (x, y) = (x * cos - y * sin, x * sin + y * cos);
        }
    }
}
