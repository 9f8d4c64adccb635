/*
 * Turns the JSON of a month into levels in two steps. The short Parse reads the records through
 * MapLevel; the long one calls it and then gives each board word the spelling, accents included,
 * that the quote uses. The letter helpers are public, and DailyLevelDataValidator uses IsLetter as
 * well.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Daily;

/// <summary>Reads a month of daily levels and finds how the quote writes each hidden word.</summary>
public static class DailyLevelDataParser
{
    /// <summary>The levels of a file, each word shown as it stands on the board.</summary>
    public static List<DailyLevelData> Parse(string jsonText)
    {
        DailyLevelDto?[]? records;
        try
        {
            // Whatever goes wrong in reading becomes a LevelDataParseException, the one type that
            // the loader catches and reports.
            records = QuasselJson.Deserialize<DailyLevelDto[]>(jsonText);
        }
        catch (Exception exception)
        {
            throw new LevelDataParseException("DailyLevelDataParser: QuasselJson failed to deserialize: " + exception.Message);
        }
        return [.. (records ?? []).Select(MapLevel)];
    }

    /// <summary>The levels of a file, each word shown with the accents that the quote gives it.</summary>
    public static List<DailyLevelData> Parse(
        string jsonText, string alphabet, string alphabetLower, string accentedLower, string accentedUpper,
        IReadOnlyDictionary<char, char> accentStripMap, IReadOnlyDictionary<char, string>? caseFoldExpansions)
    {
        return Parse(jsonText).ConvertAll(level =>
        {
            var tokens = level.QuoteTokens;
            // Places outside the quote are only passed over here; they stay in the new level,
            // where the validator names them.
            var hidden = level.HiddenWordIndices.Where(index => index >= 0 && index < tokens.Length).Select(index => tokens[index]);
            // Find takes the first match, so the hidden tokens go first. If a quote has both
            // "Cafe" and a hidden "Café,", the word CAFE is shown as CAFÉ.
            var displays = hidden.Concat(tokens).Select(Display).ToList();
            var words = level.Words.Select(word => new WordPlacement(
                word.Word, word.X, word.Y, word.Direction, word.IsBestWord,
                displays.Find(display => display.Length > 0 && TokenNormalizer.StripAccents(display, accentStripMap) == word.Word)));
            return new DailyLevelData(
                level.LevelId, level.Width, level.Height, level.CategoryName, [.. words], level.Quote, [.. level.HiddenWordIndices]);
        });

        // Cuts marks from both ends and leaves those inside: "«Café,»" becomes "CAFÉ". A token of
        // marks alone ends up empty, which the search above skips.
        string Display(string token)
        {
            var letters = token.AsSpan();
            // Accented letters must count here, or "été" would shrink to "t".
            while (letters.Length > 0 && !IsLetterOrAccented(letters[0], alphabet, alphabetLower, accentStripMap, caseFoldExpansions))
                letters = letters[1..];
            while (letters.Length > 0 && !IsLetterOrAccented(letters[^1], alphabet, alphabetLower, accentStripMap, caseFoldExpansions))
                letters = letters[..^1];
            return CaseFoldToUpperWithAccents(
                letters.ToString(), alphabet, alphabetLower, accentedLower, accentedUpper, caseFoldExpansions);
        }
    }

    /// <summary>
    /// A letter that only has an expansion, as ß may have, counts although neither alphabet lists
    /// it.
    /// </summary>
    public static bool IsLetter(char c, string alphabet, string alphabetLower, IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        alphabet.Contains(c) || alphabetLower.Contains(c) || (caseFoldExpansions?.ContainsKey(c) ?? false);

    public static bool IsLetterOrAccented(
        char c, string alphabet, string alphabetLower, IReadOnlyDictionary<char, char>? accentStripMap,
        IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        IsLetter(c, alphabet, alphabetLower, caseFoldExpansions) || (accentStripMap?.ContainsKey(c) ?? false);

    /// <summary>The text in upper case, its accented letters too.</summary>
    public static string CaseFoldToUpperWithAccents(
        string token, string alphabet, string alphabetLower, string? accentedLower, string? accentedUpper,
        IReadOnlyDictionary<char, string>? caseFoldExpansions)
    {
        var folded = TokenNormalizer.CaseFoldToUpper(token, alphabet, alphabetLower, caseFoldExpansions);
        if (string.IsNullOrEmpty(accentedLower) || string.IsNullOrEmpty(accentedUpper))
            return folded;
        var letters = folded.ToCharArray();
        for (var i = 0; i < letters.Length; i++)
        {
            var position = accentedLower.IndexOf(letters[i]);
            // The two accent strings are paired by position, so they must keep the same order:
            // with "áé" and "ÁÉ", é is found at 1 and becomes É. A lower letter without a partner
            // stays as it is.
            if (position >= 0 && position < accentedUpper.Length)
                letters[i] = accentedUpper[position];
        }
        return new(letters);
    }

    static DailyLevelData MapLevel(DailyLevelDto? dto)
    {
        // A null record gets as far as this call, and the dto! below counts on ParseInt not
        // returning for a null id. Missing hidden indices become an empty list, which the
        // validator then reports word by word.
        var levelId = SectionEnvelopeParser.ParseInt(dto?.Id, "DailyLevel.l");
        var reader = new LevelTextReader($"DailyLevel {levelId}", marksBestWords: false);
        var (width, height) = reader.ParseSize(dto!.Size);
        var words = reader.ParseWords(dto.WordsRaw);
        return new(levelId, width, height, dto.Category, words, dto.Quote, dto.HiddenIndices ?? []);
    }
}
