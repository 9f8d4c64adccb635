/*
 * Reduces HTML to label text: FromHtml collapses whitespace, hands each tag to Translate and
 * decodes entities.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Tervin.Platform.Android;

/// <summary>Turns simple HTML into a text with the tags that labels know.</summary>
static partial class Html
{
    public static string FromHtml(string html, int flags)
    {
        // Whitespace shrinks first, so the line breaks from Translate survive; entities are
        // decoded last, so an escaped angle bracket is not matched as a tag.
        var text = WebUtility.HtmlDecode(Tag().Replace(Space().Replace(html, " "), static tag => Translate(tag.Groups[1].Value.ToLowerInvariant(), tag.Value)));
        return text.Trim();
    }

    static string Translate(string name, string tag) => name switch
    {
        "br" => "\n",
        "/p" => "\n\n",
        "b" or "strong" => "<b>",
        "/b" or "/strong" => "</b>",
        "i" or "em" => "<i>",
        "/i" or "/em" => "</i>",
        "a" or "/a" => tag,
        _ => "",
    };

    [GeneratedRegex(@"<(/?\w+)[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Space();
}
