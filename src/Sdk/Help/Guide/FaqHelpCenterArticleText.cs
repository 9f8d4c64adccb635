using System;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>A paragraph of an article, an item of a list, or a heading.</summary>
public sealed class FaqHelpCenterArticleText : Component, IPointerClick
{
    /// <summary>Stands behind the words of a link that leaves the guide.</summary>
    public const string OutsideMark = " (extlink) ";

    /// <summary>Words in which links have tags.</summary>
    public Action<string> write = null!;

    public Label text = null!;

    ZendeskLinkHandler? _linkHandler;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (text.LinkAt(pointer.World) is { } link)
            _linkHandler?.HandleLink(link.Id);
    }

    internal void Init(string contentText, ZendeskLinkHandler? linkHandler)
    {
        _linkHandler = linkHandler;
        write(contentText);
    }
}
