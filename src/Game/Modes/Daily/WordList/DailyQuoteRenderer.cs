/*
 * Turns a level's quote tokens into rich text, wrapping each hidden word in a link whose id holds
 * its token index. The word list controller renders the text again when a word lands, and uses the
 * links to find where each word stands. WordOf gives the form in which words are looked up, which
 * can differ from the spelling drawn.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Velk.Board.Words;

namespace Velk.Modes.Daily;

/// <summary>Writes the saying with its hidden words in place: large, linked, and invisible until they are found.</summary>
public sealed class DailyQuoteRenderer(AlphabetEntry letters)
{
    const string Size = "112%";
    const string Hidden = "#00000000";

    public string Build(DailyLevelData level, IReadOnlySet<string> foundWords, string foundColor)
    {
        var hidden = level.HiddenWordIndices.ToHashSet();
        var text = new StringBuilder();
        var tokens = level.QuoteTokens;
        for (var i = 0; i < tokens.Length; i++)
        {
            if (i > 0)
                text.Append(' ');
            if (hidden.Contains(i))
                AppendHidden(text, tokens[i], i, foundWords, foundColor);
            else
                text.Append(tokens[i]);
        }
        return text.ToString();
    }

    /// <summary>The word as the board and the level's list write it.</summary>
    public string WordOf(string token) =>
        TokenNormalizer.NormalizeToken(TokenNormalizer.StripAccents(token, letters.AccentStripMap), letters.Alphabet, letters.AlphabetLower, letters.CaseFoldExpansions);

    void AppendHidden(StringBuilder text, string token, int index, IReadOnlySet<string> foundWords, string foundColor)
    {
        var first = 0;
        // Finds the span from the first letter to the last: with a Latin alphabet, «don't», gives
        // first 1 and end 6, and the apostrophe inside stays.
        while (first < token.Length && !IsLetter(token[first]))
            first++;
        var end = token.Length;
        while (end > first && !IsLetter(token[end - 1]))
            end--;
        // Without a letter both ends meet at the token's length; the token is written plainly and
        // gets no link, so no word view either.
        if (first == end)
        {
            text.Append(token);
            return;
        }
        // The punctuation around a word is no part of it.
        var word = DailyLevelDataParser.CaseFoldToUpperWithAccents(
            token[first..end], letters.Alphabet, letters.AlphabetLower, letters.AccentedLower, letters.AccentedUpper, letters.CaseFoldExpansions);
        var color = foundWords.Contains(WordOf(word)) ? foundColor : Hidden;
        // Size and weight are the same for hidden and found words, so finding one does not shift
        // the layout.
        text.Append(token.AsSpan(0, first))
            .Append($"<size={Size}><b><color={color}><link=\"h{index}\">{word}</link></color></b></size>")
            .Append(token.AsSpan(end));
    }

    bool IsLetter(char c) =>
        DailyLevelDataParser.IsLetterOrAccented(c, letters.Alphabet, letters.AlphabetLower, letters.AccentStripMap, letters.CaseFoldExpansions);
}
