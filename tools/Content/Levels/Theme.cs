using System.Collections.Generic;
using System.Linq;

namespace Velk.Content.Levels;

/// <summary>A name and the words that fit it. The first line of its file is the name, the rest are words.</summary>
sealed record Theme(string Name, IReadOnlyList<string> Words, SourceFile File)
{
    const int FewestWords = 30;

    public static Theme Read(SourceFile file, Language language)
    {
        var lines = TextLines.Read(file).ToList();
        if (lines.Count == 0)
            throw new ContentException(file.Fault(1, 1, "a theme begins with its name; its words follow below."));
        var words = new HashSet<string>();
        var faults = new List<Fault>();
        foreach (var line in lines.Skip(1))
        {
            foreach (var (word, column) in line.Words())
            {
                var objection = language.Objection(word) ?? (words.Add(language.OnBoard(word)) ? null : $"\"{word}\" stands here twice.");
                if (objection != null)
                    faults.Add(line.Fault(objection, column));
            }
        }
        if (faults.Count == 0 && words.Count < FewestWords)
            faults.Add(lines[0].Fault($"a theme needs {FewestWords} words or more; this one has {words.Count}."));
        ContentException.ThrowIfAny(faults);
        return new(lines[0].Text, [.. words], file);
    }
}
