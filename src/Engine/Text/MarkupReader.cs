/*
 * Turns a tagged text into an array of letters and a list of links counted in letters. Read walks
 * the text once: at a '<' ReadTag tries to change the state of open tags, and Create gives that
 * state to each letter that follows. Kerning comes last, as it needs both neighbours. The state
 * lies in fields that Read resets first, so one reader serves text after text, but never two at
 * once.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;

namespace Tervin.Engine;

/// <summary>Takes a text with its tags apart into letters and links. What is no whole, known tag is plain text.</summary>
sealed class MarkupReader
{
    const int BoldWeight = 900;

    /// <summary>
    /// Counts the open tags, so that nested ones end only with the last closing tag.
    /// </summary>
    int _bold;
    int _slanted;
    /// <summary>
    /// The innermost open size; closing it returns to the one around it. Sizes do not multiply: 50%
    /// within 200% gives a factor of 0.5.
    /// </summary>
    OpenTag? _size;
    OpenTag? _color;
    string? _link;
    int _linkStart;

    /// <summary>Fills the letters, which grow when they are too few, and returns their number.</summary>
    public int Read(string text, TextStyle style, ref Letter[] letters, List<TextLink> links)
    {
        // A letter takes at least one char of the text, so its length is always room enough.
        if (letters.Length < text.Length)
            letters = new Letter[text.Length];
        links.Clear();
        _bold = _slanted = 0;
        _size = _color = null;
        _link = null;

        var count = 0;
        // A '<' behind the last '>' cannot be a tag. The test also ensures that ReadTag finds an
        // end; -1 turns tags off.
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
            // Dropped, so that a Windows line end counts as one character.
            if (rune.Value != '\r')
                letters[count++] = Create(i, rune.Value, style);
            i += used;
        }
        EndLink(count, links);
        Kern(letters, count, style.IsRightToLeft);
        return count;
    }

    Letter Create(int source, int character, TextStyle style)
    {
        // Bold outweighs the link's weight, and a colour tag the link's colour, even one opened
        // outside the link.
        var look = _link != null ? style.Links : null;
        return new Letter
        {
            Source = source,
            Character = character,
            Glyph = Fonts.Find(character, _bold > 0 ? BoldWeight : look?.Weight ?? style.Weight),
            Factor = _size?.Factor ?? 1,
            IsSlanted = _slanted > 0,
            Color = _color?.Color ?? look?.Color,
        };
    }

    /// <summary>Obeys the tag and returns its length, or 0 when it is none.</summary>
    int ReadTag(string text, int start, int count, List<TextLink> links)
    {
        var end = text.IndexOf('>', start);
        var tag = text.AsSpan(start + 1, end - start - 1);
        switch (tag)
        {
            case "b":
                _bold++;
                break;
            case "/b":
                _bold = Math.Max(0, _bold - 1);
                break;
            case "i":
                _slanted++;
                break;
            case "/i":
                _slanted = Math.Max(0, _slanted - 1);
                break;
            case "/size":
                _size = _size?.Outer;
                break;
            case "/color":
                _color = _color?.Outer;
                break;
            case "/link" or "/a":
                EndLink(count, links);
                break;
            default:
                if (!ReadValue(tag, count, links))
                    return 0;
                break;
        }
        return end - start + 1;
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
            // size=150% gives a factor of 1.5; zero, negative or 1000% and more fail, and the tag
            // stays as text.
            case "size" when value is [.., '%'] && float.TryParse(value[..^1], CultureInfo.InvariantCulture, out var percent) && percent is > 0 and < 1000:
                _size = new OpenTag(_size) { Factor = percent / 100 };
                return true;
            case "color" when value is ['#', ..] && Color.TryParse(value, out var color):
                _color = new OpenTag(_color) { Color = color };
                return true;
            case "link" or "a href" when value.Length > 0:
                // Links do not nest: a new one ends the one still open.
                EndLink(count, links);
                _link = value.ToString();
                _linkStart = count;
                return true;
            default:
                return false;
        }
    }

    void EndLink(int count, List<TextLink> links)
    {
        if (_link != null)
            links.Add(new TextLink(_link, _linkStart, count - _linkStart));
        _link = null;
    }

    static void Kern(Letter[] letters, int count, bool isRightToLeft)
    {
        for (var i = 1; i < count; i++)
        {
            ref var before = ref letters[i - 1];
            ref var letter = ref letters[i];
            // Read from right to left, the later letter stands on the left, so the pair is asked
            // for in turned order.
            if (letter.Glyph.Font is { } font && font == before.Glyph.Font && letter.Factor == before.Factor)
                letter.Kerning = isRightToLeft ? font.Kerning(letter.Glyph.Id, before.Glyph.Id) : font.Kerning(before.Glyph.Id, letter.Glyph.Id);
        }
    }

    sealed class OpenTag(OpenTag? outer)
    {
        public OpenTag? Outer { get; } = outer;

        public float Factor { get; init; }

        public Color Color { get; init; }
    }
}
