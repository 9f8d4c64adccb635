using System;

namespace Velk.Content.Sounds;

/// <summary>Names of tones, such as "F#4".</summary>
static class Pitch
{
    /// <summary>The five tones that always sound well together in our key, D major, climbing from the board's lowest letter.</summary>
    public static readonly string[] Ladder = ["D4", "E4", "F#4", "A4", "B4", "D5", "E5", "F#5", "A5", "B5", "D6", "E6"];

    public static double Of(string note)
    {
        var white = "C D EF G A B".IndexOf(note[0], StringComparison.Ordinal);
        if (white < 0)
            throw new ArgumentException($"\"{note}\" is no tone: they are called C, D, E, F, G, A and B, with their octave.");
        var step = white + (note[1] == '#' ? 1 : 0);
        var octave = note[^1] - '0';
        return 440 * Math.Pow(2, octave - 4 + (step - 9) / 12.0);
    }
}
