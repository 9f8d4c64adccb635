using System.Collections.Generic;
using System.Linq;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>An element of a page, or a piece of its text, which has no name.</summary>
sealed class HtmlNode(string name, HtmlNode? parent)
{
    /// <summary>In small letters.</summary>
    public string Name => name;

    public HtmlNode? Parent => parent;

    public string Text { get; init; } = "";

    public Dictionary<string, string> Attributes { get; } = [];

    public List<HtmlNode> Children { get; } = [];

    public string InnerText => Text + string.Concat(Children.Select(static child => child.InnerText));
}
