/*
 * Replaces Arabic letters by the Unicode presentation forms that fit their neighbours. Shape
 * treats each line alone, so nothing joins across a line break. ShapeLine first turns letters into
 * their isolated forms and sets the vowel marks aside, then walks the letters and asks FormOf for
 * each, or LamAlef for a pair. The arithmetic relies on Unicode placing the forms of a letter side
 * by side, beginning with the isolated one.
 */
using System;
using System.Collections.Generic;
using System.Text;

namespace Tervin.Trellan.Texts;

/// <summary>Joins Arabic letters: each takes the form that belongs between its neighbours. The order stays as it is read.</summary>
public static class ArabicShaper
{
    const char Hamza = '\uFE80';
    const char Lam = '\uFEDD';

    /// <summary>The forms of letters that stand alone, from U+0621 and from U+0641.</summary>
    const string IsolatedFrom0621 = "\uFE80\uFE81\uFE83\uFE85\uFE87\uFE89\uFE8D\uFE8F\uFE93\uFE95\uFE99\uFE9D\uFEA1\uFEA5\uFEA9\uFEAB\uFEAD\uFEAF\uFEB1\uFEB5\uFEB9\uFEBD\uFEC1\uFEC5\uFEC9\uFECD";
    const string IsolatedFrom0641 = "\uFED1\uFED5\uFED9\uFEDD\uFEE1\uFEE5\uFEE9\uFEED\uFEEF\uFEF1";

    /// <summary>Letters that join only to the one before.</summary>
    const string RightJoining = "\uFE81\uFE83\uFE85\uFE87\uFE8D\uFE93\uFEA9\uFEAB\uFEAD\uFEAF\uFEED\uFEEF\uFB8A";

    // After the form that stands alone come the final, the initial and the medial one.
    const int Final = 1;
    const int Initial = 2;
    const int Medial = 3;

    public static string Shape(string text, bool keepTashkeel) =>
        text.Length == 0 ? text : string.Join('\n', Array.ConvertAll(text.Split('\n'), line => ShapeLine(line, keepTashkeel)));

    static string ShapeLine(string line, bool keepTashkeel)
    {
        var letters = new StringBuilder(line.Length);
        // Marks are kept apart so that letters on both sides of one still count as neighbours,
        // even when the marks are dropped. Position is the number of letters before the mark.
        var marks = new Queue<(int Position, char Mark)>();
        foreach (var character in line)
        {
            if (IsTashkeel(character))
                marks.Enqueue((letters.Length, character));
            else
                letters.Append(ToIsolated(character));
        }

        var shaped = new StringBuilder(line.Length);
        for (var i = 0; i < letters.Length; i++)
        {
            var joinsBefore = i > 0 && JoinsNext(letters[i - 1]);
            // The null character stands for no neighbour: neither JoinsPrevious nor LamAlef
            // accepts it.
            var next = i + 1 < letters.Length ? letters[i + 1] : '\0';
            var position = i;
            if (letters[i] == Lam && LamAlef(next) is var ligature and not '\0')
            {
                // The pair has only an isolated and a final form. Plain lam and alef give U+FEFB,
                // or U+FEFC after a letter that joins on.
                shaped.Append((char)(ligature + (joinsBefore ? Final : 0)));
                // Skips the alef, which is now part of the ligature. The next letter still looks
                // back at it and, as alef is right-joining, does not connect.
                i++;
            }
            else
            {
                shaped.Append(FormOf(letters[i], joinsBefore, JoinsPrevious(next)));
            }
            // A mark belongs to the letter before it.
            while (keepTashkeel && marks.TryPeek(out var mark) && mark.Position == position + 1)
                shaped.Append(marks.Dequeue().Mark);
        }
        if (keepTashkeel)
        {
            foreach (var (_, mark) in marks)
                shaped.Append(mark);
        }
        return shaped.ToString();
    }

    static char FormOf(char letter, bool joinsBefore, bool joinsAfter)
    {
        // Hamza, Latin letters, digits and spaces leave here unchanged.
        if (!JoinsPrevious(letter))
            return letter;
        // These letters have two forms only. Alef at U+FE8D plus 2 would give U+FE8F, which is
        // beh.
        joinsAfter &= !RightJoining.Contains(letter);
        // Beh at U+FE8F becomes U+FE92 between two joining letters, U+FE91 at the start of a group
        // and U+FE90 at its end.
        var form = joinsAfter ? joinsBefore ? Medial : Initial : joinsBefore ? Final : 0;
        return (char)(letter + form);
    }

    /// <summary>
    /// The distance from the start of the range is the index: U+0628 is 7 after U+0621 and gives
    /// U+FE8F. The four single cases are Persian letters outside both ranges.
    /// </summary>
    static char ToIsolated(char letter) => letter switch
    {
        >= '\u0621' and <= '\u063A' => IsolatedFrom0621[letter - '\u0621'],
        >= '\u0641' and <= '\u064A' => IsolatedFrom0641[letter - '\u0641'],
        '\u067E' => '\uFB56',
        '\u0686' => '\uFB7A',
        '\u0698' => '\uFB8A',
        '\u06AF' => '\uFB92',
        _ => letter,
    };

    /// <summary>Whether a shaped letter is made of two.</summary>
    internal static bool IsLamAlef(char shaped) => shaped is >= '\uFEF5' and <= '\uFEFC';

    static char LamAlef(char alef) => alef switch
    {
        '\uFE81' => '\uFEF5',
        '\uFE83' => '\uFEF7',
        '\uFE87' => '\uFEF9',
        '\uFE8D' => '\uFEFB',
        _ => '\0',
    };

    static bool IsTashkeel(char character) => character is >= '\u064B' and <= '\u0653';

    /// <summary>
    /// Hamza lies inside the range but joins to neither side, so it is taken out by name.
    /// </summary>
    static bool JoinsPrevious(char letter) =>
        letter is >= '\uFE80' and <= '\uFEFC' or '\uFB56' or '\uFB7A' or '\uFB8A' or '\uFB92' && letter != Hamza;

    static bool JoinsNext(char letter) => JoinsPrevious(letter) && !RightJoining.Contains(letter);
}
