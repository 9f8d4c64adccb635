using System;
using System.Collections.Generic;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Velk.Content.Help;

/// <summary>
/// Turns an article into HTML. It begins with "# Title"; "## " makes a heading, "- " an item of a list, two stars around words make
/// them bold, and [words](name) links to another article or to a page on the internet. Lines that follow each other belong together.
/// </summary>
sealed partial class ArticleWriter
{
    readonly SourceFile _file;
    readonly Func<string, string?> _addressOf;
    readonly StringBuilder _body = new();
    readonly StringBuilder _paragraph = new();
    bool _isItem;
    bool _isInList;

    /// <param name="file">The article as it was written.</param>
    /// <param name="addressOf">Knows where another article lives, or that there is none.</param>
    public ArticleWriter(SourceFile file, Func<string, string?> addressOf)
    {
        (_file, _addressOf) = (file, addressOf);
        var lines = file.Text().Split('\n');
        for (var i = 0; i < lines.Length; i++)
            Write(lines[i].Trim(), i + 1);
        EndParagraph();
        EndList();
        if (Title == "")
            Faults.Add(file.Fault(1, 1, "an article begins with its title: # How do I …?"));
    }

    public string Title { get; private set; } = "";

    public string Body => _body.ToString();

    public List<Fault> Faults { get; } = [];

    void Write(string line, int number)
    {
        if (line.StartsWith("# ") && Title == "")
        {
            Title = Encode(line[2..]);
            return;
        }
        var isHeading = line.StartsWith("## ");
        var isItem = line.StartsWith("- ");
        if (line == "" || isHeading || isItem)
            EndParagraph();
        if (isHeading)
        {
            EndList();
            _body.Append($"<h2>{Encode(line[3..])}</h2>");
            return;
        }
        if (line == "")
            return;
        _isItem |= isItem;
        _paragraph.Append(_paragraph.Length > 0 ? " " : "").Append(Mark(isItem ? line[2..] : line, number));
    }

    void EndParagraph()
    {
        if (_paragraph.Length == 0)
            return;
        if (_isItem && !_isInList)
            _body.Append("<ul>");
        else if (!_isItem)
            EndList();
        _isInList = _isItem;
        _body.Append(_isItem ? $"<li>{_paragraph}</li>" : $"<p>{_paragraph}</p>");
        _paragraph.Clear();
        _isItem = false;
    }

    void EndList()
    {
        if (_isInList)
            _body.Append("</ul>");
        _isInList = false;
    }

    string Mark(string words, int line) => Link().Replace(Bold().Replace(Encode(words), "<b>$1</b>"), match =>
    {
        var (text, target) = (match.Groups[1].Value, match.Groups[2].Value);
        var address = target.StartsWith("https://") ? target : _addressOf(target);
        if (address == null)
            Faults.Add(_file.Fault(line, 1, $"there is no article \"{target}\" to link to."));
        return $"<a href=\"{address}\">{text}</a>";
    });

    static string Encode(string words) => WebUtility.HtmlEncode(words.Replace('\t', ' '));

    [GeneratedRegex(@"\*\*(.+?)\*\*")]
    private static partial Regex Bold();

    [GeneratedRegex(@"\[(.+?)\]\((.+?)\)")]
    private static partial Regex Link();
}
