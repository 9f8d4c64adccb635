/*
 * Checks the content that ships and the rules by which levels are made. The shipped boards and
 * titles go through LevelChecker and TitleChecker as they are. The other tests start from
 * SmallJourney, a sound set of sources in a temporary folder, overwrite the files that matter to
 * them, and run the steps or the title checker on it. Those that look at levels build first and
 * then read them back from the built file through Levels.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Velk.Board.Levels;
using Velk.Board.Words;
using Velk.Content;
using Velk.Content.Levels;
using Xunit;

namespace Velk.Tests.Content;

public sealed class LevelTests
{
    /// <summary>
    /// Exactly 30 words, the least that a theme may have: take one out and the themes made of this
    /// list alone no longer build.
    /// </summary>
    const string Words = "anchor beach cliff dune eagle ferry gull harbour island jetty kelp lagoon mast net oar pebble quay reef sail tide "
        + "umbrella vessel wave yacht zone boat crab dock fish wind";

    const int ConsonantsStayOpen = 12;

    [Fact]
    public void Every_board_that_ships_is_sound()
    {
        var checker = new LevelChecker(ContentFolder.Find());

        Assert.Empty(checker.Check());

        // An empty list of faults says little if hardly anything was checked, so the amounts are
        // tested too.
        Assert.True(checker.Languages >= 1);
        Assert.True(checker.Levels >= 500 * checker.Languages, $"{checker.Levels} levels");
        // One saying for each day of a leap year, in each language.
        Assert.Equal(366 * checker.Languages, checker.Sayings);
        Assert.True(checker.BonusBoards >= 150 * checker.Languages, $"{checker.BonusBoards} bonus boards");
    }

    /// <summary>
    /// Each row spoils one file of the small journey. Line and column count from 1: in "boat dok"
    /// on the third line, "dok" begins at column 6. Words are searched in both directions, so
    /// "mural" is refused because it reads "larum" backwards, which holds "rum". "bòat" counts as
    /// "boat" because the alphabet maps ò to o.
    /// </summary>
    [Theory]
    [InlineData("themes/english/sea.txt", "", "(1,1): a theme begins with the titles of its levels; behind an empty line follow its words.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nboat dok\n", "(3,6): \"dok\" is in no word list; is it misspelt?")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nboat level", "(3,6): \"level\" reads the same both ways, so it would be found twice.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\ndrum boat", "(3,1): \"drum\" holds \"rum\", which must never appear.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nmural", "(3,1): \"mural\" holds \"rum\", which must never appear.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nboat boat", "(3,6): \"boat\" stands here twice.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nboat\0", "(3,1): \"boat\0\" may hold nothing but letters of the alphabet.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nBoat bòat", "(3,6): \"bòat\" stands here twice.")]
    [InlineData("themes/english/sea.txt", "By the Sea\n\nboat", "(1,1): a theme needs 30 words or more; this one has 1.")]
    [InlineData("themes/english/hills.txt", "In the Hills", "(1,1): no place in journey/route.txt has this theme yet.")]
    [InlineData("journey/route.txt", "home\n  bay 3 1 see", "(2,11): there is no theme themes/english/see.txt.")]
    [InlineData("journey/route.txt", "home\n  bay three 1 sea", "(2,1): a place is written below its country as: name, number of levels, board size, themes.")]
    [InlineData("journey/route.txt", "home again\n  bay 3 1 sea\nabroad again\n  bay 3 1 sea", "(3,1): the journey begins again with one country only.")]
    [InlineData("journey/route.txt", "home\n  cove 3 1 sea", "(2,1): there is no picture pictures/places/cove.svg.")]
    [InlineData("journey/english.txt", "home | Home\nbay | The Bay", "(2,1): a country is written as: key | name, and a place as: key | name | title | one true sentence")]
    [InlineData("sayings/english/january.txt", "2. The *boat* and the *wind* and the *tide*. — Me", "(1,1): this should be day 1: every day has one line.")]
    [InlineData("sayings/english/january.txt", "1. The *boat* and the *boats* and the *wind*. — Me", "(1,23): \"BOATS\" and \"BOAT\" cannot be told apart.")]
    [InlineData("sayings/english/january.txt", "1. The o'*boat* and the *wind* and the *tide*. — Me", "(1,8): \"OBOAT\" is in no word list; is it misspelt?")]
    [InlineData("sayings/english/january.txt", "1. The *boat* and the *wind* and the *tide*. — Me", "(1,1): the month has 31 days, but 1 sayings.")]
    [InlineData("texts/languages.json", "{ \"french\": \"Français\" }", "(1,3): \"french\" has no words yet: there is no folder words/french.")]
    [InlineData("bonus/english.txt", "boat anchorage", "(1,6): \"anchorage\" is in no word list; is it misspelt?")]
    public void A_damaged_file_is_named_with_its_line(string path, string text, string fault)
    {
        using var content = SmallJourney();
        IContentStep[] steps = [new JourneyStep(), new LevelStep(), new SayingStep(), new BonusStep()];
        // The journey must be sound before it is spoilt, or the fault might come from somewhere
        // else.
        Assert.Empty(content.Build(steps));

        content.With(path, text);

        // Single also fails if the damage brings up a second fault.
        Assert.Equal(path + fault, content.Build(steps).Single());
    }

    [Fact]
    public void A_level_asks_for_one_form_of_a_word_that_its_title_keeps_secret_and_covers_some_of_it_and_places_begin_and_the_country_ends_with_their_own_themes()
    {
        // With OO and EE declared as changing, the first six words make three pairs of forms.
        // "afoot" has no partner here, but holds a word of the title of shore.txt.
        const string feet = " foot feet tooth teeth goose geese afoot";
        using var content = SmallJourney()
            .With("words/english/alphabet.json", """{ "id": "EN", "Alphabet": "ABCDEFGHIJKLMNOPQRSTUVWXYZ", "AlphabetLower": "abcdefghijklmnopqrstuvwxyz", "Vowels": "X", "Changing": "OO|EE" }""")
            .With("words/english/accepted.txt", Words + feet)
            .With("journey/route.txt", "home\n  bay 5 4 sea\n  cove 18 4 sea shore")
            .With("themes/english/sea.txt", "By the Sea\n\n" + Words + feet)
            .With("themes/english/shore.txt", "The Foot of the Hill\n\n" + Words + feet);
        Assert.Empty(content.Build(new LevelStep()));

        var levels = Levels(content);

        // Writing EE for OO turns FOOT and FEET into the same word, so a level that held both
        // would show a duplicate.
        Assert.All(levels, static level => Assert.Distinct(level.Words.Select(word => word.Word.Replace("OO", "EE"))));
        // The alphabet above has X as its only vowel, and none of the words has an X.
        Assert.DoesNotContain(levels, static level => level.CategoryType == ConsonantsStayOpen);
        // The bay has five levels, so index 5 is the first of the cove and must carry the theme
        // named first in its row; the last level must carry the one named last.
        Assert.Equal(("By the Sea", "The Foot of the Hill"), (levels[5].CategoryName, levels[^1].CategoryName));
        // FEET is a form of the title's Foot and AFOOT contains it, so both would be given away as
        // much as FOOT itself.
        Assert.DoesNotContain(levels, static level => level.CategoryName == "The Foot of the Hill" && level.Words.Any(static word => word.Word is "FOOT" or "FEET" or "AFOOT"));
    }

    [Fact]
    public void No_level_brings_back_half_of_another_even_when_words_are_few()
    {
        // Eight levels have to share 30 words, so some words must come back.
        using var content = SmallJourney().With("journey/route.txt", "home\n  bay 8 4 sea");
        Assert.Empty(content.Build(new LevelStep()));

        var levels = Levels(content).Select(level => level.Words.Select(word => word.Word).ToList()).ToList();

        // Compares each level with all those before it. If the later one has 8 words, 3 of them
        // may be shared (6 < 8), but not 4.
        Assert.All(levels.Index(), later => Assert.All(levels.Take(later.Index), earlier =>
            Assert.True(2 * earlier.Intersect(later.Item).Count() < later.Item.Count, $"{string.Join(' ', earlier)} | {string.Join(' ', later.Item)}")));
    }

    [Fact]
    public void No_two_words_of_a_level_are_one_letter_apart()
    {
        // Together with "sail" from the common list these are five words that differ in their
        // first letter only, so a level can hold one of them at most.
        const string twins = " mail nail rail tail";
        using var content = SmallJourney()
            .With("words/english/accepted.txt", Words + twins)
            .With("journey/route.txt", "home\n  bay 12 1 sea")
            .With("themes/english/sea.txt", "By the Sea\n\n" + Words + twins);
        Assert.Empty(content.Build(new LevelStep()));

        // Counts the places at which two words of equal length differ. MAIL and NAIL differ at one
        // and would fail; a word beside itself differs at none, so it does no harm in the
        // comparison.
        Assert.All(Levels(content).Select(static level => level.Words.Select(static word => word.Word).ToList()), static words => Assert.All(
            words, word => Assert.DoesNotContain(words, other => other.Length == word.Length && other.Zip(word).Count(static pair => pair.First != pair.Second) == 1)));
    }

    [Fact]
    public void What_is_bad_in_any_language_is_restricted_in_all_where_it_is_no_word()
    {
        // "boat" is an accepted English word and "grr" is not, so only the latter may be added to
        // the restricted words.
        using var content = SmallJourney().With("words/everywhere.txt", "# never\ngrr boat");
        Assert.Empty(content.Build(new WordStep()));

        // RUM comes from the English list of the small journey. The file is named after the id in
        // alphabet.json, not after the language's folder.
        Assert.Equal(["GRR", "RUM"], WordListFile.Read(File.ReadAllBytes(Path.Combine(content.Built, "RestrictedDictionaries/EN.bytes"))).Order());
    }

    [Fact]
    public void A_word_rests_in_all_its_forms()
    {
        const string pairs = " foot feet tooth teeth goose geese";
        using var content = SmallJourney()
            .With("words/english/alphabet.json", """{ "id": "EN", "Alphabet": "ABCDEFGHIJKLMNOPQRSTUVWXYZ", "AlphabetLower": "abcdefghijklmnopqrstuvwxyz", "Changing": "OO|EE" }""")
            .With("words/english/accepted.txt", Words + pairs)
            .With("journey/route.txt", "home\n  bay 12 1 sea")
            .With("themes/english/sea.txt", "By the Sea\n\n" + Words + pairs);
        Assert.Empty(content.Build(new LevelStep()));

        // All forms are written alike, so that FOOT in one level and FEET in the next count as the
        // same word coming back.
        var levels = Levels(content).Select(static level => level.Words.Select(static word => word.Word.Replace("OO", "EE")).ToList()).ToList();

        // Pairs each level with the one that follows it. Words may return after a level's rest, so
        // levels further apart are not compared.
        Assert.All(levels.Zip(levels.Skip(1)), static pair => Assert.Empty(pair.First.Intersect(pair.Second)));
    }

    [Fact]
    public void The_levels_of_a_theme_carry_its_titles_in_turn()
    {
        // Four levels for three titles, so that the fourth has to begin again with the first
        // title.
        using var content = SmallJourney().With("journey/route.txt", "home\n  bay 4 1 sea").With("themes/english/sea.txt", "By the Sea\nA Walk\nWho Sails?\n\n" + Words);
        Assert.Empty(content.Build(new LevelStep()));

        Assert.Equal(["By the Sea", "A Walk", "Who Sails?", "By the Sea"], Levels(content).Select(static level => level.CategoryName));
    }

    [Fact]
    public void The_first_word_that_runs_backwards_is_an_open_one_in_a_plain_level()
    {
        using var content = SmallJourney().With("defaults/levels.json", """{ "level_type_config": "0-EB" }""").With("journey/route.txt", "home\n  bay 18 4 sea");
        Assert.Empty(content.Build(new LevelStep()));

        // First throws if no level has a backwards word, so the test also demands that one turns
        // up among the levels.
        var first = Levels(content).First(level => level.Words.Any(BoardPlan.IsBackwards));

        // Here an even number stands for a plain level.
        Assert.Equal(0, first.LevelId % 2);
        // A backwards word may not be one of the level's best words, even if another backwards
        // word in it is open.
        Assert.DoesNotContain(first.Words, static word => word.IsBestWord && BoardPlan.IsBackwards(word));
    }

    [Fact]
    public void Every_title_that_ships_is_sound()
    {
        var built = ContentFolder.Find();

        // The checker needs both the sources and what was built from them; the sources lie in a
        // content folder two levels above the built one.
        Assert.Empty(new TitleChecker(new ContentSource(Path.Combine(built, "..", "..", "content")), built).Check());
    }

    /// <summary>
    /// The bay has three levels, so three titles are right and two are too few. The third row shows
    /// that upper and lower case make no difference between titles.
    /// </summary>
    [Theory]
    [InlineData("By the Sea\nA Walk\nWho Sails?", "")]
    [InlineData("By the Sea\nA Walk", "(1,1): 3 levels have this theme, each with a title of its own: here are 2.")]
    [InlineData("By the Sea\nA Walk\nby the sea", "(3,1): \"by the sea\" is a title in themes/english/sea.txt already.")]
    [InlineData("By the Sea\nA Walk\nWherever the Warm Wind May Want Us", "(3,1): \"Wherever the Warm Wind May Want Us\" is 325 wide and would be set smaller: there is room for 226.")]
    public void Each_level_has_a_title_of_its_own_that_fits_its_line(string titles, string fault)
    {
        using var content = SmallJourney().With("themes/english/sea.txt", titles + "\n\n" + Words);

        // Nothing is built from the small journey here: the titles come from its sources, and the
        // built folder is the one that ships.
        var faults = new TitleChecker(content.Source, ContentFolder.Find()).Check();

        // All faults are joined into one text, so the empty expectation means that there are none,
        // and an unexpected second one spoils the match.
        Assert.Equal(fault, string.Concat(faults.Select(static found => $"({found.Line},{found.Column}): {found.Message}")));
    }

    [Fact]
    public void A_title_that_gives_a_word_of_its_level_away_is_named()
    {
        using var content = SmallJourney().With("journey/route.txt", "home\n  bay 1 1 sea");
        Assert.Empty(content.Build(new LevelStep()));
        // This time the checker gets the temporary built folder, which has no fonts of its own
        // from LevelStep, so the shipped ones are copied in.
        var fonts = Directory.CreateDirectory(Path.Combine(content.Built, "fonts"));
        foreach (var font in Directory.GetFiles(Path.Combine(ContentFolder.Find(), "fonts"), "*.ttf"))
            File.Copy(font, Path.Combine(fonts.FullName, Path.GetFileName(font)));
        // Which words a level gets is up to the builder, so the word is read from the finished
        // level.
        var word = Levels(content)[0].Words[0].Word;

        // As if the level had been built by other rules.
        File.WriteAllText(LevelFile(content), File.ReadAllText(LevelFile(content)).Replace("By the Sea", $"The {word}"));
        // The source gets the same title as the built level, so that the two agree and the word
        // given away is the one fault left.
        content.With("themes/english/sea.txt", $"The {word}\n\n{Words}");

        Assert.Equal($"\"The {word}\" gives away \"{word}\", which its level hides.", new TitleChecker(content.Source, content.Built).Check().Single().Message);
    }

    static string LevelFile(TemporaryContent content) => Path.Combine(content.Built, "LevelData/english/section_1.json");

    static IReadOnlyList<LevelData> Levels(TemporaryContent content) => LevelDataParser.Parse(File.ReadAllText(LevelFile(content)), 1);

    /// <summary>
    /// The caller disposes of the folder. A later With on the same path replaces the file, which is
    /// how the tests change it. "level", "drum", "mural" and "boats" are accepted words so that the
    /// rows that use them fail by the rule they are meant for, and not because the word is unknown.
    /// The picture may be empty: for these steps it is enough that it exists.
    /// </summary>
    static TemporaryContent SmallJourney() => new TemporaryContent()
        .With("texts/languages.json", """{ "english": "English" }""")
        .With("words/english/alphabet.json", """{ "id": "EN", "Alphabet": "ABCDEFGHIJKLMNOPQRSTUVWXYZ", "AlphabetLower": "abcdefghijklmnopqrstuvwxyz", "AccentedLower": "ò", "AccentedUpper": "Ò", "WordHollinMap": "ò=o" }""")
        .With("words/english/accepted.txt", Words + " level drum mural boats")
        .With("words/english/restricted.txt", "# never\nrum")
        .With("defaults/levels.json", """{ "level_type_config": "0-A" }""")
        .With("journey/route.txt", "home\n  bay 3 1 sea")
        .With("pictures/places/bay.svg", "")
        .With("themes/english/sea.txt", "By the Sea\n\n" + Words);
}
