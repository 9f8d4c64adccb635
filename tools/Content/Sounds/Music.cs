/*
 * Turns tables of chords and melodies into finished stereo loops. Each public method hands a
 * tempo, the strength of its ripples and its bars to Play, which lays them on one timeline: held
 * pads, two low strokes, the chord rippled tone by tone, and the melody. What rings past the last
 * bar is added at the beginning, so the end leads into the start. The room comes before the level,
 * because the level is measured on all that is heard, echo included.
 */
using System;
using System.Collections.Generic;
using static Velk.Content.Sounds.Instruments;

namespace Velk.Content.Sounds;

/// <summary>
/// Calm pieces that begin again without a seam. A bar is written as its chord, lowest tone first,
/// and eight places for the melody, of which a dot keeps silent.
/// </summary>
static class Music
{
    /// <summary>Below every effect, and still there on a laptop.</summary>
    const double Level = -23;

    /// <summary>A quiet morning: the journey's menu.</summary>
    public static Sound Journey() => Play(72, ripples: 0.3,
        ("D3 A3 D4 F#4 E5", "F#5 . . E5 . . D5 ."),
        ("D3 A3 D4 F#4 E5", "A4 . . . . . . ."),
        ("B2 F#3 D4 F#4 A4", "D5 . . E5 . . F#5 ."),
        ("B2 F#3 D4 F#4 A4", "B4 . . . . . . ."),
        ("G2 D3 B3 D4 F#4", "G5 . . F#5 . . D5 ."),
        ("E3 B3 D4 G4 F#4", "E5 . . . G5 . . ."),
        ("A2 E3 D4 E4 G4", "E5 . . D5 . . E5 ."),
        ("A2 E3 C#4 E4 A4", "A4 . . . . . C#5 ."),
        ("G2 D3 B3 D4 F#4", "D5 . . . B5 . A5 ."),
        ("F#3 C#4 E4 A4 C#5", "A5 . . F#5 . . . ."),
        ("B2 F#3 D4 F#4 A4", "F#5 . . . A5 . F#5 ."),
        ("B2 F#3 D4 E4 A4", "D5 . . E5 . . . ."),
        ("E3 B3 D4 G4 F#4", "G5 . . . F#5 . E5 ."),
        ("G2 D3 B3 D4 A4", "D5 . . B4 . . . ."),
        ("A2 E3 D4 E4 G4", "E5 . . . . . D5 ."),
        ("A2 E3 C#4 E4 B4", "E5 . . . . . . ."));

    /// <summary>Room to think: a level.</summary>
    public static Sound Puzzle() => Play(60, ripples: 0.12,
        ("B2 F#3 A3 D4 E4", "F#5 . . . . . . ."),
        ("G2 D3 A3 B3 F#4", ". . . . D5 . . ."),
        ("D3 A3 E4 F#4 A4", "A4 . . . . . E5 ."),
        ("A2 E3 B3 C#4 E4", ". . . . . . . ."),
        ("B2 F#3 A3 D4 E4", "B4 . . . F#5 . . ."),
        ("G2 D3 A3 B3 F#4", ". . . . . . . ."),
        ("E3 B3 D4 F#4 G4", "G5 . . . . . F#5 ."),
        ("A2 E3 B3 D4 E4", "E5 . . . . . . ."),
        ("D3 A3 C#4 F#4 E4", ". . . . A5 . . ."),
        ("G2 D3 A3 B3 F#4", "F#5 . . . . . . ."),
        ("E3 B3 D4 F#4 G4", ". . . . B4 . D5 ."),
        ("F#3 C#4 E4 A4 B4", ". . . . . . . ."),
        ("G2 D3 A3 B3 F#4", "D5 . . . . . . ."),
        ("E3 B3 D4 F#4 G4", ". . . . E5 . . ."),
        ("A2 E3 B3 D4 E4", ". . . . . . . ."));

    /// <summary>Water that hardly moves: a level.</summary>
    public static Sound Lagoon() => Play(56, ripples: 0.16,
        ("G2 D3 B3 D4 F#4", "B4 . . . . . D5 ."),
        ("G2 D3 A3 D4 F#4", ". . . . F#5 . . ."),
        ("D3 A3 D4 E4 F#4", "E5 . . . . . . ."),
        ("D3 A3 D4 F#4 A4", ". . . . A4 . B4 ."),
        ("E3 B3 D4 G4 B4", "D5 . . . . . . ."),
        ("E3 B3 E4 F#4 G4", ". . . . G5 . F#5 ."),
        ("A2 E3 D4 E4 A4", "E5 . . . . . . ."),
        ("A2 E3 C#4 E4 A4", ". . . . . . . ."),
        ("G2 D3 B3 D4 F#4", "F#5 . . . . . E5 ."),
        ("F#3 C#4 E4 A4 C#5", ". . . . C#5 . . ."),
        ("B2 F#3 D4 F#4 A4", "D5 . . . . . B4 ."),
        ("B2 F#3 C#4 D4 F#4", ". . . . . . . ."),
        ("E3 B3 D4 G4 F#4", "B4 . . . D5 . . ."),
        ("A2 E3 B3 C#4 E4", "C#5 . . . . . . ."),
        ("D3 A3 E4 F#4 A4", "A4 . . . . . . ."),
        ("D3 A3 D4 F#4 B4", ". . . . . . . ."));

