/*
 * Covers the steps that turn many small JSON files into the tables the game loads: texts, offered
 * languages, defaults and conditions. Each test builds a temporary folder and compares the written
 * files letter by letter, or the full list of faults with file, line and column. Some tests then
 * change a file in the same folder and build again, to show that the one change brings the fault.
 */
using System.IO;
using Velk.Content.Defaults;
using Velk.Content.Texts;
using Xunit;

namespace Velk.Tests.Content;

public sealed class TableStepTests
{
    /// <summary>
    /// Only these two are on offer; a text folder of another language, such as german, is not held
    /// to completeness.
    /// </summary>
    const string Languages = """{ "english": "English", "french": "Français" }""";

    [Fact]
    public void The_texts_of_all_features_make_one_table_a_language()
    {
        // French keeps "wheel.spin" in menu.json while English has it in wheel.json: keys are
        // compared across a whole language, not file by file. The comma before the closing brace
        // is permitted.
        using var content = new TemporaryContent()
            .With("texts/languages.json", Languages)
            .With("texts/english/menu.json", """{ "menu.play": "Play" }""")
            .With("texts/english/wheel.json", """{ "wheel.spin": "Spin \"it\"" }""")
            .With("texts/french/menu.json", """{ "menu.play": "Jouer", "wheel.spin": "Tournez, s’il vous plaît", }""")
            .With("texts/german/menu.json", """{ "menu.play": "Spielen" }""");

        Assert.Empty(content.Build(new TextStep()));

        Assert.Equal("""{"menu.play":"Play","wheel.spin":"Spin \"it\""}""", File.ReadAllText(Path.Combine(content.Built, "texts", "english.json")));
        Assert.Equal("""{"menu.play":"Jouer","wheel.spin":"Tournez, s’il vous plaît"}""", File.ReadAllText(Path.Combine(content.Built, "texts", "french.json")));
        // A language that is not on offer may be half done.
        Assert.Equal("""{"menu.play":"Spielen"}""", File.ReadAllText(Path.Combine(content.Built, "texts", "german.json")));
    }

    /// <summary>
    /// A missing text has no place in the French file, so the fault points at the English key.
    /// Other faults point at the key, not the value: "shop" with 5 is at column 20. Columns count
    /// characters, not bytes: é takes two bytes in UTF-8, yet the second "play" is at 29. That case
    /// expects only the repeated key, though "é" has no English text either.
    /// </summary>
    [Theory]
    [InlineData("""{ "play": "Jouer" }""", "texts/english/menu.json(3,3): \"shop\" is missing in texts/french/menu.json.")]
    [InlineData("""{ "play": "Jouer", "shop": "Boutique", "shpo": "Boutique" }""", "texts/french/menu.json(1,40): \"shpo\" has no english text; is the key misspelt?")]
    [InlineData("""{ "play": "Jouer", "shop": 5 }""", "texts/french/menu.json(1,20): \"shop\" must be a text in quotes.")]
    [InlineData("""{ "é": "", "play": "Jouer", "play": "Jouer", "shop": "" }""", "texts/french/menu.json(1,29): \"play\" stands in texts/french/menu.json, line 1, already.")]
    [InlineData("""{ "play": "Jouer" "shop" }""", "texts/french/menu.json(1,19): '\"' is invalid after a value. Expected either ',', '}', or ']'.")]
    [InlineData("""["play"]""", "texts/french/menu.json(1,1): the file must hold one object: { \"key\": value, ... }.")]
    public void A_text_that_is_missing_or_too_many_is_named_at_its_place(string french, string fault)
    {
        using var content = new TemporaryContent()
            .With("texts/languages.json", Languages)
            .With("texts/english/menu.json", "{\n  \"play\": \"Play\",\n  \"shop\": \"Shop\"\n}")
            .With("texts/french/menu.json", french);

        Assert.Equal([fault], content.Build(new TextStep()));
    }

