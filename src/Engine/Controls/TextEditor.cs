using System;
using System.Globalization;
using System.Text;

namespace Tervin.Engine;

/// <summary>A text under edit, with a caret and a selection. What the player sees as one character stays whole.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>Where typing goes on, counted in the text's units.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the same as the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int First => Math.Min(Caret, Anchor);

    public int Last => Math.Max(Caret, Anchor);

    public string Selected => Text[First..Last];

    /// <summary>The greatest length; 0 for any.</summary>
    public int Limit { get; set; }

    public bool HasLines { get; set; }

    /// <summary>Tells which characters may be typed; all when there is none.</summary>
    public Func<Rune, bool>? Accepts { get; set; }

    /// <summary>Whether small letters become large ones as they come in.</summary>
    public bool HasCapitals { get; set; }

    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    /// <summary>Puts a text in place of the selection, as much of it as there is room for.</summary>
    public void Insert(string text)
    {
        text = Filter(text);
        var room = Limit > 0 ? Math.Max(0, Limit - (Text.Length - (Last - First))) : text.Length;
        if (text.Length > room)
            text = text[..Boundary(text, room)];
        Text = string.Concat(Text.AsSpan(0, First), text, Text.AsSpan(Last));
        Caret = Anchor = First + text.Length;
    }

    public void Backspace()
    {
        if (First == Last)
            Anchor = Before(Caret);
        Insert("");
    }

    public void Delete()
    {
        if (First == Last)
            Anchor = After(Caret);
        Insert("");
    }

    /// <param name="steps">-1 for left, 1 for right.</param>
    /// <param name="selects">Stretches the selection in place of dropping it.</param>
    public void Step(int steps, bool selects)
    {
        if (First != Last && !selects)
            MoveTo(steps < 0 ? First : Last, selects);
        else
            MoveTo(steps < 0 ? Before(Caret) : After(Caret), selects);
    }

    public void MoveTo(int place, bool selects)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    /// <summary>Selects whole words, from the one at a place to the one at another, where the caret goes.</summary>
    public void SelectWords(int from, int to)
    {
        var (first, last) = (Math.Clamp(Math.Min(from, to), 0, Text.Length), Math.Clamp(Math.Max(from, to), 0, Text.Length));
        while (first > 0 && !char.IsWhiteSpace(Text[first - 1]))
            first--;
        while (last < Text.Length && !char.IsWhiteSpace(Text[last]))
            last++;
        (Anchor, Caret) = to < from ? (last, first) : (first, last);
    }

    int After(int place) => place >= Text.Length ? place : place + StringInfo.GetNextTextElementLength(Text, place);

    int Before(int place) => place == 0 ? 0 : Boundary(Text, place - 1);

    /// <summary>The last place up to the given one that does not split a character.</summary>
    static int Boundary(string text, int place)
    {
        var boundary = 0;
        while (boundary < text.Length)
        {
            var next = boundary + StringInfo.GetNextTextElementLength(text, boundary);
            if (next > place)
                break;
            boundary = next;
        }
        return boundary;
    }

    string Filter(string text)
    {
        // Some keyboards send lam and alef as one letter.
        if (text.AsSpan().ContainsAnyInRange('\uFEF5', '\uFEFC'))
            text = text.Normalize(NormalizationForm.FormKC);
        var kept = new StringBuilder(text.Length);
        foreach (var character in text.ReplaceLineEndings("\n").EnumerateRunes())
        {
            var isLineEnd = character.Value == '\n';
            if (isLineEnd ? HasLines : !Rune.IsControl(character) && Accepts?.Invoke(character) != false)
                kept.Append(HasCapitals ? Rune.ToUpperInvariant(character) : character);
        }
        return kept.ToString();
    }
}
