using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform.Help;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>The pages of the guide: its contents, a chapter, an article, and one for when the articles cannot be had.</summary>
public sealed class FaqHelpCenter : Component
{
    public Template<FaqHelpCenterSectionButton> sectionButtonPrefab = null!;
    public Template<FaqHelpCenterArticle> articleListContentOverviewPrefab = null!;

    public SceneObject myHelpCenterPanel = null!;
    public SceneObject helpCenterView = null!;
    public SceneObject articleListPanel = null!;
    public SceneObject articleListView = null!;
    public SceneObject emptyListNote = null!;
    public SceneObject errorPanel = null!;
    public SceneObject footerPanel = null!;
    public SceneObject backButtonContainer = null!;
    public FaqHelpCenterArticleRenderer articleRenderPanel = null!;

    public Action<string> writeHeaderTitle = null!;
    public Action<string> writeSectionTitle = null!;
    public Action<string> writeArticleTitle = null!;
    public Action<string> writeErrorText = null!;
    public Action<string> writeContactButton = null!;

    /// <summary>Whether the page without articles asks for them once more.</summary>
    public Action<bool> showTrying = null!;

    /// <summary>Moves a page to its beginning.</summary>
    public Action<SceneObject> rewind = null!;

    FaqController _controller = null!;
    FaqHelpCenterSectionButton? _pressedRow;
    Action _tryAgain = null!;
    string _contactUsTopic = "";

    /// <summary>Counts the pages that were asked for, since an answer belongs to the one that waits for it.</summary>
    int _asked;

    /// <summary>Whether the page that was asked for last could not be shown.</summary>
    internal bool IsLost => errorPanel.Active;

    /// <summary>Writes a mail about the page that is open.</summary>
    public void ContactUs() => _controller.ContactUsAction(_contactUsTopic);

    /// <summary>From the next page on the articles come in this language, such as "de", whatever the service has chosen.</summary>
    public void OverrideHelpCenterLocale(string locale) => _controller.HelpCenterProvider.Locale = locale;

    internal void Init(FaqController controller)
    {
        _controller = controller;
        _tryAgain = OpenHelpCenter;
        var texts = controller.LocalizationHandler;
        writeHeaderTitle(texts.GetText("usdk_help_center_label"));
        writeErrorText(texts.GetText("usdk_generic_error_message_body_content"));
        writeContactButton(texts.GetText("usdk_get_in_touch_label_saddle_bar"));
    }

    internal void TryAgain()
    {
        showTrying(true);
        _tryAgain();
    }

    public void OpenHelpCenter()
    {
        Ask(OpenHelpCenter);
        _controller.HelpCenterProvider.GetCategories(Expect<IReadOnlyList<HelpCategory>>("GetCategoriesCallback error.", categories =>
            _controller.HelpCenterProvider.GetSections(Expect<IReadOnlyList<HelpSection>>("GetSectionsCallback error.", sections =>
            {
                DrawContents(categories, sections);
                ShowContents();
            }))));
    }

    internal void LoadArticlesFromSection(FaqHelpCenterSectionButton row, long sectionId, string sectionName)
    {
        Ask(() => LoadArticlesFromSection(row, sectionId, sectionName));
        _pressedRow = row;
        Analytics.LogEvent("faq_action", [new EventParam("topic", sectionName)]);
        _controller.HelpCenterProvider.GetArticlesBySectionId(
            Expect<HelpArticles>("GetArticlesFromSectionCallback error.", answer => ShowChapter(sectionName, answer.Articles)), sectionId);
        // An answer that came at once has shown the chapter already.
        if (_pressedRow != null)
            row.IsWaiting = true;
    }

    /// <summary>Opens an article that was chosen from a chapter.</summary>
    internal void LoadIndividualArticle(HelpArticle article)
    {
        _contactUsTopic = ZendeskHtmlHandler.ClearHtmlText(article.Title);
        ShowArticle(article);
        Analytics.LogEvent("faq_action", [new EventParam("article", _contactUsTopic)]);
    }

