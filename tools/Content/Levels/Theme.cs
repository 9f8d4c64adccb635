using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Levels;

/// <summary>
/// Words that belong together, and the titles of the levels made from them, in the order in which they come. Its file begins with
/// the titles, a line each; behind an empty line follow the words.
/// </summary>
sealed record Theme(IReadOnlyList<string> Titles, IReadOnlyList<string> Words, SourceFile File)
{
    const int FewestWords = 30;

    /// <summary>The title of a level; while there are too few, they begin anew.</summary>
    public string TitleOf(ThemeTurn turn) => Titles[turn.Before % Titles.Count];

    public static Theme Read(SourceFile file, Language language)
    {
        var titles = ReadTitles(file);
        if (titles.Count == 0)
            throw new ContentException(file.Fault(1, 1, "a theme begins with the titles of its levels; behind an empty line follow its words."));
        var words = new HashSet<string>();
        var faults = new List<Fault>();
        foreach (var line in TextLines.Read(file).Skip(titles.Count))
        {
            foreach (var (word, column) in line.Words())
            {
                var objection = language.Objection(word) ?? (words.Add(language.OnBoard(word)) ? null : $"\"{word}\" stands here twice.");
                if (objection != null)
                    faults.Add(line.Fault(objection, column));
            }
        }
        if (faults.Count == 0 && words.Count < FewestWords)
            faults.Add(titles[0].Fault($"a theme needs {FewestWords} words or more; this one has {words.Count}."));
        ContentException.ThrowIfAny(faults);
        return new([.. titles.Select(static title => title.Text)], [.. words], file);
    }

    public static IReadOnlyList<TextLine> ReadTitles(SourceFile file)
    {
        var lines = TextLines.Read(file).ToList();
        return [.. lines.TakeWhile((line, i) => line.Number == lines[0].Number + i)];
    }
}
