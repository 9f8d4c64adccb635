/*
 * Builds small help folders with HelpStep and compares the files it writes, or the faults it
 * reports, to the letter.
 */
using System.IO;
using Velk.Content.Help;
using Xunit;

namespace Velk.Tests.Content;

public sealed class HelpStepTests
{
    [Fact]
    public void Articles_link_to_each_other_in_their_own_language()
    {
        using var content = new TemporaryContent()
            .With("help/english/contents.txt", "Coins\n- more\n- bank\n")
            .With("help/english/more.md", "# More?\n\nRead [this](bank)\nor **that**.\n\n- One\n- Two\n\n## Later\n")
            .With("help/english/bank.md", "# The bank\nA & B\n")
            .With("help/german/contents.txt", "Münzen\n- more\n- bank\n")
            .With("help/german/more.md", "# Mehr?\n[Dies](bank)\n")
            .With("help/german/bank.md", "# Die Bank\nJa\n")
            .With("texts/languages.json", """{ "english": "English", "german": "Deutsch" }""")
            .With("texts/english/help.json", """{ "usdk_help_center_label": "Help, now", "HelpText": "Help" }""")
            .With("texts/german/help.json", """{ "usdk_help_center_label": "Hilfe", "HelpText": "Hilfe" }""");

        Assert.Empty(content.Build(new HelpStep()));

        // A chapter has a number and a title, an article a number, a title and its text. The bank
        // comes second in contents.txt, so links to it hold 2 and the name of its file. A line
        // break within a paragraph becomes a blank, and & is escaped.
        Assert.Equal(
            "1\tCoins\n1\tMore?\t<p>Read <a href=\"https://guide.invalid/hc/en-us/articles/2-bank\">this</a> or <b>that</b>.</p>"
            + "<ul><li>One</li><li>Two</li></ul><h2>Later</h2>\n2\tThe bank\t<p>A &amp; B</p>\n",
            File.ReadAllText(Path.Combine(content.Built, "help", "en-us.txt")));
        // The same article number and file name, but in the address of the other language.
        Assert.Contains("https://guide.invalid/hc/de/articles/2-bank", File.ReadAllText(Path.Combine(content.Built, "help", "de.txt")));
        // HelpText is left out. The comma in "Help, now" would split the row if the values were
        // not in quotes.
        Assert.Equal("key,en-us,de\nusdk_help_center_label,\"Help, now\",\"Hilfe\"", File.ReadAllText(Path.Combine(content.Built, "help", "texts.txt")));
    }

    [Theory]
    [InlineData("- more\n", "Go [there](nowhere).", "help/english/more.md(2,1): there is no article \"nowhere\" to link to.")]
    [InlineData("", "Text", "help/english/more.md(1,1): no chapter in contents.txt has this article.")]
    [InlineData("- more\n- less\n", "Text", "help/english/contents.txt(3,1): there is no less.md.")]
    public void A_dead_link_or_a_forgotten_article_stops_the_build(string articles, string text, string fault)
    {
        using var content = new TemporaryContent()
            .With("help/english/contents.txt", "Coins\n" + articles)
            .With("help/english/more.md", "# More?\n" + text + "\n");
        Assert.Equal([fault], content.Build(new HelpStep()));
    }
}
