/*
 * Reads the contents file of one language and matches it with the article files beside it. Read
 * gathers the mistakes it finds and throws them together, so a HelpContents that is returned names
 * each article file exactly once, under a chapter.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Velk.Content.Levels;

namespace Velk.Content.Help;

/// <summary>The chapters of a guide and the articles in each, from a file in which a chapter's name is followed by those of its articles' files.</summary>
sealed class HelpContents
{
    const string FileName = "contents.txt";
    const string ArticleMark = "- ";

    public required SourceFile File { get; init; }

    public required Dictionary<string, SourceFile> Files { get; init; }

    public List<(string Name, List<string> Articles)> Chapters { get; } = [];

    /// <summary>
    /// Worked out anew at each use, so the checks in Read see the names added by earlier lines.
    /// </summary>
    public IEnumerable<string> Articles => Chapters.SelectMany(static chapter => chapter.Articles);

    public static HelpContents Read(IReadOnlyList<SourceFile> files)
    {
        // The fault is pinned to the first file, so the list must not be empty.
        var list = files.FirstOrDefault(static file => Path.GetFileName(file.Path) == FileName)
            ?? throw new ContentException(files[0].Fault(1, 1, $"the articles of a language need a {FileName} beside them."));
        var articles = files.Where(file => file != list).ToDictionary(static file => Path.GetFileNameWithoutExtension(file.Path));
        var contents = new HelpContents { File = list, Files = articles };
        var faults = new List<Fault>();
        foreach (var line in TextLines.Read(list))
        {
            // "- start" gives the article "start"; a line without the mark is a chapter's name.
            var name = line.Text.StartsWith(ArticleMark) ? line.Text[ArticleMark.Length..] : null;
            if (name == null)
                contents.Chapters.Add((line.Text, []));
            else if (contents.Chapters.Count == 0)
                faults.Add(line.Fault("a chapter comes first."));
            else if (contents.Articles.Contains(name))
                faults.Add(line.Fault($"\"{name}\" stands here already."));
            else if (!articles.ContainsKey(name))
                faults.Add(line.Fault($"there is no {name}.md."));
            else
                contents.Chapters[^1].Articles.Add(name);
        }
        // The other direction: files that no line took in. An article listed before the first
        // chapter is therefore reported here as well.
        faults.AddRange(articles.Where(article => !contents.Articles.Contains(article.Key)).Select(static article => article.Value.Fault(1, 1, $"no chapter in {FileName} has this article.")));
        ContentException.ThrowIfAny(faults);
        return contents;
    }
}
