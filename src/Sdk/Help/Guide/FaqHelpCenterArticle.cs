/*
 * Fills one row of a chapter with an article's title and passes that same article to the help
 * center on a press, so Init has to run before OpenArticle, as both fields are null until then.
 */
using System;
using Tervin.Engine;
using Tervin.Platform.Help;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>A line of a chapter, which leads to an article.</summary>
public sealed class FaqHelpCenterArticle : Component
{
    public Action<string> writeArticleTitle = null!;

    HelpArticle _article = null!;
    FaqHelpCenter _faqHelpCenter = null!;

    public void OpenArticle() => _faqHelpCenter.LoadIndividualArticle(_article);

    internal void Init(HelpArticle article, FaqHelpCenter faqHelpCenter)
    {
        (_article, _faqHelpCenter) = (article, faqHelpCenter);
        Object.Name = $"Article_{article.Id}";
        writeArticleTitle(ZendeskHtmlHandler.ClearHtmlText(article.Title));
    }
}
