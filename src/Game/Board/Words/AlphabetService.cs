/*
 * Keeps every usable language entry of the catalogue in one dictionary, keyed by id without regard
 * to case. Methods that take an id call Load first, so the first of them to run reads the
 * catalogue. Methods ending in ForLanguage turn the language into an id and pass it to their
 * OrFallback counterpart, which tries the English entry next and an empty or neutral value last.
 * StripAccents, IsBoardLetter and IsAccentedVariant look in the dictionary without loading, so
 * until Load has run they treat a language as unknown.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General.LanguageSelection;

namespace Velk.Board.Words;

/// <summary>The letters of every language; an unknown language gets the English ones.</summary>
public sealed class AlphabetService
{
    public const string RESOURCE_PATH = "LangFiles/alllangs";
    public const string FALLBACK_KEY = "EN";

    static readonly Dictionary<char, string> _EmptyExpansions = [];

    readonly Dictionary<string, AlphabetEntry> _byKey = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> _warnedMissing = new(StringComparer.OrdinalIgnoreCase);

    public bool IsLoaded { get; private set; }

    /// <summary>Reads the catalogue, once: a broken one stays broken.</summary>
    public void Load()
    {
        if (IsLoaded)
            return;
        // Set before the reading starts, so a catalogue that fails is not read and reported again
        // on each lookup.
        IsLoaded = true;
        foreach (var entry in ReadCatalogue())
        {
            // Null entries and those without an id or alphabet are skipped. When two ids differ at
            // most in case, the later entry replaces the earlier.
            if (entry is { id: { Length: > 0 } id, Alphabet: { Length: > 0 } alphabet })
                _byKey[id] = AlphabetEntryReader.Read(id, alphabet, entry);
        }
    }

    public bool TryGetAlphabetEntry(string? id, [NotNullWhen(true)] out AlphabetEntry? entry)
    {
        Load();
        return TryGetLoaded(id, out entry);
    }

    public bool TryGetAlphabet(string? id, [NotNullWhen(true)] out string? letters, [NotNullWhen(true)] out int[]? weights)
    {
        var found = TryGetAlphabetEntry(id, out var entry);
        (letters, weights) = (entry?.Alphabet, entry?.Weights);
        return found;
    }

    public bool TryGetVowels(string? id, [NotNullWhen(true)] out string? vowels)
    {
        var found = TryGetAlphabetEntry(id, out var entry);
        vowels = entry?.Vowels;
        return found;
    }

    public string GetAlphabetOrFallback(string? id) => EntryOrFallback(id)?.Alphabet ?? "";

    public string GetAlphabetLowerOrFallback(string? id) => EntryOrFallback(id)?.AlphabetLower ?? "";

    public string GetVowelsOrFallback(string? id) => EntryOrFallback(id)?.Vowels ?? "";

    public IReadOnlyDictionary<char, string> GetCaseFoldExpansionsOrFallback(string? id) =>
        EntryOrFallback(id)?.CaseFoldExpansions ?? _EmptyExpansions;

    /// <summary>
    /// letterCount matters when neither the id nor EN has an entry: 3 then gives [1, 1, 1].
    /// Otherwise the entry's own weights come back, whatever their number.
    /// </summary>
    public int[] GetWeightsOrFallback(string? id, int letterCount)
    {
        if (EntryOrFallback(id) is { } entry)
            return entry.Weights;
        var ones = new int[letterCount];
        Array.Fill(ones, 1);
        return ones;
    }

    public string GetAlphabetForLanguage(Language language) => GetAlphabetOrFallback(IdOrWarn(language));

    public string GetAlphabetLowerForLanguage(Language language) => GetAlphabetLowerOrFallback(IdOrWarn(language));

    public string GetVowelsForLanguage(Language language) => GetVowelsOrFallback(IdOrWarn(language));

    public IReadOnlyDictionary<char, string> GetCaseFoldExpansionsForLanguage(Language language) =>
        GetCaseFoldExpansionsOrFallback(IdOrWarn(language));

    /// <summary>The text with plain letters in place of the language's accented ones.</summary>
    public string? StripAccents(string? token, Language language) =>
        TryGetLoaded(language, out var entry) ? TokenNormalizer.StripAccents(token, entry.AccentStripMap) : token;

    /// <summary>
    /// An accented letter is refused even when the alphabet lists it, because the accent test can
    /// overrule both alphabet tests.
    /// </summary>
    public bool IsBoardLetter(char c, Language language) =>
        TryGetLoaded(language, out var entry)
        && (entry.Alphabet.Contains(c) || entry.AlphabetLower.Contains(c))
        && !IsAccented(c, entry);

    public bool IsAccentedVariant(char c, Language language) => TryGetLoaded(language, out var entry) && IsAccented(c, entry);

    static bool IsAccented(char c, AlphabetEntry entry) => entry.AccentedLower.Contains(c) || entry.AccentedUpper.Contains(c);

    bool TryGetLoaded(Language language, [NotNullWhen(true)] out AlphabetEntry? entry)
    {
        // The result is not tested here, since the lookup by id decides and takes a null id as a
        // miss.
        LanguageDictionaryKey.TryGet(language, out var id);
        return TryGetLoaded(id, out entry);
    }

    bool TryGetLoaded(string? id, [NotNullWhen(true)] out AlphabetEntry? entry)
    {
        entry = null;
        // A dictionary throws on a null key, so null has to be ruled out first.
        return id != null && _byKey.TryGetValue(id, out entry);
    }

    AlphabetEntry? EntryOrFallback(string? id)
    {
        if (TryGetAlphabetEntry(id, out var entry))
            return entry;
        WarnOnce(id);
        // Null when the catalogue has no English entry either, which is why callers put their own
        // default behind it.
        return _byKey.GetValueOrDefault(FALLBACK_KEY);
    }

    string IdOrWarn(Language language)
    {
        if (LanguageDictionaryKey.TryGet(language, out var id))
            return id;
        // A language without a key is warned about under its own name; one whose key has no entry
        // is warned about later, under that key.
        WarnOnce(language.ToString());
        return FALLBACK_KEY;
    }

    void WarnOnce(string? id)
    {
        // Add returns false for a key seen before, so each is logged once; "en" and "EN" count as
        // the same key.
        if (_warnedMissing.Add(id ?? "<null>"))
            ConsoleLog.Warning($"[AlphabetService] Key '{id ?? "<null>"}' not found; falling back to EN");
    }

    static LangEntry?[] ReadCatalogue()
    {
        var text = Resources.Text(RESOURCE_PATH);
        if (text == null)
        {
            const string Reason = "[AlphabetService] Resource not found: " + RESOURCE_PATH;
            ConsoleLog.Error(Reason);
            Resources.TellSpoiled(RESOURCE_PATH, Reason);
            return [];
        }
        try
        {
            // The text is wrapped because the target type wants an object with an entries member:
            // [{"id":"EN"}] is parsed as {"entries":[{"id":"EN"}]}. The resource itself must
            // therefore be a bare array.
            if (QuasselJson.Deserialize<AllLangsList>("{\"entries\":" + text + "}")?.entries is { } entries)
                return entries;
            ConsoleLog.Error("[AlphabetService] Parsed result is empty");
        }
        catch (Exception exception)
        {
            // The exception ends here and an empty list is returned, so Load completes and lookups
            // fall through to their defaults.
            ConsoleLog.Error("[AlphabetService] Parse failed: " + exception.Message);
            Resources.TellSpoiled(RESOURCE_PATH, exception.Message);
        }
        return [];
    }
}