    [Fact]
    public void A_language_is_offered_once_it_can_be_played()
    {
        // French stands first on purpose: the offer must keep the order of the file and not be
        // sorted.
        using var content = new TemporaryContent()
            .With("texts/languages.json", """{ "french": "Français", "english": "English" }""")
            .With("texts/english/languages.json", """{ "languages.title": "Languages" }""")
            .With("texts/countries.json", """{ "CA": "EN,FR" }""")
            .WithLevels("english")
            .WithLevels("french");

        Assert.Empty(content.Build(new LanguageStep()));
        Assert.Equal("""{"french":"Français","english":"English"}""", File.ReadAllText(Path.Combine(content.Built, "texts", "languages.json")));
        // The object of countries becomes a list, with the key under C and its languages under L.
        Assert.Equal("""[{"C":"CA","L":"EN,FR"}]""", File.ReadAllText(Path.Combine(content.Built, "LangFiles", "countries.json")));

        // Two things are broken at once, so the next build must report both instead of stopping at
        // the first.
        content.Remove("journey/french.txt");
        content.With("texts/countries.json", """{ "CA": "EN,FR,QQ" }""");
        // EN and FR pass and only QQ is named, at the place of its country's key.
        Assert.Equal(
            [
                "texts/countries.json(1,3): \"QQ\" is none of the languages that the game knows.",
                "texts/languages.json(1,3): \"french\" cannot be offered yet: there is no journey/french.",
            ],
            content.Build(new LanguageStep()));
    }

    [Fact]
    public void The_defaults_of_all_features_make_one_table_and_a_key_belongs_to_one_feature()
    {
        // "open" stands in both defaults and phone without a clash, because each of the two
        // folders makes a table of its own.
        using var content = new TemporaryContent()
            .With("defaults/shop.json", """{ "price": 50, "offer": { "coins": [ 1, 2 ] /* small */ }, "title": "Two\nlines" }""")
            .With("defaults/wheel.json", """{ "open": true }""")
            .With("phone/wheel.json", """{ "open": false }""");

        Assert.Empty(content.Build(new DefaultsStep()));
        // Each entry is key∫value. Objects are written compactly without their comments, and the
        // \n in a text becomes a real line break, so one entry can take up two lines.
        Assert.Equal("price∫50\noffer∫{\"coins\":[1,2]}\ntitle∫Two\nlines\nopen∫true", File.ReadAllText(Path.Combine(content.Built, "QuasselRemoteDefaults.txt")));
        Assert.Equal("open∫false", File.ReadAllText(Path.Combine(content.Built, "QuasselPhoneDefaults.txt")));

        // With overwrites the file, so "price" now belongs to two features. The fault is placed in
        // the later file and names the earlier one.
        content.With("defaults/wheel.json", """{ "price": 5 }""");
        Assert.Equal(["defaults/wheel.json(1,3): \"price\" stands in defaults/shop.json, line 1, already."], content.Build(new DefaultsStep()));
    }

    [Fact]
    public void A_condition_by_which_defaults_differ_must_be_able_to_hold()
    {
        using var content = new TemporaryContent().With("conditions/shop.json", """{ "alps": "app.id == 'velk' && device.country in ['AT', 'CH']" }""");

        Assert.Empty(content.Build(new DefaultsStep()));
        Assert.Equal(
            """[{"name":"alps","expression":"app.id == 'velk' && device.country in ['AT', 'CH']"}]""",
            File.ReadAllText(Path.Combine(content.Built, "QuasselRemoteConfigConditions.txt")));

        // The same condition without its opening test of app.id is refused, with the fault at its
        // name.
        content.With("conditions/shop.json", """{ "alps": "device.country in ['AT', 'CH']" }""");
        Assert.Equal(["conditions/shop.json(1,3): \"alps\" never holds: begin with app.id == 'velk' &&"], content.Build(new DefaultsStep()));
    }
}
