/*
 * Compares the titles in the theme files with the journey and with the built levels, and returns a
 * fault at the line of each title that does not fit. The public Check registers the fonts and
 * counts the levels of each theme once, then has every language checked with the words its levels
 * hide under each title. The fonts must have been built before; sections that were not built are
 * passed over, and their words are then not compared.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.Levels;
using Velk.Board.WordList;

namespace Velk.Content.Levels;

/// <summary>Says which levels share a title, which titles give a word of their level away, and which are too long for their line.</summary>
/// <param name="source">The files that people edit.</param>
/// <param name="folder">What was built of them: the fonts and the words of each level lie there.</param>
public sealed class TitleChecker(ContentSource source, string folder)
{
    /// <summary>How many titles were read.</summary>
    public int Titles { get; private set; }

    /// <summary>
    /// The list is filled before it is returned. The check of a language is an iterator, so Titles
    /// would otherwise still be 0 here.
    /// </summary>
    public IReadOnlyList<Fault> Check()
    {
        // Must come before the first title is measured, as its width depends on the font.
        foreach (var font in Directory.EnumerateFiles(Path.Combine(folder, "fonts"), "*.ttf"))
            Resources.Register("fonts/" + Path.GetFileName(font), File.ReadAllBytes(font));
        var countries = Journey.Read(source.Files("journey", "route.txt")[0]);
        // Counts turns, not places: a theme that has levels 3, 12 and 40 counts three. The route
        // is the same for every language, so one count serves them all.
        var levels = countries.SelectMany(static country => country.Places)
            .SelectMany(static place => place.Turns).CountBy(static turn => turn.Theme).ToDictionary();
        return [.. Language.All(source).SelectMany(language => Check(language, levels, Words(language, countries)))];
    }

    // What is missing there is named by the check of the levels.
    ILookup<string?, string> Words(Language language, IEnumerable<Country> countries) => countries
        .Select(country => (country.Number, File: Path.Combine(folder, "LevelData", language.Key, $"section_{country.Number}.json")))
        .Where(static section => File.Exists(section.File))
        .SelectMany(static section => LevelDataParser.Parse(File.ReadAllText(section.File), section.Number))
        .SelectMany(static level => level.Words, static (level, word) => (level.CategoryName, word.Word))
        .ToLookup(static found => found.CategoryName, static found => found.Word);

    /// <summary>
    /// Runs as its result is enumerated, and adds to Titles on the way.
    /// </summary>
    IEnumerable<Fault> Check(Language language, Dictionary<string, int> levels, ILookup<string?, string> words)
    {
        // Begins anew for each language, so two languages may share a title. Titles that differ
        // only in case count as the same.
        var seen = new Dictionary<string, TextLine>(StringComparer.Create(CultureInfo.InvariantCulture, ignoreCase: true));
        foreach (var file in source.Files($"themes/{language.Key}", "*.txt"))
        {
            var titles = Theme.ReadTitles(file);
            Titles += titles.Count;
            // A theme that has no level gets 0, so all its titles are too many.
            var needed = levels.GetValueOrDefault(file.Name.Split('/')[^1]);
            // Too few titles would begin anew and repeat, and titles beyond the number of levels
            // would not be shown, so the count must match exactly.
            if (titles.Count != needed)
                yield return file.Fault(1, 1, $"{needed} levels have this theme, each with a title of its own: here are {titles.Count}.");
            foreach (var title in titles)
            {
                // TryAdd keeps the title found first, and each later one is reported with the file
                // of that first one.
                if (!seen.TryAdd(title.Text, title))
                    yield return title.Fault($"\"{title.Text}\" is a title in {seen[title.Text].File.Path} already.");
                // The lookup gives an empty sequence for a title that no built level has. Only the
                // first word given away is named.
                if (words[title.Text].FirstOrDefault(word => language.GivesAway(title.Text, word)) is { } givenAway)
                    yield return title.Fault($"\"{title.Text}\" gives away \"{givenAway}\", which its level hides.");
                if (Width(title.Text, language) is var width and > WordListView.TitleRoom)
                    yield return title.Fault($"\"{title.Text}\" is {width:0} wide and would be set smaller: there is room for {WordListView.TitleRoom:0}.");
            }
        }
    }

    static float Width(string title, Language language)
    {
        // Measures the shaped text in the lettering of the list, not the raw title, since shaping
        // can change the width.
        var layout = new TextLayout();
        layout.Set(LabelLocalizationExtensions.Shape(title, Enum.Parse<Tervin.Quassel.GameData.Language>(language.Key, ignoreCase: true)), Lettering.ListTitle, default);
        return layout.Measure().X;
    }
}
