/*
 * Cuts a run of letters into lines that fit a given width and measures them. Break asks FindEnd
 * where a line ends, has Measure turn that stretch into a TextLine, and goes on from there until
 * the letters run out. FindEnd prefers the places that CanBreak allows and cuts inside a word only
 * when the line offers none.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Measures letters at a size and spreads them over lines.</summary>
static class LineBreaker
{
    // A width that was measured must fit into a box of exactly that width, whatever the rounding.
    public const float Slack = 0.01f;

    /// <summary>Fills the lines and returns whether every word found room on one.</summary>
    public static bool Break(Letter[] letters, int count, float size, float tracking, float width, List<TextLine> lines)
    {
        lines.Clear();
        var isWhole = true;
        var first = 0;
        while (true)
        {
            var end = FindEnd(letters, first, count, size, tracking, width, ref isWhole);
            lines.Add(Measure(letters, first, end, size, tracking));
            // A line break at the very end opens one more, empty line, and a text without letters
            // still gets one line.
            if (end == count && (end == first || letters[end - 1].Character != '\n'))
                return isWhole;
            first = end;
        }
    }

    /// <summary>How far the pen moves to the letter's end, without the space that follows it.</summary>
    public static float Width(in Letter letter, float size) => letter.Glyph.Advance * letter.Factor * size;

    /// <summary>How far the letter stands from the one before.</summary>
    public static float Gap(in Letter before, in Letter letter, float size, float tracking) =>
        letter.Kerning * letter.Factor * size + (before.Glyph is { Font.IsTracked: false } or { Advance: 0 } ? 0 : tracking);

    static int FindEnd(Letter[] letters, int first, int count, float size, float tracking, float width, ref bool isWhole)
    {
        var pen = 0f;
        var lastChance = first;
        for (var i = first; i < count; i++)
        {
            ref var letter = ref letters[i];
            if (letter.Character == '\n')
                return i + 1;
            if (i > first)
            {
                pen += Gap(letters[i - 1], letter, size, tracking);
                if (CanBreak(letters[i - 1].Character, letter.Character))
                    lastChance = i;
            }
            pen += Width(letter, size);
            // Spaces may hang over the edge.
            if (pen <= width + Slack || letter.IsSpace)
                continue;
            // With width 10 and letters 3 wide, "ab cd" overflows at the c with the pen at 12, and
            // the line ends after the space.
            if (lastChance > first)
                return lastChance;
            // The word is cut before this letter. A line's first letter stays even when it is too
            // wide, as Break would otherwise never move on.
            isWhole = false;
            if (i > first)
                return i;
        }
        return count;
    }

    static TextLine Measure(Letter[] letters, int first, int end, float size, float tracking)
    {
        // Trailing spaces belong to the line but add nothing to its width.
        var inked = end;
        while (inked > first && letters[inked - 1].IsSpace)
            inked--;

        float width = 0, tallest = 0;
        for (var i = first; i < end; i++)
        {
            if (i < inked)
                width += Width(letters[i], size) + (i > first ? Gap(letters[i - 1], letters[i], size, tracking) : 0);
            tallest = Math.Max(tallest, letters[i].Factor);
        }
        // The largest letter sets the line's size: a factor of 1.5 at size 20 gives 30. An empty
        // line takes the text's own size.
        return new TextLine(first, end - first, width, size * (end > first ? tallest : 1));
    }

    static bool CanBreak(int before, int after)
    {
        // A row of spaces stays with the word before it; the break comes after the last one.
        if (IsBreakingSpace(after))
            return false;
        if (IsBreakingSpace(before))
            return true;
        // A digit stays with its dash, so "-5" is not torn, while "well-known" may break after the
        // hyphen.
        if (before is '-' or 0x2010 or 0x2013 or 0x2014)
            return after > '9';
        return (IsIdeographic(before) || IsIdeographic(after)) && !StaysWithNext(before) && !StaysWithPrevious(after);
    }

    /// <summary>
    /// The no-break spaces 0xA0 and 0x202F are not among these, so amounts grouped with them stay
    /// whole.
    /// </summary>
    static bool IsBreakingSpace(int character) =>
        character is ' ' or '\t' or 0x3000 or 0x200B or >= 0x2000 and <= 0x200A and not 0x2007;

    static bool IsIdeographic(int character) =>
        character is >= 0x3001 and <= 0x30FF or >= 0x3400 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF01 and <= 0xFF60 or >= 0x20000 and <= 0x3FFFF;

    static bool StaysWithNext(int character) => character is '(' or '[' or '“' or '‘' or '「' or '『' or '（' or '【' or '〈' or '《' or '¥' or '$';

    /// <summary>
    /// Without the bound, the cast would drop the upper bits and the ideograph 0x2002C would pass
    /// for a comma.
    /// </summary>
    static bool StaysWithPrevious(int character) => character < 0x10000 &&
        "、。，．・：；？！）」』】〉》ー…‥%％ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々〜,.:;?!)]”’".Contains((char)character);
}
