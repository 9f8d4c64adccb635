using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.WordList;

namespace Velk.Content.Levels;

/// <summary>Says which levels share a title, and which titles are set smaller than others because they are too long.</summary>
/// <param name="source">The files that people edit.</param>
/// <param name="folder">What was built of them: the fonts lie there.</param>
public sealed class TitleChecker(ContentSource source, string folder)
{
    /// <summary>How many titles were read.</summary>
    public int Titles { get; private set; }

    public IReadOnlyList<Fault> Check()
    {
        foreach (var font in Directory.EnumerateFiles(Path.Combine(folder, "fonts"), "*.ttf"))
            Resources.Register("fonts/" + Path.GetFileName(font), File.ReadAllBytes(font));
        var levels = Journey.Read(source.Files("journey", "route.txt")[0]).SelectMany(static country => country.Places)
            .SelectMany(static place => place.Turns).CountBy(static turn => turn.Theme).ToDictionary();
        return [.. Language.All(source).SelectMany(language => Check(language, levels))];
    }

    IEnumerable<Fault> Check(Language language, Dictionary<string, int> levels)
    {
        var seen = new Dictionary<string, TextLine>(StringComparer.Create(CultureInfo.InvariantCulture, ignoreCase: true));
        foreach (var file in source.Files($"themes/{language.Key}", "*.txt"))
        {
            var titles = Theme.ReadTitles(file);
            Titles += titles.Count;
            var needed = levels.GetValueOrDefault(file.Name.Split('/')[^1]);
            if (titles.Count != needed)
                yield return file.Fault(1, 1, $"{needed} levels have this theme, each with a title of its own: here are {titles.Count}.");
            foreach (var title in titles)
            {
                if (!seen.TryAdd(title.Text, title))
                    yield return title.Fault($"\"{title.Text}\" is a title in {seen[title.Text].File.Path} already.");
                if (Width(title.Text, language) is var width and > WordListView.TitleRoom)
                    yield return title.Fault($"\"{title.Text}\" is {width:0} wide and would be set smaller: there is room for {WordListView.TitleRoom:0}.");
            }
        }
    }

    static float Width(string title, Language language)
    {
        var layout = new TextLayout();
        layout.Set(LabelLocalizationExtensions.Shape(title, Enum.Parse<Tervin.Quassel.GameData.Language>(language.Key, ignoreCase: true)), Lettering.ListTitle, default);
        return layout.Measure().X;
    }
}
