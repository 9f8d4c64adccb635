/*
 * Turns the HTML of an article into a tree of HtmlNode in a single pass. Read moves one cursor,
 * _at, through the text, and ReadNext chooses a method by what stands at the cursor: text, a
 * comment, a declaration, an end or an element. _open is the innermost element still open, to
 * which new nodes are added. Each of these methods must leave the cursor behind what it took, or
 * the loop in Read would not end.
 */
using System;
using System.Collections.Generic;
using System.Net;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>
/// Reads the HTML of articles, also where tags are missing. A library would do more, but the first article would wait for it.
/// </summary>
sealed class HtmlReader
{
    /// <summary>
    /// Elements that hold nothing. They are never opened, or all that follows a line break would
    /// become its child.
    /// </summary>
    static readonly HashSet<string> Empty = ["br", "img", "hr", "input", "meta", "link", "source", "wbr"];

    readonly HtmlNode _root = new("", null);
    readonly string _html;
    HtmlNode _open;
    int _at;

    HtmlReader(string html)
    {
        _html = html;
        _open = _root;
    }

    /// <summary>The page as a node without a name that holds everything.</summary>
    public static HtmlNode Read(string html)
    {
        var reader = new HtmlReader(html);
        while (reader._at < html.Length)
            reader.ReadNext();
        return reader._root;
    }

    void ReadNext()
    {
        if (!IsTag(_at))
            ReadText();
        else if (_html.AsSpan(_at).StartsWith("<!--"))
            SkipTo("-->");
        else if (_html[_at + 1] is '!' or '?')
            SkipTo(">");
        else if (_html[_at + 1] == '/')
            ReadEnd();
        else
            ReadElement();
    }

    // A single sign in a text means "less than".
    bool IsTag(int at) =>
        _html[at] == '<' && at + 1 < _html.Length && (char.IsAsciiLetter(_html[at + 1]) || _html[at + 1] is '/' or '!' or '?');

    void ReadText()
    {
        var end = _at + 1;
        while (end < _html.Length && !IsTag(end))
            end++;
        _open.Children.Add(new HtmlNode("", _open) { Text = WebUtility.HtmlDecode(_html[_at..end]) });
        _at = end;
    }

    void ReadEnd()
    {
        _at += 2;
        var name = ReadName();
        SkipTo(">");
        // An end without a beginning is nobody's.
        for (var node = _open; node.Parent != null; node = node.Parent)
        {
            if (node.Name != name)
                continue;
            // Whatever was left open inside is closed along with it: when a "b" ends while an "i"
            // within it is open, later text belongs to neither.
            _open = node.Parent;
            return;
        }
    }

    void ReadElement()
    {
        _at++;
        var name = ReadName();
        // These end where the next one begins, whether anybody says so or not.
        if (name is "p" or "li" && _open.Name == name)
            _open = _open.Parent!;
        var element = new HtmlNode(name, _open);
        _open.Children.Add(element);
        while (_at < _html.Length && _html[_at] != '>')
            ReadAttribute(element);
        var isClosed = _at > 0 && _html[_at - 1] == '/';
        _at++;
        // Scripts and styles are skipped unread, since a "<" in them is no tag; their nodes stay
        // in the tree without children.
        if (name is "script" or "style")
            SkipTo($"</{name}>");
        else if (!isClosed && !Empty.Contains(name))
            _open = element;
    }

    void ReadAttribute(HtmlNode element)
    {
        var name = ReadName();
        if (name == "")
        {
            // Spaces, "/" and stray signs make no name; without this step the loop in ReadElement
            // would stand still.
            _at++;
            return;
        }
        SkipSpaces();
        var value = "";
        if (_at < _html.Length && _html[_at] == '=')
        {
            _at++;
            SkipSpaces();
            value = ReadValue();
        }
        // The first of two attributes with one name counts, and one without "=" gets an empty
        // value.
        element.Attributes.TryAdd(name, WebUtility.HtmlDecode(value));
    }

    string ReadValue()
    {
        var start = _at;
        if (_at < _html.Length && _html[_at] is '"' or '\'')
        {
            // Only the same kind of quote ends the value, so a ">" or the other quote may stand in
            // it. When none follows, the rest of the text is the value.
            var end = _html.IndexOf(_html[_at], _at + 1);
            _at = end < 0 ? _html.Length : end + 1;
            return _html[(start + 1)..(end < 0 ? _html.Length : end)];
        }
        while (_at < _html.Length && _html[_at] != '>' && !char.IsWhiteSpace(_html[_at]))
            _at++;
        return _html[start.._at];
    }

    string ReadName()
    {
        var start = _at;
        while (_at < _html.Length && (char.IsAsciiLetterOrDigit(_html[_at]) || _html[_at] is '-' or '_' or ':'))
            _at++;
        return _html[start.._at].ToLowerInvariant();
    }

    void SkipSpaces()
    {
        while (_at < _html.Length && char.IsWhiteSpace(_html[_at]))
            _at++;
    }

    void SkipTo(string end)
    {
        var found = _html.IndexOf(end, _at, StringComparison.OrdinalIgnoreCase);
        _at = found < 0 ? _html.Length : found + end.Length;
    }
}
