namespace Tervin.Quassel.Tools.Internal;

enum ZendeskHtmlComponentType
{
    HEADER = 0,
    TEXT = 1,
    LINK = 2,
    IMAGE = 3,
    LINEBREAK = 4,
}

/// <summary>A piece of an article: words with tags for bold and slanted ones, or what stands between them.</summary>
/// <param name="Link">Where a link leads, or where a picture lies.</param>
/// <param name="Level">How a heading ranks, from "h1" to "h4".</param>
sealed record ZendeskHtmlComponent(ZendeskHtmlComponentType Type, string Text = "", string Link = "", string Level = "");
