/*
 * Turns each list of names into a product that holds its lines again, joined by line feeds, once
 * all of them have passed the checks.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Velk.Content.Levels;

namespace Velk.Content.Nicks;

/// <summary>Checks the names of the other boats in a race: one a line, each with what tells which portraits match it.</summary>
public sealed partial class NickStep : IContentStep
{
    /// <summary>
    /// Ann|f passes; Ann|x, |m and A|b|f don't.
    /// </summary>
    [GeneratedRegex(@"^[^|]{1,16}\|[fm]$")]
    static partial Regex Entry { get; }

    public IEnumerable<Product> Plan(ContentSource source) =>
        source.Files("nicks", "*.txt").Select(static file => new Product($"Nicks/{file.Name["nicks/".Length..]}.txt", [file], () => Check(file)));

    static byte[] Check(SourceFile file)
    {
        var (lines, known) = (TextLines.Read(file).ToList(), new HashSet<string>());
        // Add gives false when the text before the bar came earlier, so Ann|m after Ann|f is a
        // fault of the later line.
        ContentException.ThrowIfAny([
            .. lines.Where(static line => !Entry.IsMatch(line.Text)).Select(static line => line.Fault("Write a name of at most 16 letters, and behind it |f or |m.")),
            .. lines.Where(line => !known.Add(line.Text.Split('|')[0])).Select(static line => line.Fault("This name stands in the list twice.")),
        ]);
        return Encoding.UTF8.GetBytes(string.Join('\n', lines.Select(static line => line.Text)));
    }
}
