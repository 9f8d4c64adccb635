using System;
using System.Collections.Generic;

namespace Tervin.Trellan.Texts;

/// <summary>
/// Numbers and Latin words inside a text that is drawn from right to left: they are turned round beforehand, so that
/// they can be read when the whole line has been turned. Brackets and quotation marks around the rest open the other way.
/// </summary>
public static class BidiCompensator
{
    enum Kind
    {
        Neutral,
        LeftToRight,
        RightToLeft,
        Tag,
    }

    const string Pairs = "()[]{}«»‹›";

    public static string ReverseLtrRuns(string text)
    {
        var characters = text.ToCharArray();
        var done = 0;
        foreach (var (start, length) in LtrRunsOf(text))
        {
            TurnPairs(characters.AsSpan(done, start - done));
            Array.Reverse(characters, start, length);
            done = start + length;
        }
        TurnPairs(characters.AsSpan(done));
        return new string(characters);
    }

    /// <summary>Where what is read from the left begins, and how long it is.</summary>
    internal static IEnumerable<(int Start, int Length)> LtrRunsOf(string text)
    {
        var lineStart = 0;
        foreach (var line in text.Split('\n'))
        {
            var kinds = KindsOf(line);
            JoinNeutrals(kinds);
            for (var start = 0; start < kinds.Length; start = EndOf(kinds, start))
            {
                if (kinds[start] == Kind.LeftToRight)
                    yield return (lineStart + start, EndOf(kinds, start) - start);
            }
            lineStart += line.Length + 1;
        }
    }

    static void TurnPairs(Span<char> characters)
    {
        foreach (ref var character in characters)
        {
            // Each stands beside its partner.
            if (Pairs.IndexOf(character) is >= 0 and var index)
                character = Pairs[index ^ 1];
        }
    }

    static Kind[] KindsOf(string line)
    {
        var kinds = new Kind[line.Length];
        var seeksTags = true;
        for (var i = 0; i < line.Length; i++)
        {
            var isTag = seeksTags && line[i] == '<' && i + 1 < line.Length && (char.IsAsciiLetter(line[i + 1]) || line[i + 1] is '/' or '#');
            var end = isTag ? line.IndexOf('>', i) : -1;
            if (end < 0)
            {
                seeksTags &= !isTag;
                kinds[i] = KindOf(line[i]);
                continue;
            }
            Array.Fill(kinds, Kind.Tag, i, end + 1 - i);
            i = end;
        }
        return kinds;
    }

    // A space or point between two Latin words belongs to them.
    static void JoinNeutrals(Kind[] kinds)
    {
        for (var start = 0; start < kinds.Length; start++)
        {
            if (kinds[start] != Kind.Neutral)
                continue;
            var end = EndOf(kinds, start);
            if (start > 0 && end < kinds.Length && kinds[start - 1] == Kind.LeftToRight && kinds[end] == Kind.LeftToRight)
                Array.Fill(kinds, Kind.LeftToRight, start, end - start);
            start = end - 1;
        }
    }

    static int EndOf(Kind[] kinds, int start)
    {
        var end = start + 1;
        while (end < kinds.Length && kinds[end] == kinds[start])
            end++;
        return end;
    }

    static Kind KindOf(char character) => character switch
    {
        '#' or '$' or '%' or '+' or '¢' or '£' or '¥' or '€' => Kind.LeftToRight,
        >= '0' and <= '9' or >= 'A' and <= 'Z' or >= 'a' and <= 'z' or >= '\u00C0' and <= '\u024F' => Kind.LeftToRight,
        // The digits of Arabic, old and eastern.
        >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9' => Kind.LeftToRight,
        // It divides two things, which stay in the order of the line.
        '|' => Kind.RightToLeft,
        >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFF' => Kind.RightToLeft,
        _ => Kind.Neutral,
    };
}
