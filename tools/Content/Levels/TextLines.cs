using System.Collections.Generic;

namespace Velk.Content.Levels;

/// <summary>Plain files for people: a line says one thing, and lines that begin with # are notes to the reader.</summary>
static class TextLines
{
    public static IEnumerable<TextLine> Read(SourceFile file)
    {
        var number = 0;
        foreach (var line in file.Text().Split('\n'))
        {
            number++;
            var text = line.TrimEnd();
            if (text.Length > 0 && text[0] != '#')
                yield return new(file, number, text);
        }
    }
}

/// <summary>A line of a file, and where it stands.</summary>
sealed record TextLine(SourceFile File, int Number, string Text)
{
    public Fault Fault(string message, int column = 1) => File.Fault(Number, column, message);

    /// <summary>The words of the line, each with the column in which it begins.</summary>
    public IEnumerable<(string Word, int Column)> Words()
    {
        for (var i = 0; i < Text.Length; i++)
        {
            if (Text[i] == ' ')
                continue;
            var end = Text.IndexOf(' ', i);
            end = end < 0 ? Text.Length : end;
            yield return (Text[i..end], i + 1);
            i = end;
        }
    }
}
