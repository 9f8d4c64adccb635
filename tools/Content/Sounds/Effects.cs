/*
 * Describes the game's short sounds as recipes that are carried out only when called. Each lays
 * notes and noises from Instruments over one another at given moments, most add a room, and all
 * end by setting a level. Run, Fanfare and Coins hold the patterns that would be too long to write
 * out in the table. Run hands back an unfinished sound that its caller completes, while Fanfare
 * and Coins return finished ones. Letter stands outside the table because it depends on an index.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using static Velk.Content.Sounds.Instruments;

namespace Velk.Content.Sounds;

/// <summary>The short sounds, each a recipe to tune. All are in one key, so that any two may meet.</summary>
static class Effects
{
    /// <summary>
    /// The lowest of three levels that all recipes here end on, used for what accompanies play,
    /// such as clicks, coins and single letters. Changing one of the three shifts every sound that
    /// uses it, and so the balance between the groups.
    /// </summary>
    const double Soft = -19.5;
    /// <summary>
    /// Lies 2.5 above Soft. It carries the events the player should notice, such as a found word or
    /// the start of a level.
    /// </summary>
    const double Normal = -17;
    /// <summary>
    /// Lies 1.8 above Normal and is kept for triumphs: the fanfares, a race that is won and the
    /// last gift of the weekly event.
    /// </summary>
    const double Proud = -15.2;

    /// <summary>
    /// The values are functions, so filling the table makes no sound, and each call makes a new
    /// one. A key written twice would not be reported: the later recipe would replace the earlier.
    /// Moments added after a Run are often chosen to meet its notes. In "board/word-found-1" the
    /// four notes start at 0, 0.07, 0.14 and 0.21, and the added D4 starts at 0.21, together with
    /// the last. When the step of such a recipe changes, the added moments must change with it.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Sound>> All = new Dictionary<string, Func<Sound>>
    {
        // The most frequent of all: the same chord, never quite the same way.
        ["board/word-found-1"] = () => Run(0.07, "D5", "F#5", "A5", "D6").Add(0.21, Mallet("D4"), 0.6).InRoom(0.5).AtLevel(Normal),
        ["board/word-found-2"] = () => Run(0.07, "A4", "D5", "F#5", "D6").Add(0.21, Mallet("D4"), 0.6).InRoom(0.5).AtLevel(Normal),
        ["board/word-found-3"] = () => Run(0.07, "D5", "A5", "F#5", "D6").Add(0.21, Mallet("A4"), 0.6).InRoom(0.5).AtLevel(Normal),
        ["board/word-found-4"] = () => Run(0.07, "F#5", "A5", "D6", "A5").Add(0.21, Mallet("D5"), 0.6).InRoom(0.5).AtLevel(Normal),
        ["board/word-landed"] = () => new Sound(1).Add(0, Mallet("A5"), 0.7).Add(0.03, Mallet("D6"), 0.5).InRoom(0.3).AtLevel(Soft),
        ["board/word-again"] = () => new Sound(1).Add(0, Mallet("E5")).Add(0.1, Mallet("E5"), 0.6).InRoom(0.2).AtLevel(Soft),
        ["board/word-wrong"] = () => new Sound(0.6).Add(0, Knock("D4")).Add(0.09, Knock("B3"), 0.7).InRoom(0.15).AtLevel(Soft),
        ["board/word-extra"] = () => Run(0.06, "A5", "B5", "D6").Add(0.12, Bell("A6"), 0.25).InRoom(0.5).AtLevel(Normal),
        ["board/praise"] = () => Run(0.05, "F#5", "A5", "D6", "F#6").Add(0.15, Bell("D6"), 0.25).InRoom(0.5).AtLevel(Soft),
        ["board/letter-placed"] = () => new Sound(0.5).Add(0, Knock("A4")).Add(0, Mallet("A4"), 0.4).InRoom(0.15).AtLevel(Soft),

        ["level/start"] = () => Run(0.11, "D4", "A4", "D5", "F#5").InRoom(0.6).AtLevel(Normal),
        ["level/complete"] = () => Fanfare(),
        ["level/set-complete"] = () => Fanfare((1.68, "G3 D4 B4 G5"), (1.96, "A3 E4 C#5 A5"), (2.36, "D3 A3 D4 A4 D5 F#5 A5 D6")),
        ["level/new-place"] = () => new Sound(2.4).Add(0, Air(260, 1900, 0.6), 0.6).Add(0, Pad("D4", 0.6, 0.4), 0.25).Add(0.35, Bell("A5"), 0.3).Add(0.48, Bell("D6"), 0.35).InRoom(0.7).AtLevel(Normal),

        ["ui/click"] = () => new Sound(0.4).Add(0, Knock("D5")).Add(0, Knock("A5"), 0.35).InRoom(0.1).AtLevel(Soft),
        ["ui/popup-in"] = () => new Sound(0.8).Add(0, Air(500, 1600, 0.28), 0.5).Add(0.12, Mallet("A4"), 0.35).Add(0.17, Mallet("D5"), 0.35).InRoom(0.3).AtLevel(Soft),
        ["ui/popup-out"] = () => new Sound(0.7).Add(0, Air(1500, 450, 0.22), 0.5).Add(0.05, Mallet("A4"), 0.25).InRoom(0.2).AtLevel(Soft),
        ["ui/page-open"] = () => Run(0.08, "D5", "E5", "A5").Add(0, Air(400, 1800, 0.5), 0.4).InRoom(0.5).AtLevel(Normal),
        ["ui/offer"] = () => Run(0.09, "F#4", "A4", "D5", "E5").Add(0, Air(300, 1400, 0.45), 0.3).Add(0.32, Bell("A5"), 0.3).InRoom(0.6).AtLevel(Normal),
        ["ui/progress"] = () => Run(0.11, Pitch.Ladder[2..9]).InRoom(0.3).AtLevel(Soft),
        ["ui/progress-full"] = () => Run(0.08, "A5", "D6").Add(0.08, Bell("D6"), 0.4).InRoom(0.5).AtLevel(Normal),

        ["rewards/coin"] = () => new Sound(0.8).Add(0, Coin("F#6")).Add(0.06, Coin("A6"), 0.8).InRoom(0.25).AtLevel(Soft),
        ["rewards/coins"] = Coins,
        ["rewards/coins-shown"] = () => new Sound(1.4).Add(0, Knock("D4"), 0.6).Add(0.05, Coin("F#6"), 0.5).Add(0.12, Coin("A6"), 0.4).Add(0.1, Bell("A5"), 0.3).InRoom(0.4).AtLevel(Soft),
        ["rewards/stamp"] = () => new Sound(0.7).Add(0, Knock("B3")).Add(0.01, Knock("G4"), 0.4).Add(0.02, Mallet("D5"), 0.3).InRoom(0.2).AtLevel(Soft),
        ["rewards/claim"] = () => Run(0.07, "F#5", "A5", "D6").Add(0.14, Bell("F#6"), 0.25).Add(0.2, Coin("A6"), 0.2).InRoom(0.5).AtLevel(Normal),
        ["rewards/reward"] = () => Run(0.09, "D5", "A5", "F#5", "D6").Add(0.27, Bell("D6"), 0.5).Add(0.36, Bell("A6"), 0.25).InRoom(0.6).AtLevel(Normal),
        ["rewards/gift"] = () => new Sound(1.8).Add(0, Knock("B3")).Add(0.1, Knock("D4")).Add(0.22, Bell("A5"), 0.5).Add(0.3, Bell("D6"), 0.5).InRoom(0.5).AtLevel(Normal),
        ["rewards/purchase"] = () => Run(0.1, "A4", "D5", "F#5").Add(0.3, Coin("F#6"), 0.3).Add(0.36, Coin("A6"), 0.3).InRoom(0.5).AtLevel(Normal),

        ["boosters/hint"] = () => new Sound(1.8).Add(0, Bell("F#5"), 0.6).Add(0.09, Bell("B5"), 0.5).Add(0.18, Bell("D6"), 0.4).InRoom(0.6).AtLevel(Normal),
        ["boosters/magnet"] = () => new Sound(1.4).Add(0, Air(250, 1400, 0.8)).Add(0, Pad("D4", 0.5, 0.25), 0.2).Add(0.7, Mallet("A4"), 0.4).InRoom(0.3).AtLevel(Normal),
        ["boosters/magnet-hum"] = () => new Sound(1.2).Add(0, Pad("A3", 0.7, 0.3), 0.25).Add(0.1, Pad("D4", 0.6, 0.3), 0.2).InRoom(0.3).AtLevel(Soft),
        ["boosters/magnet-end"] = () => new Sound(0.8).Add(0, Knock("A3"), 0.5).Add(0.06, Mallet("D5"), 0.4).InRoom(0.4).AtLevel(Soft),
        ["boosters/offer"] = () => new Sound(1.2).Add(0, Mallet("A4"), 0.5).Add(0.1, Mallet("D5"), 0.5).Add(0.2, Bell("F#5"), 0.3).InRoom(0.4).AtLevel(Soft),
        ["boosters/offer-nod"] = () => new Sound(0.5).Add(0, Knock("A4"), 0.4).Add(0.08, Knock("A4"), 0.3).InRoom(0.2).AtLevel(Soft),
        ["boosters/flip-lift"] = () => new Sound(0.4).Add(0, Air(500, 1500, 0.15)).InRoom(0.2).AtLevel(Soft),
        ["boosters/flip"] = () => new Sound(0.9).Add(0, Air(700, 2200, 0.28)).Add(0.22, Air(2200, 600, 0.28)).Add(0.5, Knock("E4"), 0.5).InRoom(0.2).AtLevel(Soft),
        ["boosters/firework-up"] = () => new Sound(1.1).Add(0, Air(400, 1900, 0.8)).InRoom(0.3).AtLevel(Soft),
        ["boosters/firework-hit"] = () => new Sound(1.4).Add(0, Knock("A2")).Add(0, Air(3000, 700, 0.5), 0.5).Add(0.05, Bell("D6"), 0.2).InRoom(0.6).AtLevel(Normal),

        ["daily/sun"] = () => Run(0.05, "A5", "D6").Add(0.05, Bell("F#6"), 0.3).Add(0.12, Bell("A6"), 0.2).InRoom(0.5).AtLevel(Soft),

        ["butterfly/start"] = () => new Sound(1.4).Add(0, Air(500, 1900, 0.5), 0.4).Add(0.15, Mallet("A5"), 0.5).Add(0.24, Mallet("D6"), 0.5).Add(0.33, Mallet("B5"), 0.4).InRoom(0.5).AtLevel(Soft),
        ["butterfly/caught"] = () => Run(0.07, "F#5", "A5", "B5", "D6").Add(0.24, Bell("F#6"), 0.3).InRoom(0.5).AtLevel(Normal),
        ["butterfly/gift-ready"] = () => Run(0.1, "A5", "D6").Add(0.15, Bell("A5"), 0.4).InRoom(0.5).AtLevel(Soft),

        ["mission-center/mission-done"] = () => Run(0.06, "A5", "D6").Add(0.02, Air(900, 2400, 0.12), 0.3).Add(0.08, Bell("F#6"), 0.25).InRoom(0.4).AtLevel(Soft),
        ["mission-center/landmark-leaves"] = () => new Sound(0.9).Add(0, Air(400, 2600, 0.5), 0.6).Add(0.05, Mallet("D5"), 0.5).Add(0.2, Mallet("A5"), 0.5).InRoom(0.5).AtLevel(Soft),
        ["mission-center/landmark-stands"] = () => new Sound(1).Add(0, Knock("D3")).Add(0.03, Knock("A2"), 0.6).Add(0.08, Bell("D6"), 0.35).Add(0.16, Bell("F#6"), 0.25).InRoom(0.5).AtLevel(Normal),
        ["mission-center/trail"] = () => Run(0.09, "D5", "E5", "F#5", "A5", "B5", "D6").InRoom(0.5).AtLevel(Soft),
        ["weekly-event/find"] = () => Run(0.05, "D6", "F#6").Add(0, Air(900, 2400, 0.12), 0.25).Add(0.08, Bell("A6"), 0.25).InRoom(0.4).AtLevel(Soft),
        ["weekly-event/kick"] = () => new Sound(0.9).Add(0, Knock("D3")).Add(0.02, Knock("G2"), 0.7).Add(0.04, Air(700, 2000, 0.18), 0.4).Add(0.2, Mallet("D6"), 0.4).InRoom(0.3).AtLevel(Normal),
        ["weekly-event/intro"] = () => Run(0.1, "A4", "D5", "F#5", "E5", "A5").Add(0.4, Bell("D6"), 0.3).InRoom(0.6).AtLevel(Soft),
        ["weekly-event/last-gift"] = () => Run(0.08, "D5", "F#5", "A5", "D6", "F#6").Add(0.32, Bell("A6"), 0.3).Add(0.4, Coin("A6"), 0.25).InRoom(0.6).AtLevel(Proud),

        ["race/start"] = () => new Sound(2).Add(0, Bell("D5"), 0.6).Add(0.28, Bell("D5"), 0.6).Add(0.1, Air(300, 1300, 0.9), 0.4).Add(0.56, Mallet("A5"), 0.4).InRoom(0.6).AtLevel(Normal),
        ["race/won"] = () => Run(0.1, "A4", "D5", "F#5", "A5", "D6").Add(0, Air(400, 1700, 0.5), 0.3).Add(0.4, Bell("D6"), 0.4).Add(0.5, Bell("F#6"), 0.25).InRoom(0.6).AtLevel(Proud),
        ["race/lost"] = () => new Sound(1.4).Add(0, Bell("A4"), 0.5).Add(0.2, Mallet("F#4"), 0.5).Add(0.05, Air(1200, 400, 0.6), 0.3).InRoom(0.5).AtLevel(Soft),

        ["wheel/tick"] = () => new Sound(0.3).Add(0, Knock("F#5")).AtLevel(Soft),
        ["wheel/open"] = () => Run(0.09, "D5", "F#5", "A5").Add(0, Air(1600, 500, 0.45), 0.5).Add(0.42, Knock("B3"), 0.6).InRoom(0.4).AtLevel(Normal),
        ["wheel/upgrade"] = () => Run(0.05, "A5", "D6", "F#6").Add(0, Air(700, 2600, 0.4), 0.3).Add(0.2, Bell("A6"), 0.25).InRoom(0.5).AtLevel(Soft),
        ["wheel/lightning"] = () => new Sound(1.3).Add(0, Air(3200, 900, 0.12)).Add(0.3, Air(3400, 800, 0.12)).Add(0.02, Knock("B2"), 0.6).Add(0.32, Knock("D3"), 0.6).Add(0.05, Bell("F#6"), 0.2).InRoom(0.5).AtLevel(Normal),
        ["wheel/to-gold"] = () => new Sound(2.6).Add(0, Air(300, 2400, 1.1), 0.5).Add(0.2, Pad("D4", 0.9, 0.4), 0.25).Add(0.5, Bell("D6"), 0.3).Add(0.7, Bell("F#6"), 0.3).Add(0.9, Bell("A6"), 0.35).InRoom(0.7).AtLevel(Normal),
        ["wheel/from-gold"] = () => Run(0.09, "A5", "F#5", "D5").Add(0, Air(2000, 400, 0.7), 0.5).InRoom(0.5).AtLevel(Soft),
    };

    /// <summary>One for each letter of a drag.</summary>
    public static Sound Letter(int index) => new Sound(1.3).Add(0, Mallet(Pitch.Ladder[index])).InRoom(0.25).AtLevel(Soft);

    /// <summary>
    /// Plays the notes one after another, each starting a step after the one before, whether or not
    /// that has faded. The result has neither room nor level yet, so the caller can add more and
    /// must finish it with AtLevel. "ui/progress" passes entries 2 to 8 of the ladder, which makes
    /// seven notes, the last at 0.66.
    /// </summary>
    static Sound Run(double step, params string[] notes)
    {
        // The last note starts one step before notes.Length * step, so it has the step and 1.6
        // more to ring out. Four notes at 0.07 give a length of 1.88, with the last one starting
        // at 0.21.
        var sound = new Sound(notes.Length * step + 1.6);
        // Each note is a little stronger than the one before: four notes get 0.75, 0.8125, 0.875
        // and 0.9375, never quite 1. The product 0.25 * i has to come first, because i /
        // notes.Length alone would divide whole numbers and give 0. Add changes the sound it is
        // called on, so its result can be dropped here.
        for (var i = 0; i < notes.Length; i++)
            sound.Add(i * step, Mallet(notes[i]), 0.75 + 0.25 * i / notes.Length);
        return sound;
    }

    /// <param name="ending">Chords that go on where it would end, the last one widest.</param>
    static Sound Fanfare(params (double At, string Notes)[] ending)
    {
        // The length is fixed and does not grow with the ending. The latest chord in use starts at
        // 2.36, which leaves 2.64 for it to fade; a longer ending needs a longer sound.
        var sound = new Sound(5);
        (double, string)[] chords = [(0, "D4 D5"), (0.16, "A4 F#5"), (0.32, "D5 A5"), (0.56, "G4 B4 G5"), (0.8, "A4 E5 A5"), (1.12, "D4 A4 F#5 D6"), .. ending];
        // The ending follows the six common chords, so its times must continue after 1.12 and
        // rise, since the closing bells go by the last entry and not by the latest time.
        foreach (var (at, notes) in chords)
        {
            // Every note sounds twice at the same moment, with the mallet leading and the felt at
            // half its strength beneath. The closing chord of "level/set-complete" has eight notes
            // and so adds sixteen layers.
            foreach (var note in notes.Split(' '))
                sound.Add(at, Mallet(note), 0.5).Add(at, Felt(note), 0.25);
        }
        // Without an ending this is 1.12, and the bells start at 1.12 and 1.24; with the ending of
        // "level/set-complete" they move to 2.36 and 2.48.
        var last = chords[^1].Item1;
        return sound.Add(last, Bell("D6"), 0.2).Add(last + 0.12, Bell("A6"), 0.1).InRoom(0.7).AtLevel(Proud);
    }

    static Sound Coins()
    {
        var sound = new Sound(1.6);
        // A fixed seed makes the scatter repeat, so building the sound again does not shuffle the
        // coins. Each coin draws three times, for its moment, its pitch and its strength, in that
        // order. One draw more or less would change all that follow.
        var chance = new Random(3);
        // Nine coins start 0.065 apart, each late by less than 0.02, so they sound uneven but
        // never change places. The last starts between 0.52 and 0.54, well within the length of
        // 1.6. Strengths lie between 0.5 and 1.
        foreach (var i in Enumerable.Range(0, 9))
            sound.Add(i * 0.065 + chance.NextDouble() * 0.02, Coin(chance.Next(2) == 0 ? "F#6" : "A6"), 0.5 + chance.NextDouble() * 0.5);
        return sound.InRoom(0.3).AtLevel(Normal);
    }
}
