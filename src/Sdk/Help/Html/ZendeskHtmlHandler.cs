/*
 * Flattens the tree from HtmlReader into a list of text, links, pictures, headings and line
 * breaks. ParseHtml starts a new list, then Convert walks the tree in reading order and adds to
 * it, reaching inner nodes through ConvertAll. The tags for bold and slanted words travel down as
 * two strings and are put around each piece of text by itself. Whether a line has begun is judged
 * by the last component alone. The list is a field, so an instance can do one article at a time.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Turns the HTML of an article into pieces that labels can show. No word is lost, doubled or moved.</summary>
sealed class ZendeskHtmlHandler(Func<string, bool> isInternalLink, string mediaLabel)
{
    /// <summary>Begins each item of a list, and those of a list within another.</summary>
    public const string Bullet = "  - ", DeeperBullet = "      - ";

    List<ZendeskHtmlComponent> _components = [];

    /// <summary>Whether whatever follows begins a line.</summary>
    bool IsAtStart => _components is [] or [.., { Type: not (ZendeskHtmlComponentType.TEXT or ZendeskHtmlComponentType.LINK) }];

    public List<ZendeskHtmlComponent> ParseHtml(string? html)
    {
        // A new list rather than a cleared one, as an earlier caller may still hold the last
        // result.
        _components = [];
        ConvertAll(HtmlReader.Read(html ?? ""), "", "");
        return _components;
    }

    /// <summary>A title as it is read; what looks like a drawn letter has no place in our fonts.</summary>
    public static string ClearHtmlText(string? text) => Clean(WebUtility.HtmlDecode(text ?? "")
        .Replace("<strong>", "<b>").Replace("</strong>", "</b>")
        .Replace("<em>", "<i>").Replace("</em>", "</i>")
        .Replace("<span>", "").Replace("</span>", ""));

    /// <summary>
    /// Characters beyond 16 bits, such as most emoji, are stored as two surrogates, and both go; a
    /// non-breaking space becomes a plain one.
    /// </summary>
    static string Clean(string text) =>
        string.Concat(text.Where(static letter => !char.IsSurrogate(letter))).Replace('\u00A0', ' ');

    void ConvertAll(HtmlNode parent, string before, string after)
    {
        foreach (var child in parent.Children)
            Convert(child, before, after);
    }

    /// <param name="node">What comes next.</param>
    /// <param name="before">The tags around it that a label knows.</param>
    /// <param name="after">Their ends.</param>
    void Convert(HtmlNode node, string before, string after)
    {
        switch (node.Name)
        {
            case "":
                AddText(Clean(node.Text), before, after);
                break;
            case "b" or "strong":
                // The new end goes in front of the others, so that the inner tag closes first:
                // text in an "i" within a "b" ends the "i", then the "b".
                ConvertAll(node, before + "<b>", "</b>" + after);
                break;
            case "i" or "em":
                ConvertAll(node, before + "<i>", "</i>" + after);
                break;
            // Without an address it falls to the default below, and its contents are converted
            // like any others. A link takes InnerText, so bold or slanted parts in it lose their
            // tags.
            case "a" when node.Attributes.TryGetValue("href", out var address):
                AddLink(Clean(node.InnerText), address);
                break;
            case "iframe" when node.Attributes.TryGetValue("src", out var address):
                AddLink(mediaLabel, GetVideoURL(address));
                break;
            case "img":
                var (text, source) = (node.Attributes.GetValueOrDefault("alt", ""), node.Attributes.GetValueOrDefault("src", ""));
                _components.Add(new(ZendeskHtmlComponentType.IMAGE, text, source));
                break;
            case "h1" or "h2" or "h3" or "h4":
                AddHeader(Clean(node.InnerText), node.Name);
                break;
            case "br":
                AddLineBreak();
                break;
            case "p":
                ConvertAll(node, before, after);
                AddLineBreak();
                break;
            case "li":
                EndLine();
                AddText(IsInItem(node) ? DeeperBullet : Bullet, "", "");
                ConvertAll(node, before, after);
                EndLine();
                break;
            case "ul" or "ol" or "div" or "tr":
                EndLine();
                ConvertAll(node, before, after);
                EndLine();
                break;
            default:
                ConvertAll(node, before, after);
                break;
        }
    }

    void AddText(string text, string before, string after)
    {
        // A lone newline counts as a break. Other blank text is kept within a line, where it parts
        // two words, and dropped at the start of one.
        if (text == "\n")
            AddLineBreak();
        else if (string.IsNullOrWhiteSpace(text) && !(IsAtStart || text == ""))
            _components.Add(new(ZendeskHtmlComponentType.TEXT, text));
        else if (!string.IsNullOrWhiteSpace(text))
            _components.Add(new(ZendeskHtmlComponentType.TEXT, before + text + after));
    }

    void AddLink(string label, string address) =>
        _components.Add(new(ZendeskHtmlComponentType.LINK, isInternalLink(address) ? label : label + FaqHelpCenterArticleText.OutsideMark, address));

    void AddHeader(string text, string level)
    {
        EndLine();
        if (text == "\n")
            AddLineBreak();
        else if (!string.IsNullOrWhiteSpace(text))
            _components.Add(new(ZendeskHtmlComponentType.HEADER, text, Level: level));
    }

    void AddLineBreak() => _components.Add(new(ZendeskHtmlComponentType.LINEBREAK));

    void EndLine()
    {
        // Only when the line holds something, so that a "div" ending within another adds one break
        // and not two.
        if (!IsAtStart)
            AddLineBreak();
    }

    static bool IsInItem(HtmlNode item)
    {
        // Looks through all ancestors, as a list stands between the two items. Items three deep
        // get the same bullet as those two deep.
        for (var node = item.Parent; node != null; node = node.Parent)
        {
            if (node.Name == "li")
                return true;
        }
        return false;
    }

    static string GetVideoURL(string address)
    {
        address = address.TrimStart('/');
        return address.StartsWith("http", StringComparison.Ordinal) ? address : "https://" + address;
    }
}
