using System;
using System.Collections.Generic;

namespace Velk.Content.Sounds;

/// <summary>How loud a sound is to the ear, which hears high tones better than low ones (the K weighting of ITU-R BS.1770).</summary>
static class Loudness
{
    /// <summary>A twentieth of a second: what the ear takes as one moment.</summary>
    const int Moment = Sound.Rate / 20;

    /// <summary>The loudest moment, in decibels.</summary>
    public static double OfLoudestMoment(params IReadOnlyList<float[]> channels)
    {
        var heard = Heard(channels);
        var loudest = 1e-12;
        for (var start = 0; start < heard.Length; start += Moment / 2)
            loudest = Math.Max(loudest, Sum(heard, start, Math.Min(start + Moment, heard.Length)) / Moment);
        return 10 * Math.Log10(loudest);
    }

    /// <summary>The whole piece, in decibels.</summary>
    public static double OfAll(params IReadOnlyList<float[]> channels)
    {
        var heard = Heard(channels);
        return 10 * Math.Log10(Math.Max(1e-12, Sum(heard, 0, heard.Length) / heard.Length));
    }

    /// <summary>The share of what is heard that lies between 2 and 5 kHz, where the ear is hurt first.</summary>
    public static double Harshness(params IReadOnlyList<float[]> channels)
    {
        double all = 0, harsh = 0;
        foreach (var channel in channels)
        {
            var band = Array.ConvertAll(channel, static sample => (double)sample);
            all += Sum(band, 0, band.Length);
            // Twice, so that what lies beside the band counts little.
            for (var i = 0; i < 2; i++)
            {
                Filter.HighPass(2000).Apply(band);
                Filter.LowPass(5000).Apply(band);
            }
            harsh += Sum(band, 0, band.Length);
        }
        return harsh / Math.Max(all, 1e-12);
    }

    /// <summary>The power of both ears together, sample by sample.</summary>
    static double[] Heard(IReadOnlyList<float[]> channels)
    {
        var power = new double[channels[0].Length];
        foreach (var channel in channels)
        {
            var weighted = Array.ConvertAll(channel, static sample => (double)sample);
            // The head makes high tones louder, and hardly anybody hears the lowest.
            new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585).Apply(weighted);
            new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621).Apply(weighted);
            for (var i = 0; i < power.Length; i++)
                power[i] += weighted[i] * weighted[i] / channels.Count;
        }
        return Array.ConvertAll(power, Math.Sqrt);
    }

    static double Sum(double[] samples, int from, int to)
    {
        var sum = 0.0;
        for (var i = from; i < to; i++)
            sum += samples[i] * samples[i];
        return sum;
    }

    /// <summary>Takes tones away or brings them out, each sample out of the two before it.</summary>
    readonly record struct Filter(double B0, double B1, double B2, double A1, double A2)
    {
        public static Filter HighPass(double hz) => Pass(hz, static cos => ((1 + cos) / 2, -(1 + cos)));

        public static Filter LowPass(double hz) => Pass(hz, static cos => ((1 - cos) / 2, 1 - cos));

        public void Apply(double[] samples)
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
            for (var i = 0; i < samples.Length; i++)
            {
                var (x, y) = (samples[i], B0 * samples[i] + B1 * x1 + B2 * x2 - A1 * y1 - A2 * y2);
                (x2, x1, y2, y1) = (x1, x, y1, y);
                samples[i] = y;
            }
        }

        static Filter Pass(double hz, Func<double, (double Outer, double Inner)> kind)
        {
            var (sin, cos) = Math.SinCos(2 * Math.PI * hz / Sound.Rate);
            var width = sin / Math.Sqrt(2);
            var (outer, inner) = kind(cos);
            return new(outer / (1 + width), inner / (1 + width), outer / (1 + width), -2 * cos / (1 + width), (1 - width) / (1 + width));
        }
    }
}
