using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Velk.Content.Sounds;

/// <summary>What was measured of one effect.</summary>
/// <param name="Name">Its path without an ending.</param>
/// <param name="Seconds">How long it rings.</param>
/// <param name="Loudest">Its loudest moment, as the ear weighs it, in decibels.</param>
/// <param name="Peak">The highest sample, in decibels below the most that there is.</param>
/// <param name="Harsh">The share between 2 and 5 kHz.</param>
/// <param name="Tone">The strongest tone.</param>
sealed record SoundMeasure(string Name, double Seconds, double Loudest, double Peak, double Harsh, string Tone);

/// <summary>Measures every effect that was built, so that none falls out: too loud, too soft, or hard on the ear.</summary>
sealed class SoundChecker(string folder)
{
    const double Softest = -20;
    const double Loudest = -15;
    const double HighestPeak = -7;
    const double MostHarsh = 0.35;

    /// <summary>What rounding to 16 bits may change.</summary>
    const double Rounding = 0.05;

    const int HeaderSize = 44;

    public IReadOnlyList<SoundMeasure> Measures { get; } =
        [.. Directory.GetFiles(Path.Combine(folder, "sounds"), "*.wav", SearchOption.AllDirectories).Order(StringComparer.Ordinal).AsParallel().AsOrdered().Select(file => Measure(folder, file))];

    public IEnumerable<string> Check()
    {
        foreach (var sound in Measures)
        {
            if (sound.Loudest is < Softest - Rounding or > Loudest + Rounding)
                yield return $"{sound.Name}: its loudest moment lies at {sound.Loudest:0.0} dB; all others lie between {Softest} and {Loudest}.";
            if (sound.Peak > HighestPeak + Rounding)
                yield return $"{sound.Name}: it peaks at {sound.Peak:0.0} dB, and three at once would clip; stay below {HighestPeak}.";
            if (sound.Harsh > MostHarsh)
                yield return $"{sound.Name}: {sound.Harsh:0 %} of it lie between 2 and 5 kHz, which hurts; {MostHarsh:0 %} are enough.";
        }
    }

    static SoundMeasure Measure(string folder, string file)
    {
        var bytes = File.ReadAllBytes(file).AsSpan(HeaderSize);
        var samples = new float[bytes.Length / 2];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(bytes[(2 * i)..]) / (float)short.MaxValue;
        return new(
            Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'),
            (double)samples.Length / Sound.Rate,
            Loudness.OfLoudestMoment(samples),
            20 * Math.Log10(samples.Max(Math.Abs)),
            Loudness.Harshness(samples),
            Pitch.StrongestIn(samples));
    }
}
