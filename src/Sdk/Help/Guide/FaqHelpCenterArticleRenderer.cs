/*
 * Turns the HTML body of an article into a column of text blocks. RenderArticle removes the blocks
 * of the previous article, then walks the parsed components: text and links gather in one shared
 * buffer, while a heading or a component of another type flushes it through AddTextComponent,
 * which picks the template. Blocks and link keys belong to the latest article alone.
 */
using System.Collections.Generic;
using System.Text;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Lays an article out: a block for each line that its author ended.</summary>
public sealed class FaqHelpCenterArticleRenderer : Component
{
    readonly List<FaqHelpCenterArticleText> _articleComponents = [];
    readonly StringBuilder _articleContent = new();

    public SceneObject articleRenderTargetGO = null!;
    public Template<FaqHelpCenterArticleText> textPrefabGO = null!;

    /// <summary>An item of a list, and one of a list within another.</summary>
    public Template<FaqHelpCenterArticleText> itemPrefabGO = null!;
    public Template<FaqHelpCenterArticleText> deeperItemPrefabGO = null!;

    /// <summary>A large heading, and one of those below it.</summary>
    public Template<FaqHelpCenterArticleText> headerPrefabGO = null!;
    public Template<FaqHelpCenterArticleText> smallHeaderPrefabGO = null!;

    internal void RenderArticle(string body, FaqController controller)
    {
        foreach (var block in _articleComponents)
            block.Object.DestroyNow();
        _articleComponents.Clear();
        _articleContent.Clear();
        var links = controller.LinkHandler;
        // Keys are positions in this list, so it is emptied once the old blocks are gone, and the
        // first link of the new article gets "00" again.
        links.Clear();

        foreach (var component in controller.HtmlHandler.ParseHtml(body))
        {
            switch (component.Type)
            {
                case ZendeskHtmlComponentType.TEXT:
                    _articleContent.Append(component.Text);
                    break;
                case ZendeskHtmlComponentType.LINK:
                    _articleContent.Append($"<a href={links.AddLink(component.Link)}>{component.Text}</a>");
                    break;
                case ZendeskHtmlComponentType.HEADER:
                    // Text gathered so far has to become a block first, or it would end up below
                    // the heading.
                    AddTextComponent(links);
                    Add(component.Level is "h1" or "h2" ? headerPrefabGO : smallHeaderPrefabGO, component.Text, links);
                    break;
                default:
                    AddTextComponent(links);
                    break;
            }
        }
        // The last line may have no component after it to end it, so what is left is flushed here.
        AddTextComponent(links);
    }

    void AddTextComponent(ZendeskLinkHandler links)
    {
        var content = _articleContent.ToString();
        _articleContent.Clear();
        if (string.IsNullOrWhiteSpace(content))
            return;
        // The deeper mark is tested first, so a text that begins with both counts as deeper.
        if (content.StartsWith(ZendeskHtmlHandler.DeeperBullet))
            Add(deeperItemPrefabGO, content[ZendeskHtmlHandler.DeeperBullet.Length..], links);
        else if (content.StartsWith(ZendeskHtmlHandler.Bullet))
            Add(itemPrefabGO, content[ZendeskHtmlHandler.Bullet.Length..], links);
        else
            Add(textPrefabGO, content, links);
    }

    void Add(Template<FaqHelpCenterArticleText> template, string content, ZendeskLinkHandler links)
    {
        var block = template.Instantiate(articleRenderTargetGO);
        block.Init(content.Trim(), links);
        _articleComponents.Add(block);
    }
}
