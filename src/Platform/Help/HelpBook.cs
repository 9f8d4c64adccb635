using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Platform.Help;

/// <summary>All articles of one language, as the content was built: a line for each chapter, followed by those of its articles.</summary>
public sealed class HelpBook
{
    const string DefaultLocale = "en-us";
    const long OnlyCategory = 1;
    const long OnlyAuthor = 1;

    static readonly Dictionary<string, HelpBook> Books = [];

    static HelpBook() => App.Ended += Books.Clear;

    HelpBook(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split('\t');
            var id = long.Parse(parts[0], CultureInfo.InvariantCulture);
            if (parts is [_, var title, var body])
                Articles.Add(new HelpArticle(id, title, body, Sections[^1].Id, OnlyAuthor));
            else
                Sections.Add(new HelpSection(id, parts[1], OnlyCategory));
        }
    }

    public IReadOnlyList<HelpCategory> Categories { get; } = [new(OnlyCategory, App.Name)];

    public IReadOnlyList<HelpUser> Users { get; } = [new(OnlyAuthor, App.Name)];

    public List<HelpSection> Sections { get; } = [];

    public List<HelpArticle> Articles { get; } = [];

    /// <summary>The book of a language; where nobody has written one, the English one.</summary>
    internal static HelpBook Open(string locale)
    {
        if (Books.TryGetValue(locale, out var book))
            return book;
        var text = Resources.Text($"help/{locale}") ?? Resources.Text($"help/{DefaultLocale}") ?? "";
        return Books[locale] = new HelpBook(text);
    }
}
