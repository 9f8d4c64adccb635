using System;
using System.Linq;

namespace Velk.Content.Sounds;

/// <summary>Names of tones, such as "F#4".</summary>
static class Pitch
{
    /// <summary>The five tones that always sound well together in our key, D major, climbing from the board's lowest letter.</summary>
    public static readonly string[] Ladder = ["D4", "E4", "F#4", "A4", "B4", "D5", "E5", "F#5", "A5", "B5", "D6", "E6"];

    /// <summary>The tone that sounds most, of those between D2 and D8.</summary>
    public static string StrongestIn(float[] samples)
    {
        const int lowest = 38, highest = 110;

        return NameOf(Enumerable.Range(lowest, highest - lowest + 1).MaxBy(step => Strength(samples, 440 * Math.Pow(2, (step - 69) / 12.0))));
    }

    public static double Of(string note)
    {
        var white = "C D EF G A B".IndexOf(note[0], StringComparison.Ordinal);
        if (white < 0)
            throw new ArgumentException($"\"{note}\" is no tone: they are called C, D, E, F, G, A and B, with their octave.");
        var step = white + (note[1] == '#' ? 1 : 0);
        var octave = note[^1] - '0';
        return 440 * Math.Pow(2, octave - 4 + (step - 9) / 12.0);
    }

    static string NameOf(int step) => $"{"C C#D D#E F F#G G#A A#B "[(step % 12 * 2)..(step % 12 * 2 + 2)].Trim()}{step / 12 - 1}";

    // How far the samples swing along with a tone (Goertzel's way of asking for a single one).
    static double Strength(float[] samples, double hz)
    {
        var turn = 2 * Math.Cos(2 * Math.PI * hz / Sound.Rate);
        double last = 0, before = 0;
        foreach (var sample in samples)
            (last, before) = (sample + turn * last - before, last);
        return last * last + before * before - turn * last * before;
    }
}
