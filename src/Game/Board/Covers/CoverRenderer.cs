/*
 * Turns a word into its displayed text according to the style; a style without a case leaves it
 * readable. The mask is read by the word's own indexes, so the plan must be at least as long as
 * the word.
 */
using System.Linq;

namespace Velk.Board.Covers;

/// <summary>Writes a covered word as the list shows it.</summary>
public static class CoverRenderer
{
    public const char COVER_CHAR = '*';

    /// <summary>
    /// QuestionCovered hides the length of each word: "ICE" becomes "?", and "ICE TEA" becomes "? ?
    /// " with a space at the end.
    /// </summary>
    public static string Render(string word, HiddenStyle style, CoverPlan plan) => style switch
    {
        HiddenStyle.FirstLetterOpenCovered => Cover(word, plan.RevealMask),
        HiddenStyle.QuestionCovered => word.Contains(' ') ? string.Concat(word.Split(' ').Select(static _ => "? ")) : "?",
        HiddenStyle.LetterCovered => Cover(word, new bool[word.Length]),
        _ => word,
    };

    static string Cover(string word, bool[] shown) =>
        string.Create(word.Length, (word, shown), static (text, cover) =>
        {
            // Spaces stay even when their flag is false, so word boundaries remain visible.
            for (var i = 0; i < text.Length; i++)
                text[i] = cover.word[i] == ' ' || cover.shown[i] ? cover.word[i] : COVER_CHAR;
        });
}
