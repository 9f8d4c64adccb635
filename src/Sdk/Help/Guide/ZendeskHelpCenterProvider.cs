/*
 * Finds categories, sections and articles by running a query over the help book of one language.
 * Each Get method wraps its filter in a function, and Ask hands that to the help service as a
 * coroutine, whose outcome reaches the caller through the callback instead of a return value.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Platform.Help;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Asks the help service. Who names no language gets the one that the service speaks with this player.</summary>
sealed class ZendeskHelpCenterProvider(HelpSettings settings)
{
    /// <summary>
    /// Read at the moment of each request, so a change affects later ones and not those already
    /// sent.
    /// </summary>
    public string Locale { get; set; } = settings.Locale;

    public void GetCategories(Action<HelpAnswer<IReadOnlyList<HelpCategory>>> answer, string? locale = null) =>
        Ask(locale, static book => book.Categories, answer);

    public void GetSections(Action<HelpAnswer<IReadOnlyList<HelpSection>>> answer, string? locale = null, long? categoryId = null) =>
        Ask(locale, book => [.. book.Sections.Where(section => categoryId == null || section.CategoryId == categoryId)], answer);

    /// <summary>
    /// Find gives null when no section has this id, so the question itself may have no result.
    /// </summary>
    public void GetSection(Action<HelpAnswer<HelpSection>> answer, long sectionId, string? locale = null) =>
        Ask(locale, book => book.Sections.Find(section => section.Id == sectionId), answer);

    public void GetArticle(Action<HelpAnswer<HelpArticle>> answer, long id, string? locale = null) =>
        Ask(locale, book => book.Articles.Find(article => article.Id == id), answer);

    public void GetArticles(Action<HelpAnswer<HelpArticles>> answer, string? locale = null) =>
        Ask(locale, static book => Select(book, static _ => true), answer);

    /// <summary>
    /// The category of an article is reached through its section; an article whose section is
    /// missing from the book is left out.
    /// </summary>
    public void GetArticlesByCategoryId(Action<HelpAnswer<HelpArticles>> answer, long categoryId, string? locale = null) => Ask(
        locale,
        book => Select(book, article => book.Sections.Exists(section => section.Id == article.SectionId && section.CategoryId == categoryId)),
        answer);

    public void GetArticlesBySectionId(Action<HelpAnswer<HelpArticles>> answer, long sectionId, string? locale = null) =>
        Ask(locale, book => Select(book, article => article.SectionId == sectionId), answer);

    public void GetArticlesByUserId(Action<HelpAnswer<HelpArticles>> answer, long userId) =>
        Ask(null, book => Select(book, article => article.AuthorId == userId), answer);

    /// <summary>
    /// Narrows the articles only; the users of the book go along in full.
    /// </summary>
    static HelpArticles Select(HelpBook book, Func<HelpArticle, bool> isWanted) => new([.. book.Articles.Where(isWanted)], book.Users);

    void Ask<T>(string? locale, Func<HelpBook, T?> question, Action<HelpAnswer<T>> answer) where T : class =>
        CoroutineManager.Invoke(HelpService.Ask(locale ?? Locale, question, answer));
}
