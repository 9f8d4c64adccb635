/*
 * Plans and writes the guide's files: a book for each language folder under "help", and one table
 * of the guide's own words. Plan only groups the sources and names the products; Book and Words do
 * the reading when a product is made, and throw their faults then. English leads in both: it sets
 * the numbers and order of the articles, and the rows of the table.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Tervin.Quassel.Tools;
using Velk.Content.Texts;

namespace Velk.Content.Help;

/// <summary>
/// Makes the guide: one file a language with all its chapters and articles, and the table of the guide's own words.
/// A language has the whole guide or none of it.
/// </summary>
public sealed class HelpStep : IContentStep
{
    const string Source = "english";

    /// <summary>How the keys of the guide's own words begin.</summary>
    const string OwnWords = "usdk_";

    public IEnumerable<Product> Plan(ContentSource source)
    {
        // The second part of the path is the language: "help/english/start.md" belongs to
        // "english". Each file therefore has to lie in a language's folder.
        var files = source.Files("help", "*").ToLookup(static file => file.Path.Split('/')[1]);
        var english = files[Source].ToList();
        foreach (var language in files)
        {
            var own = language.ToList();
            // The English files count as sources of each book because they set its numbers. Union
            // keeps them from being listed twice for English itself.
            yield return new Product($"help/{CodeOf(language.Key)}.txt", [.. english.Union(own)], () => Book(english, own, CodeOf(language.Key)));
        }
        // Only files in a folder below "texts" have more than two parts; those directly in it are
        // left out.
        var texts = source.Files("texts", "*.json").Where(static file => file.Path.Split('/').Length > 2).ToList();
        if (texts.Count > 0 && TextStep.Offers(source) is { } list)
            yield return new Product("help/texts.txt", [list, .. texts], () => Words(list, texts));
    }

    /// <summary>
    /// The folder's name must be one of the enum's languages, in upper or lower case; any other
    /// makes the parsing throw.
    /// </summary>
    static string CodeOf(string language) => FaqLocalizationHandler.CodeOf(Enum.Parse<Tervin.Quassel.GameData.Language>(language, ignoreCase: true));

    static byte[] Book(List<SourceFile> english, List<SourceFile> own, string code)
    {
        var contents = HelpContents.Read(english);
        // A number means the same article in every language.
        var numbers = contents.Articles.Select(static (name, index) => (name, Number: index + 1)).ToDictionary(static a => a.name, static a => a.Number);
        var translated = HelpContents.Read(own);
        // Compares the articles only, so chapter names can be translated. It also ensures that
        // each name below has a number.
        if (!translated.Articles.SequenceEqual(contents.Articles))
            throw new ContentException(translated.File.Fault(1, 1, "every language has the same articles, in the same order as in English."));

        var faults = new List<Fault>();
        var book = new StringBuilder();
        foreach (var (chapter, index) in translated.Chapters.Select(static (chapter, index) => (chapter, index)))
        {
            book.Append($"{index + 1}\t{chapter.Name}\n");
            foreach (var name in chapter.Articles)
            {
                // The null for an unknown name makes the writer record a fault at the line of the
                // link.
                var article = new ArticleWriter(translated.Files[name], name => numbers.TryGetValue(name, out var number) ? AddressOf(code, number, name) : null);
                // Tabs part the fields and a line break ends the entry. This holds because the
                // writer turns tabs into blanks and joins an article's lines into one.
                book.Append($"{numbers[name]}\t{article.Title}\t{article.Body}\n");
                faults.AddRange(article.Faults);
            }
        }
        ContentException.ThrowIfAny(faults);
        return Encoding.UTF8.GetBytes(book.ToString());
    }

    static string AddressOf(string code, int number, string name) => $"{Tervin.Platform.Help.HelpService.Address}/hc/{code}/articles/{number}-{name}";

    static byte[] Words(SourceFile list, List<SourceFile> files)
    {
        var offers = JsonEntries.Read(list).Select(static offer => offer.Key).ToHashSet();
        // Languages that are not on offer get no column, even if they have texts.
        var tables = files.GroupBy(static file => file.Path.Split('/')[1]).Where(language => offers.Contains(language.Key))
            .ToDictionary(static language => language.Key, static language => JsonEntries.Merge(language).Where(static entry => entry.Key.StartsWith(OwnWords)).ToDictionary(static entry => entry.Key));
        var english = tables.GetValueOrDefault(Source) ?? [];
        // Values are put between quotation marks below without any escaping, so a quotation mark
        // or line break would break the row; a comma does no harm.
        ContentException.ThrowIfAny([.. tables.Values.SelectMany(static table => table.Values).Where(static entry => entry.Value.Contains('"') || entry.Value.Contains('\n'))
            .Select(static entry => entry.Fault("the guide's own words are one line without straight quotation marks."))]);

        // English decides the rows: a key that only another language has is dropped, and one that
        // a language lacks becomes an empty "" in its column.
        var lines = english.Keys.Select(key => key + string.Concat(tables.Values.Select(table => $",\"{table.GetValueOrDefault(key)?.Value}\"")));
        // Head and rows both go through the same tables in the same order, which keeps each value
        // under its language.
        return Encoding.UTF8.GetBytes(string.Join('\n', lines.Prepend("key" + string.Concat(tables.Keys.Select(static language => "," + CodeOf(language))))));
    }
}
