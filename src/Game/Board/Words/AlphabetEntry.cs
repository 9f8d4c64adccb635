using System.Collections.Generic;

namespace Velk.Board.Words;

/// <summary>The letters of one language.</summary>
/// <param name="Alphabet">The board's letters, in upper case.</param>
/// <param name="AlphabetLower">The same letters in lower case at the same places, or empty.</param>
/// <param name="AccentedLower">Accented letters that quotes may use but the board never shows.</param>
/// <param name="AccentedUpper">Their upper case at the same places.</param>
/// <param name="AccentStripMap">The plain letter for each accented one, in both cases.</param>
/// <param name="Weights">How often each letter of the alphabet is drawn.</param>
/// <param name="Vowels">The vowels, or empty.</param>
/// <param name="CaseFoldExpansions">Letters that become several in upper case.</param>
public sealed record AlphabetEntry(
    string Alphabet,
    string AlphabetLower,
    string AccentedLower,
    string AccentedUpper,
    IReadOnlyDictionary<char, char> AccentStripMap,
    int[] Weights,
    string Vowels,
    IReadOnlyDictionary<char, string> CaseFoldExpansions);
