using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;

namespace Tervin.Engine;

/// <summary>Takes a text with its tags apart into letters and links. What is no whole, known tag is plain text.</summary>
sealed class MarkupReader
{
    const int BoldWeight = 900;

    readonly Stack<float> _sizes = [];
    readonly Stack<Color> _colors = [];
    int _bold;
    int _slanted;
    string? _link;
    int _linkStart;

    public int Read(string text, TextStyle style, ref Letter[] letters, List<TextLink> links)
    {
        if (letters.Length < text.Length)
            letters = new Letter[Math.Max(text.Length, 8)];
        links.Clear();
        _sizes.Clear();
        _colors.Clear();
        _bold = _slanted = 0;
        _link = null;

        var count = 0;
        var tagsEnd = style.HasTags ? text.LastIndexOf('>') : -1;
        for (var i = 0; i < text.Length;)
        {
            if (text[i] == '<' && i < tagsEnd && ReadTag(text, i, count, links) is > 0 and var length)
            {
                i += length;
                continue;
            }

            // Half of a pair is no character; it shows as the sign for a missing one.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used);
            if (rune.Value != '\r')
                letters[count++] = Create(i, rune.Value, style.Weight);
            i += used;
        }
        EndLink(count, links);
        Kern(letters.AsSpan(0, count), style.IsRightToLeft);
        return count;
    }

    Letter Create(int source, int character, int weight) => new()
    {
        Source = source,
        Character = character,
        Glyph = Fonts.Find(character, _bold > 0 ? BoldWeight : weight),
        Factor = _sizes.Count > 0 ? _sizes.Peek() : 1,
        IsSlanted = _slanted > 0,
        Color = _colors.Count > 0 ? _colors.Peek() : null,
    };

    /// <summary>Obeys the tag and returns its length, or 0 when it is none.</summary>
    int ReadTag(string text, int start, int count, List<TextLink> links)
    {
        var end = text.IndexOf('>', start);
        var tag = text.AsSpan(start + 1, end - start - 1);
        var isKnown = tag switch
        {
            "b" => ++_bold > 0,
            "/b" => (_bold = Math.Max(0, _bold - 1)) >= 0,
            "i" => ++_slanted > 0,
            "/i" => (_slanted = Math.Max(0, _slanted - 1)) >= 0,
            "/size" => _sizes.TryPop(out _) || true,
            "/color" => _colors.TryPop(out _) || true,
            "/link" or "/a" => EndLink(count, links),
            _ => ReadValue(tag, count, links),
        };
        return isKnown ? end - start + 1 : 0;
    }

    bool ReadValue(ReadOnlySpan<char> tag, int count, List<TextLink> links)
    {
        var equals = tag.IndexOf('=');
        if (equals < 0)
            return false;
        var value = tag[(equals + 1)..];
        if (value is ['"', .., '"'])
            value = value[1..^1];
        switch (tag[..equals])
        {
            case "size" when value is [.., '%'] && float.TryParse(value[..^1], CultureInfo.InvariantCulture, out var percent) && percent is > 0 and < 1000:
                _sizes.Push(percent / 100);
                return true;
            case "color" when value is ['#', ..] && Color.TryParse(value, out var color):
                _colors.Push(color);
                return true;
            case "link" or "a href" when value.Length > 0:
                EndLink(count, links);
                _link = value.ToString();
                _linkStart = count;
                return true;
            default:
                return false;
        }
    }

    bool EndLink(int count, List<TextLink> links)
    {
        if (_link != null)
            links.Add(new TextLink(_link, _linkStart, count - _linkStart));
        _link = null;
        return true;
    }

    static void Kern(Span<Letter> letters, bool isRightToLeft)
    {
        for (var i = 1; i < letters.Length; i++)
        {
            ref var before = ref letters[i - 1];
            ref var letter = ref letters[i];
            if (letter.Glyph.Font is { } font && font == before.Glyph.Font && letter.Factor == before.Factor)
                letter.Kerning = isRightToLeft ? font.Kerning(letter.Glyph.Id, before.Glyph.Id) : font.Kerning(before.Glyph.Id, letter.Glyph.Id);
        }
    }
}
