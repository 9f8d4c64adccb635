/*
 * Carries one language's raw catalogue strings; AlphabetService skips an entry with a null or
 * empty id or Alphabet and hands the rest to AlphabetEntryReader.
 */
using Tervin.Quassel.Tools;

namespace Velk.Board.Words;

/// <summary>One language as its catalogue file writes it.</summary>
[JsonSerializable]
public sealed class LangEntry
{
    public string? id;
    public string? Name;
    public string? LocalName;
    public string? Alphabet;
    public string? AlphabetLower;
    public string? CaseFoldExpansions;
    public string? Weights;
    public string? Vowels;
    public string? AccentedLower;
    public string? AccentedUpper;
    public string? WordHollinMap;
}