    /// <summary>Opens an article that another one mentions; the number 0 stands for the contents.</summary>
    public void LoadIndividualArticle(long articleId, string? locale)
    {
        if (articleId == 0)
        {
            OpenHelpCenter();
            return;
        }
        Ask(() => LoadIndividualArticle(articleId, locale));
        _controller.HelpCenterProvider.GetArticle(Expect<HelpArticle>("GetArticleCallback error.", ShowArticle), articleId, locale);
    }

    internal void Reopen(FaqScreenRecord page)
    {
        _asked++;
        if (page is FaqScreenRecord.ArticleList chapter)
            ShowChapter(chapter.SectionName, chapter.Articles);
        else if (page is FaqScreenRecord.Article article)
            LoadIndividualArticle(article.Content);
        else
            ShowContents();
    }

    internal void OpenErrorPanel()
    {
        _contactUsTopic = "No connection";
        ShowOnly(errorPanel);
        showTrying(false);
    }

    void DrawContents(IReadOnlyList<HelpCategory> categories, IReadOnlyList<HelpSection> sections)
    {
        DestroyChildren(helpCenterView);
        foreach (var category in categories)
        {
            foreach (var section in sections)
            {
                if (section.CategoryId == category.Id)
                    sectionButtonPrefab.Instantiate(helpCenterView).Init(ZendeskHtmlHandler.ClearHtmlText(section.Name), section.Id, this);
            }
        }
    }

    void ShowContents()
    {
        _contactUsTopic = "Help Center";
        Open(new FaqScreenRecord.HelpCenter(), myHelpCenterPanel);
        // The contents offer answers first.
        footerPanel.Active = false;
    }

    void ShowChapter(string name, IReadOnlyList<HelpArticle> articles)
    {
        _contactUsTopic = name;
        writeSectionTitle(name);
        DestroyChildren(articleListView);
        foreach (var article in articles)
            articleListContentOverviewPrefab.Instantiate(articleListView).Init(article, this);
        emptyListNote.Active = articles.Count == 0;
        Open(new FaqScreenRecord.ArticleList(name, articles), articleListPanel);
    }

    void ShowArticle(HelpArticle article) => _controller.ErrorHandler.Try(() =>
    {
        writeArticleTitle(ZendeskHtmlHandler.ClearHtmlText(article.Title));
        articleRenderPanel.RenderArticle(article.Body, _controller);
        Open(new FaqScreenRecord.Article(article), articleRenderPanel.Object);
        rewind(articleRenderPanel.Object);
    });

    void Open(FaqScreenRecord record, SceneObject page)
    {
        _controller.faqUIController.AddScreenBackState(record);
        ShowOnly(page);
    }

    void ShowOnly(SceneObject page)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[myHelpCenterPanel, articleListPanel, articleRenderPanel.Object, errorPanel])
            other.Active = other == page;
        StopWaiting();
        backButtonContainer.Active = _controller.faqUIController.CanGoBack;
        footerPanel.Active = MailSender.HasReader;
        _controller.Show();
    }

    /// <summary>Begins to wait for a page, and for no other any more.</summary>
    void Ask(Action tryAgain)
    {
        _asked++;
        _tryAgain = tryAgain;
        StopWaiting();
    }

    void StopWaiting()
    {
        if (_pressedRow != null && _pressedRow.Exists())
            _pressedRow.IsWaiting = false;
        _pressedRow = null;
    }

    /// <summary>Takes an answer in if the reader still waits for it.</summary>
    Action<HelpAnswer<T>> Expect<T>(string complaint, Action<T> show) where T : class
    {
        var asked = _asked;
        return answer =>
        {
            if (!this.Exists() || asked != _asked)
                return;
            if (answer.Result is { } result)
            {
                _controller.ErrorHandler.Try(() => show(result));
                return;
            }
            Log.Error(Tag.FAQ, complaint);
            _controller.ErrorHandler.HandleError();
        };
    }

    static void DestroyChildren(SceneObject parent)
    {
        for (var i = parent.Children.Count - 1; i >= 0; i--)
            parent.Children[i].DestroyNow();
    }
}