    /// <summary>Leaves and a little sun: a level.</summary>
    public static Sound Orchard() => Play(66, ripples: 0.18,
        ("D3 A3 D4 F#4 A4", "F#5 . . A5 . . . ."),
        ("A2 E3 C#4 E4 B4", ". . . . E5 . . ."),
        ("B2 F#3 D4 F#4 A4", "D5 . . F#5 . . . ."),
        ("G2 D3 B3 D4 A4", ". . . . B4 . . ."),
        ("D3 A3 D4 F#4 A4", "A4 . . D5 . . E5 ."),
        ("E3 B3 D4 G4 B4", "G5 . . . . . . ."),
        ("A2 E3 D4 E4 G4", ". . F#5 . E5 . . ."),
        ("A2 E3 C#4 E4 A4", ". . . . . . . ."),
        ("G2 D3 B3 D4 F#4", "B5 . . A5 . . . ."),
        ("D3 A3 D4 F#4 A4", ". . . . F#5 . . ."),
        ("E3 B3 D4 G4 F#4", "G5 . . E5 . . . ."),
        ("F#3 C#4 E4 A4 C#5", ". . . . C#5 . . ."),
        ("G2 D3 B3 D4 A4", "D5 . . . . . B4 ."),
        ("A2 E3 D4 E4 B4", ". . . . E5 . . ."));

    /// <summary>An evening with lights on the river: a level.</summary>
    public static Sound Lanterns() => Play(54, ripples: 0.14,
        ("B2 F#3 D4 F#4 C#5", "D5 . . . . . . ."),
        ("F#3 C#4 E4 A4 C#5", ". . . . F#5 . . ."),
        ("G2 D3 B3 D4 F#4", "E5 . . . . . D5 ."),
        ("D3 A3 E4 F#4 A4", ". . . . . . . ."),
        ("E3 B3 D4 F#4 G4", "B4 . . . E5 . . ."),
        ("B2 F#3 D4 F#4 A4", ". . . . . . . ."),
        ("G2 D3 B3 D4 A4", "F#5 . . . . . G5 ."),
        ("A2 E3 D4 E4 B4", "E5 . . . . . . ."),
        ("B2 F#3 D4 F#4 A4", ". . . . A5 . . ."),
        ("F#3 C#4 E4 A4 B4", "F#5 . . . . . . ."),
        ("G2 D3 B3 D4 F#4", ". . . . D5 . E5 ."),
        ("D3 A3 D4 F#4 A4", "F#5 . . . . . . ."),
        ("E3 B3 D4 G4 B4", ". . . . B4 . . ."),
        ("A2 E3 C#4 E4 B4", "C#5 . . . . . . ."));

    /// <summary>
    /// A chord needs five tones, because the ripple reaches for the fifth. A melody wants eight
    /// places; a ninth would fall into the next bar. The ripples value scales the mallet's volumes:
    /// 0.3 gives 0.3 at the loudest place and 0.12 at the softest.
    /// </summary>
    static Sound Play(double beatsPerMinute, double ripples, params (string Chord, string Melody)[] bars)
    {
        // Half a beat in seconds. At 60 beats a minute it is 0.5, so a bar of eight steps lasts 4
        // seconds and the 15 bars of Puzzle fill one minute.
        var step = 30 / beatsPerMinute;
        var piece = new Sound(bars.Length * 8 * step, loops: true);
        // Delegates made from the same static method are equal, so the instrument can be part of
        // the key.
        var tones = new Dictionary<(Func<string, float[]>, string), float[]>();

        for (var bar = 0; bar < bars.Length; bar++)
        {
            var start = bar * 8 * step;
            var chord = bars[bar].Chord.Split(' ');
            // Starts at 1, since the lowest tone is left to the felt strings. A pad lasts 1.6
            // seconds longer than its bar and fades while the next bar's pads rise; the two curves
            // add up to one, so no gap opens between chords. The four tones are panned to -0.375,
            // -0.125, 0.125 and 0.375.
            for (var i = 1; i < chord.Length; i++)
                piece.Add(start, Pad(chord[i], 8 * step, 1.6), 0.09, (i - 2.5) * 0.25);
            // The lowest tone falls on step 0, which the ripple leaves free, and the second tone
            // answers more softly on step 5.
            piece.Add(start, Tone(Felt, chord[0]), 0.5).Add(start + 5 * step, Tone(Felt, chord[1]), 0.2);

            // The chord once more, tone by tone, like light on water.
            foreach (var (place, tone, volume) in new[] { (1, 1, 0.6), (2, 2, 0.8), (3, 3, 0.7), (4, 4, 1), (5, 3, 0.5), (6, 2, 0.6), (7, 3, 0.4) })
                piece.Add(start + place * step + place % 2 * 0.012, Tone(Mallet, chord[tone]), ripples * volume, place % 2 == 0 ? -0.4 : 0.4);

            var melody = bars[bar].Melody.Split(' ');
            // A tone's place is the step it starts on, and it rings on over the dots that follow.
            // Exactly one blank must part the entries: two in a row give an empty entry, which
            // would be taken for a note and fail in Pitch.Of.
            for (var place = 0; place < melody.Length; place++)
            {
                if (melody[place] != ".")
                    piece.Add(start + place * step + 0.008, Tone(Felt, melody[place]), 0.34, 0.1);
            }
        }
        // The level moves the whole piece by one factor, so only the ratios between the volumes
        // above matter, not their size.
        return piece.InRoom(0.9, 0.9).AtMeanLevel(Level);

        // Computes a note once for each instrument and then hands out the same array again. That
        // works because Add only reads it; whoever changes a returned tone changes all its later
        // uses.
        float[] Tone(Func<string, float[]> instrument, string note)
        {
            if (!tones.TryGetValue((instrument, note), out var tone))
                tones[(instrument, note)] = tone = instrument(note);
            return tone;
        }
    }
}
