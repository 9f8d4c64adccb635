/*
 * Checks how a daily level is read: the words of a record must agree with the hidden pieces of its
 * quote, and a date must lead to its entry in a monthly file. Load and the date test register
 * texts as resources and let DailyLevelDataLoader look them up, while the cut-off test hands text
 * straight to the parser. Registered texts outlive a test, so Dispose unloads the paths used here.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Velk.Board.Levels;
using Velk.Board.Words;
using Velk.Modes.Daily;
using Xunit;

namespace Velk.Tests.Game.Modes.Daily;

public sealed class DailyLevelTests : IDisposable
{
    /// <summary>What these tests have put there must not be found by the next.</summary>
    public void Dispose()
    {
        // A path that a new test registers has to be added to this list.
        foreach (var path in new[] { AlphabetService.RESOURCE_PATH, "DailyLevelData/english/may_0", "DailyLevelData/dailyish/march_0" })
            Resources.Unload<string>(path);
    }

    [Fact]
    public void A_word_is_shown_as_the_quote_writes_it()
    {
        // The quote is split at blanks and counted from zero: 'café,' is piece 2, the first 'time'
        // is 3 and the ellipsis is 4.
        var level = Load("""{"l":"1","w":"CAFE|0,0|E-TIME|1,0|E","s":"5x5","c":"Ann","q":"At the café, time … time!","h":[2,3,4]}""");

        // The accent comes from the quote, while the word to be found on the board stays CAFE.
        Assert.Equal(["CAFÉ", "TIME"], level.Words.Select(word => word.AccentedDisplay));
        Assert.Equal(["CAFE", "TIME"], level.Words.Select(word => word.Word));
        Assert.Equal([2, 3], level.HiddenWordIndices);   // the fourth piece holds no letters
        Assert.Equal(("Ann", 0, 0), (level.CategoryName, level.SectionId, level.CategoryType));
    }

    /// <summary>
    /// The cases are an index past the end, a hidden token without a word, a word without a hidden
    /// token, characters outside the alphabet, a word beside its reverse, and a stray dot. The dot
    /// stays in the listed word, so CAT from the quote does not match it and both sides are
    /// reported.
    /// </summary>
    [Theory]
    [InlineData("CAT|0,0|E", "cat", "0,7", "hidden index 7 out of range (quote has 1 tokens)")]
    [InlineData("CAT|0,0|E", "cat dog", "0,1", "hidden token at index 1 ('dog' → 'DOG') has no matching word in level word list")]
    [InlineData("cat|0,0|E", "cat", "", "word 'cat' in word list has no matching hidden index")]
    [InlineData("CAFÉ|0,0|E-C4T|1,0|E", "café", "",
        "word 'CAFÉ' contains accented char 'É' (board allows only unaccented); word 'C4T' contains non-alphabet char '4'; "
        + "word 'CAFÉ' in word list has no matching hidden index; word 'C4T' in word list has no matching hidden index")]
    [InlineData("CAT|0,0|E-TAC|1,0|E", "cat tac", "0,1",
        "word 'CAT' and its reverse 'TAC' both present in word list (reverse duplicates not allowed)")]
    [InlineData("CAT.|0,0|E", "cat", "0", "word 'CAT.' contains non-alphabet char '.'; "
        + "hidden token at index 0 ('cat' → 'CAT') has no matching word in level word list; "
        + "word 'CAT.' in word list has no matching hidden index")]   // there are no best words here
    public void A_quote_and_a_board_that_do_not_fit_are_refused_with_every_problem(string words, string quote, string hidden, string problems)
    {
        var error = Assert.Throws<LevelDataParseException>(
            () => Load($$"""{"l":"5","w":"{{words}}","s":"5x5","q":"{{quote}}","h":[{{hidden}}]}"""));

        // The problems are joined into one message, so the test fixes their order as well as their
        // wording.
        Assert.Equal("DailyLevel 5: " + problems, error.Message);
    }

    [Fact]
    public void Each_day_has_its_entry_and_odd_years_fall_back_to_the_files_of_even_ones()
    {
        // 2026 reads this file directly. 2027 looks for march_1 first, which is not registered,
        // and then takes this one.
        Resources.Register("DailyLevelData/dailyish/march_0", File(28));
        var language = new OneLanguage(Language.English, "dailyish");
        DailyLevelDataLoader For(int year, int month, int day) =>
            new DailyLevelDataLoader().WithServices(new DailySession(new(year, month, day)), language);

        Assert.Equal(14, For(2026, 3, 14).GetCurrentLevel().LevelId);
        Assert.Equal(14, For(2027, 3, 14).GetCurrentLevel().LevelId);
        // 30 March is index 29, while 28 entries end at index 27.
        Assert.Equal(
            "Daily level index 29 out of range for march_0 (size 28).",
            Assert.Throws<LevelDataParseException>(() => For(2026, 3, 30).GetCurrentLevel()).Message);
        // Nothing is registered for May, so the message has to name both the odd year's own file
        // and the fallback.
        Assert.Equal(
            "Daily level file not found: DailyLevelData/dailyish/may_1.txt and fallback DailyLevelData/dailyish/may_0.txt "
            + "(variant 'dailyish' also missing).",
            Assert.Throws<LevelDataParseException>(() => For(2027, 5, 1).GetCurrentLevel()).Message);
    }

    [Fact]
    public void A_file_cut_off_anywhere_gives_a_message_or_no_levels()
    {
        var text = File(1);

        // Begins with the empty text and grows by one character, so the cuts fall inside keys,
        // strings and brackets alike.
        for (var length = 0; length < text.Length - 1; length++)
        {
            var error = Record.Exception(() => DailyLevelDataParser.Parse(text[..length]));
            // Another kind of exception, such as an index out of range, fails the test and is
            // shown with the text that caused it.
            Assert.True(error is null or LevelDataParseException, $"{text[..length]}: {error}");
        }
    }

    static string File(int days) => $"[{string.Join(',', Enumerable.Range(1, days).Select(Day))}]";

    /// <summary>
    /// A record that passes the checks: token 1 is 'cat.', which loses its dot and matches CAT. The
    /// level number equals the day, which lets the date test tell the entries apart.
    /// </summary>
    static string Day(int day) => $$"""{"l":"{{day}}","w":"CAT|0,0|E","s":"3x3","q":"A cat.","h":[1]}""";

    /// <summary>
    /// Both texts must be registered before the loader asks for them. 2026 is even, so 1 May is the
    /// first entry of may_0, and the alphabet folds é to e so that café can match CAFE.
    /// </summary>
    static DailyLevelData Load(string record)
    {
        Resources.Register(AlphabetService.RESOURCE_PATH, """
            [{"id":"EN","Alphabet":"ABCDEFGHIJKLMNOPQRSTUVWXYZ","AlphabetLower":"abcdefghijklmnopqrstuvwxyz",
              "AccentedLower":"é","AccentedUpper":"É","WordHollinMap":"é=e"}]
            """);
        Resources.Register("DailyLevelData/english/may_0", $"[{record}]");
        return new DailyLevelDataLoader().WithServices(new DailySession(new(2026, 5, 1)), new AlphabetService()).GetCurrentLevel();
    }
}
