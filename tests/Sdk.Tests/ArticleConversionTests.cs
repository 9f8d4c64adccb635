/*
 * Checks how the HTML of help articles is cut into pieces and where links lead. ZendeskHtmlHandler
 * parses the text and asks the link handler which addresses belong to the guide. The first test
 * writes the pieces as one line of text for comparison, and the second follows a link to the
 * article id and locale it opens.
 */
using System.Linq;
using Tervin.Quassel.Tools.Internal;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ArticleConversionTests
{
    /// <summary>Line breaks are written as "|", links as [words>address], headings and pictures with their kind.</summary>
    [Theory]
    [InlineData("<p>One</p><p>Two</p>", "One·|·Two·|")]
    [InlineData("<p>One</p><p>One</p>", "One·|·One·|")]
    [InlineData("<strong>Hi</strong> there", "<b>Hi</b>· there")]
    [InlineData("<b>so</b> <em>very</em> <b>so</b>", "<b>so</b>· ·<i>very</i>· ·<b>so</b>")]
    [InlineData("<b>a <i>b</i> c</b>", "<b>a </b>·<b><i>b</i></b>·<b> c</b>")]
    [InlineData("See <a href=\"https://guide.example/hc/en-us/articles/1-a\">this</a>.", "See ·[this>https://guide.example/hc/en-us/articles/1-a]·.")]
    [InlineData("<b><a href='https://other.example'>that</a></b>", "[that (extlink) >https://other.example]")]
    [InlineData("<iframe src=\"//video.example/1\"></iframe>", "[Video (extlink) >https://video.example/1]")]
    [InlineData("<ul><li>A</li><li>B</li></ul>", "  - ·A·|·  - ·B·|")]
    [InlineData("<ul><li>A <b>b</b> c<ul><li>D</li></ul></li></ul>", "  - ·A ·<b>b</b>· c·|·      - ·D·|")]
    [InlineData("<h2>A <b>bold</b> one</h2>text", "h2:A bold one·text")]
    [InlineData("<h2>\n</h2><h5>small</h5>", "|·small")]
    [InlineData("a<img src=p.png alt='A lake'>b", "a·image:A lake>p.png·b")]
    [InlineData("It&#39;s 5 &gt; 4 &amp; 3 < 4", "It's 5 > 4 & 3 < 4")]
    [InlineData("<p>\n  One\n</p>\n", "\n  One\n·|·|")]
    [InlineData("a</b><p>b<!-- c --><br/>d", "a·b·|·d·|")]
    [InlineData("", "")]
    public void No_word_is_lost_doubled_or_moved(string html, string pieces)
    {
        // Links that the handler does not count as internal get " (extlink) " behind their words.
        // "Video" is the title for embedded frames, which have no words of their own.
        var handler = new ZendeskHtmlHandler(new ZendeskLinkHandler("guide.example/", static (_, _) => { }).IsInternalLink, "Video");
        // The dots show where one piece ends and the next begins. Bold and italic have no kind of
        // their own here: their tags stay within the text of the piece, and nested ones are
        // repeated, as in <b><i>b</i></b>.
        Assert.Equal(pieces, string.Join('·', handler.ParseHtml(html).Select(static piece => piece.Type switch
        {
            ZendeskHtmlComponentType.LINEBREAK => "|",
            ZendeskHtmlComponentType.LINK => $"[{piece.Text}>{piece.Link}]",
            ZendeskHtmlComponentType.HEADER => $"{piece.Level}:{piece.Text}",
            ZendeskHtmlComponentType.IMAGE => $"image:{piece.Text}>{piece.Link}",
            _ => piece.Text,
        })));
    }

    /// <summary>
    /// The id is the number at the start of the article's part, so "123-title" gives 123. Without a
    /// number it is 0, and the locale is passed on all the same.
    /// </summary>
    [Theory]
    [InlineData("https://guide.example/hc/tr/articles/123-title", 123, "tr")]
    [InlineData("https://guide.example/hc/en-us", 0, "en-us")]
    [InlineData("https://guide.example/hc/en-us/articles/none", 0, "en-us")]
    public void A_link_within_the_guide_opens_its_article_or_the_contents(string address, long id, string locale)
    {
        (long, string?)? opened = null;
        var links = new ZendeskLinkHandler("guide.example/", (id, locale) => opened = (id, locale));
        // With 300 other links before it, the tested one is not among the first. HandleLink must
        // find it by exactly what AddLink returned.
        for (var i = 0; i < 300; i++)
            links.AddLink("https://other.example");
        links.HandleLink(links.AddLink(address));
        Assert.Equal((id, locale), opened);
    }
}
