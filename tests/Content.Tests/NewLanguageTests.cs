/*
 * Takes languages from content files to the running game. Each test writes a small folder through
 * TemporaryContent, runs content steps over it and compares the faults that Build returns, where
 * an empty list means success. Where the game is needed too, a HeadlessHost is opened on the built
 * folder after the build, and the game's own classes then load their data from there. The host is
 * declared after the content, so it is disposed first and the folder is deleted last.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Board.Levels;
using Velk.Board.Words;
using Velk.Content.Levels;
using Velk.Content.Texts;
using Xunit;
using Language = Tervin.Quassel.GameData.Language;

namespace Velk.Tests.Content;

public sealed class NewLanguageTests
{
    [Fact]
    public void A_language_is_added_with_its_files_and_one_line()
    {
        using var content = new TemporaryContent()
            .With("texts/languages.json", """{ "english": "English", "hebrew": "עברית" }""")
            .With("texts/english/menu.json", """{ "menu.play": "Play" }""")
            .With("texts/hebrew/menu.json", """{ "menu.play": "שחק" }""")
            .WithLevels("english")
            .WithLevels("hebrew");
        Assert.Empty(content.Build(new TextStep(), new LanguageStep()));

        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { ContentFolder = content.Built });
        var languages = LanguageCatalogProvider.Load();
        DeveloperData.Instance.LocalizationData = languages.TextTables();
        // Hebrew is chosen because its text differs from the English one: a lookup that stayed
        // with English would give "Play" and fail below.
        Localization.SetLanguage(Language.Hebrew);

        // WithLevels writes {} as the alphabet, so the short names EN and HE cannot have been read
        // from there.
        Assert.Equal([("english", "EN"), ("hebrew", "HE")], languages.Entries.Select(entry => (entry.BaseFolderKey, entry.DictionaryKey)));
        Assert.Equal("שחק", Localization.GetText("menu.play"));
    }

    [Fact]
    public void A_language_that_was_copied_needs_a_short_name_of_its_own()
    {
        using var content = new TemporaryContent().With("texts/languages.json", """{ "english": "English", "scots": "Scots" }""");
        // The cast gives the collection expression a type, without which foreach could not go over
        // it.
        foreach (var language in (string[])["english", "scots"])
        {
            content.With($"words/{language}/alphabet.json", """{ "id": "EN", "Alphabet": "ABC", "AlphabetLower": "abc" }""")
                .With($"words/{language}/accepted.txt", "cab")
                .With($"words/{language}/restricted.txt", "");
        }

        // The whole list is compared, so a pair that shares an id must give one fault and not one
        // for each file. That the two have the same letters and words as well brings no further
        // complaint.
        Assert.Equal(
            ["words/scots/alphabet.json(1,1): \"id\" is \"EN\" in words/english/alphabet.json as well: each language needs a short name of its own."],
            content.Build(new WordStep()));
    }

    [Theory]
    [InlineData("turkish", "TR", "ABCÇDEFGĞHIİJKLMNOÖPRSŞTUÜVYZ", "abcçdefgğhıijklmnoöprsştuüvyz", "", "ışık incir", "IŞIK İNCİR", "E S")]
    [InlineData("german", "DE", "ABCDEFGHIJKLMNOPQRSTUVWXYZÄÖÜ", "abcdefghijklmnopqrstuvwxyzäöü", "ß=SS", "fuß öl", "FUSS", "E S")]
    [InlineData("spanish", "ES", "ABCDEFGHIJKLMNÑOPQRSTUVWXYZ", "abcdefghijklmnñopqrstuvwxyz", "", "león piña", "LEON PIÑA", "E S")]
    [InlineData("hebrew", "HE", "אבגדהוזחטיכלמנסעפצקרשת", "אבגדהוזחטיכלמנסעפצקרשת", "", "אורז", "אורז", "W S")]
    public void Boards_follow_the_letters_and_the_direction_of_their_language(
        string folder, string key, string alphabet, string small, string expansions, string words, string onBoard, string directions)
    {
        // Enough short words of the language's own letters to fill a theme, and no two alike.
        var filling = string.Join(' ', Enumerable.Range(0, 40).Select(i => $"{small[i % 20]}{small[i % 7]}{small[(i * 3 + 5) % 20]}{small[(i + 9) % 20]}"));
        // The filler words differ because the first letter fixes i up to a step of 20, and i % 7
        // tells i from i + 20: with the German letters, 0 gives "aafj" and 20 gives "agfj". This
        // needs at least 20 different letters in the small alphabet.
        using var content = new TemporaryContent()
            .With("texts/languages.json", $$"""{ "{{folder}}": "{{folder}}" }""")
            .With($"words/{folder}/alphabet.json", $$"""{ "id": "{{key}}", "Alphabet": "{{alphabet}}", "AlphabetLower": "{{small}}", "CaseFoldExpansions": "{{expansions}}", "AccentedLower": "ó", "AccentedUpper": "Ó", "WordHollinMap": "ó=o" }""")
            .With($"words/{folder}/accepted.txt", $"{words} {filling}")
            .With($"words/{folder}/restricted.txt", "")
            .With("defaults/levels.json", """{ "level_type_config": "0-A" }""")
            .With("journey/route.txt", "home\n  bay 20 1 sea")
            .With($"themes/{folder}/sea.txt", $"{folder}\n\n{words.Split(' ')[0]} {filling}");
        Assert.Empty(content.Build(new WordStep(), new LevelStep()));

        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { ContentFolder = content.Built });
        var dictionary = new DictionaryService();
        dictionary.Load(key);
        Assert.All(onBoard.Split(' '), word => Assert.True(dictionary.Contains(word)));
        var levels = LevelDataParser.Parse(Resources.Text($"LevelData/{folder}/section_1")!, 1);
        // The first word was put into the theme in its written form, so finding it here in its
        // board form shows that LevelStep converts the words too: "fuß" went in, "FUSS" must come
        // out.
        Assert.Contains(levels, level => level.Words.Any(word => word.Word == onBoard.Split(' ')[0]));
        // Both directions must occur and no third one may. The two sides are sorted because the
        // order in which the levels use them does not matter: "W S" is compared as S, W.
        Assert.Equal(directions.Split(' ').Order(), levels.SelectMany(level => level.Words).Select(word => $"{word.Direction}").Distinct().Order());
    }
}
