/*
 * Checks how a daily quote becomes rich text with gaps for its hidden words, whether a year of
 * quotes fits its label in the catalogued languages, and how the ring of a month is computed.
 * DailyQuoteRenderer wraps a hidden word in a link, the label's layout reports these links, and
 * DailyWordListWordView draws strokes for them, whose distances CanBeCounted measures.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.Words;
using Velk.Modes.Daily;
using Xunit;

namespace Velk.Tests.Game.Modes.Daily;

public sealed class DailyQuoteTests
{
    /// <summary>
    /// Folding é to e is what lets café in a quote match the found word CAFE.
    /// </summary>
    static readonly AlphabetEntry English = new(
        "ABCDEFGHIJKLMNOPQRSTUVWXYZ", "abcdefghijklmnopqrstuvwxyz", "é", "É",
        new Dictionary<char, char> { ['é'] = 'e', ['É'] = 'E' }, [], "", new Dictionary<char, string>());

    /// <summary>
    /// The link carries the token's index. Two blanks in a row leave an empty token, so café is 2
    /// and the dash is 3, which has no letters and stays plain. WORLD is not found yet and is
    /// transparent; CAFÉ is found and takes the colour passed in. Text without hidden words is left
    /// as it stands, even '&lt;b'.
    /// </summary>
    [Theory]
    [InlineData("Go out, \"world\",", "Go out, \"<size=112%><b><color=#00000000><link=\"h2\">WORLD</link></color></b></size>\",", 2)]
    [InlineData("A  café -", "A  <size=112%><b><color=#FF><link=\"h2\">CAFÉ</link></color></b></size> -", 2, 3)]
    [InlineData("plain <b", "plain <b")]
    public void Hidden_words_keep_their_place_and_their_punctuation(string quote, string rich, params int[] hidden)
    {
        var level = new DailyLevelData(1, 5, 5, "", [], quote, hidden);
        Assert.Equal(rich, new DailyQuoteRenderer(English).Build(level, new HashSet<string> { "CAFE" }, "#FF"));
    }

    [Fact]
    public void Every_saying_of_the_year_fits_above_the_board_with_all_its_words()
    {
        using var program = new HeadlessProgram();
        var label = new SceneObject("Saying").Add<Label>();
        foreach (var entry in LanguageCatalogProvider.Load().Entries)
        {
            var alphabets = new AlphabetService();
            Assert.True(alphabets.TryGetAlphabetEntry(entry.DictionaryKey, out var alphabet));
            var renderer = new DailyQuoteRenderer(alphabet);
            // 2028 is a leap year, which brings in 29 February, and an even one, so the 366 levels
            // come from the files of even years.
            for (var day = new DateTime(2028, 1, 1); day.Year == 2028; day = day.AddDays(1))
            {
                var loader = new DailyLevelDataLoader().WithServices(new DailySession(day), new OneLanguage(entry.Language, entry.BaseFolderKey), alphabets);
                var level = loader.GetCurrentLevel();
                // The size depends on the length: 84 characters are measured at 19.5, and 85 at
                // 17.5.
                label.Style = Lettering.Label with { Size = level.Quote!.Length < 85 ? 19.5f : 17.5f, Weight = 700 };
                label.SetTextRtl(renderer.Build(level, new HashSet<string>(), "#000000FF"), entry.Language);
                label.InEvenRows(336);

                Assert.True(label.Layout.Lines.Count <= 4, $"In {entry.DisplayName}, {day:d MMMM} needs {label.Layout.Lines.Count} rows.");
                // The strokes are drawn from the links, so a word without its link would have no
                // place in the saying.
                Assert.Equal(level.Words.Count, label.Layout.Links.Count);
                Assert.True(CanBeCounted(label), $"In {entry.DisplayName}, two words of {day:d MMMM} look like one.");
            }
        }
    }

    /// <summary>
    /// From 8 to 11 the gift at 10 is reached, so the ring runs from 0.8 and stops at 1. 25 to 28
    /// is measured against 30. At 120 the last gift is already behind: the stage is -1, and the
    /// ring is full without counting as filled by this puzzle.
    /// </summary>
    [Theory]
    [InlineData(8, 11, 0, 0.8f, 1f, true)]
    [InlineData(25, 28, 1, 25 / 30f, 28 / 30f, false)]
    [InlineData(120, 123, -1, 1f, 1f, false)]
    public void The_ring_of_a_month_closes_at_the_next_gift(int before, int after, int stage, float start, float target, bool isFilled)
    {
        var stages = new[] { 10, 30, 60, 120 }.Select(amount => new StageConfig { RequiredItems = amount }).ToArray();
        Assert.Equal(new(stage, start, target, isFilled), DailyPuzzleEndGameProgress.Compute(before, after, stages));
    }

    /// <summary>Whether the strokes of neighbouring words lie farther apart than those of one word.</summary>
    static bool CanBeCounted(Label saying)
    {
        var words = saying.Layout.Links.Select(gap => DailyWordListWordView.Add(saying, gap, new string('A', gap.Count))).ToList();
        // Rounding the height puts strokes of one line into one row despite tiny differences, and
        // the order makes neighbours follow each other.
        var strokes = words.SelectMany(static word => word.Object.AllInChildren<Shape>().Select(stroke => (
            Word: word, Row: MathF.Round(stroke.Transform.Position.Y), Left: stroke.Transform.ToWorld(new(stroke.Transform.Rect.Left, 0)).X,
            Right: stroke.Transform.ToWorld(new(stroke.Transform.Rect.Right, 0)).X))).OrderBy(static stroke => (stroke.Row, stroke.Left)).ToList();
        // Key true holds the distances within a word and false those between words; pairs that
        // cross into another row are dropped. ToLookup measures at once, so the strokes can be
        // destroyed afterwards.
        var gaps = strokes.Zip(strokes.Skip(1)).Where(static pair => pair.First.Row == pair.Second.Row)
            .ToLookup(static pair => pair.First.Word == pair.Second.Word, static pair => pair.Second.Left - pair.First.Right);
        // The same label serves the next day, so these strokes must be gone before it is measured
        // again.
        words.ForEach(static word => word.Object.DestroyNow());
        // Where no two words share a row, nothing can be confused. Otherwise the narrowest
        // distance between words must be more than twice the widest within one: with 4 inside, 9
        // passes and 8 does not.
        return !gaps[false].Any() || gaps[false].Min() > 2 * gaps[true].Max();
    }
}
