using System.Collections.Generic;
using System.Text;

namespace Velk.Board.Words;

/// <summary>Brings written text to the letters of the board.</summary>
public static class TokenNormalizer
{
    /// <summary>The text in upper case, without what the alphabet does not know.</summary>
    public static string NormalizeToken(
        string? token, string? alphabet, string? alphabetLower, IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        CaseFold(token, alphabet, alphabetLower, caseFoldExpansions, dropNonAlphabet: true);

    /// <summary>The text in upper case, with everything else as it was.</summary>
    public static string CaseFoldToUpper(
        string? token, string? alphabet, string? alphabetLower, IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        CaseFold(token, alphabet, alphabetLower, caseFoldExpansions, dropNonAlphabet: false);

    public static string? StripAccents(string? token, IReadOnlyDictionary<char, char>? accentStripMap)
    {
        if (string.IsNullOrEmpty(token) || accentStripMap is not { Count: > 0 })
            return token;
        var letters = token.ToCharArray();
        for (var i = 0; i < letters.Length; i++)
            letters[i] = accentStripMap.GetValueOrDefault(letters[i], letters[i]);
        return new(letters);
    }

    static string CaseFold(
        string? token, string? alphabet, string? alphabetLower, IReadOnlyDictionary<char, string>? caseFoldExpansions, bool dropNonAlphabet)
    {
        if (string.IsNullOrEmpty(token))
            return "";
        if (alphabet == null)
            return dropNonAlphabet ? "" : token;
        var folded = new StringBuilder(token.Length);
        foreach (var letter in token)
        {
            var lower = alphabetLower?.IndexOf(letter) ?? -1;
            // An expansion comes first: the letter may well have a place in the alphabet too.
            if (caseFoldExpansions != null && caseFoldExpansions.TryGetValue(letter, out var expansion))
                folded.Append(expansion);
            else if (alphabet.Contains(letter))
                folded.Append(letter);
            else if (lower >= 0 && lower < alphabet.Length)
                folded.Append(alphabet[lower]);
            else if (!dropNonAlphabet)
                folded.Append(letter);
        }
        return folded.ToString();
    }
}
