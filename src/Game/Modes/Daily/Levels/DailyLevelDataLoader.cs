/*
 * Finds the level of the session's day: the month and the parity of the year choose a file, the
 * day chooses the place in it. LoadFile reads the text, has DailyLevelDataParser turn it into
 * levels and DailyLevelDataValidator check them, and keeps the finished month in _cache. Broken or
 * missing data ends in a LevelDataParseException.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Daily;

/// <summary>The level of the chosen day. Each month has a file, and two sets of files take turns by year.</summary>
public sealed class DailyLevelDataLoader : ILevelDataLoader
{
    /// <summary>
    /// Used when there is no alphabet service or it does not know the language; it has no accents
    /// or expansions.
    /// </summary>
    static readonly AlphabetEntry PlainLatin = new(
        "ABCDEFGHIJKLMNOPQRSTUVWXYZ", "abcdefghijklmnopqrstuvwxyz", "", "",
        new Dictionary<char, char>(), [], "", new Dictionary<char, string>());

    [Resolve] readonly DailySession _session = null!;
    [Resolve(false)] readonly ILanguageService? _languageService;
    [Resolve(false)] readonly DailyLevelDataVariantConfig? _variantConfig;
    [Resolve(false)] readonly AlphabetService? _alphabetService;

    /// <summary>
    /// The key holds folder, month and bit, so another language or variant gets its own entry.
    /// </summary>
    readonly Dictionary<string, List<DailyLevelData>> _cache = [];

    public string EffectiveLevelTableKey =>
        _variantConfig?.GetVariantSuffix(BaseFolder) is { } suffix ? $"{BaseFolder}_{suffix}" : BaseFolder;

    string BaseFolder => _languageService.LevelFolder();

    /// <summary>
    /// The invariant culture keeps the file names the same whatever the language of the device.
    /// </summary>
    public static string MonthNameFor(DateTime date) => date.ToString("MMMM", CultureInfo.InvariantCulture).ToLowerInvariant();

    public static int FileIndexFor(DateTime date) => date.Year & 1;

    public static int LevelIndexFor(DateTime date) => date.Day - 1;

    LevelData ILevelDataLoader.GetCurrentLevel() => GetCurrentLevel();

    public DailyLevelData GetCurrentLevel()
    {
        var date = _session.SelectedDate;
        // 14 March 2025 gives "march", 1 and 13: the fourteenth level of march_1.
        var (month, bit, index) = (MonthNameFor(date), FileIndexFor(date), LevelIndexFor(date));
        var levels = LoadFile(month, bit);
        return index < levels.Count
            ? levels[index]
            : throw new LevelDataParseException($"Daily level index {index} out of range for {month}_{bit} (size {levels.Count}).");
    }

    List<DailyLevelData> LoadFile(string month, int bit)
    {
        var key = $"{EffectiveLevelTableKey}/{month}_{bit}";
        if (_cache.TryGetValue(key, out var known))
            return known;
        // Thrown outside the try, because NotFound has already reported the file and the catch
        // would report it again.
        var text = LoadText(month, bit) ?? throw NotFound(month, bit);
        var letters = FindLetters();
        try
        {
            var levels = DailyLevelDataParser.Parse(
                text, letters.Alphabet, letters.AlphabetLower, letters.AccentedLower, letters.AccentedUpper,
                letters.AccentStripMap, letters.CaseFoldExpansions);
            // Stored only when the whole month has passed, so one bad level rejects the file and
            // the next call reads it anew.
            return _cache[key] = levels.ConvertAll(level => DailyLevelDataValidator.ValidateAndClean(
                level, letters.Alphabet, letters.AlphabetLower, letters.AccentedUpper, letters.AccentStripMap, letters.CaseFoldExpansions));
        }
        catch (LevelDataParseException exception)
        {
            Resources.TellSpoiled("DailyLevelData/" + key, exception.Message);
            throw;
        }
    }

    // An odd year without files of its own plays those of the even years.
    string? LoadText(string month, int bit)
    {
        // For an odd year the order is variant _1, base _1, variant _0, base _0: a base file of
        // the right year goes before a variant of the other.
        for (; bit >= 0; bit--)
        {
            var text = Resources.Text($"DailyLevelData/{EffectiveLevelTableKey}/{month}_{bit}")
                ?? Resources.Text($"DailyLevelData/{BaseFolder}/{month}_{bit}");
            if (text != null)
                return text;
        }
        return null;
    }

    LevelDataParseException NotFound(string month, int bit)
    {
        var path = $"DailyLevelData/{BaseFolder}/{month}";
        var files = bit == 1 ? $"{path}_1.txt and fallback {path}_0.txt" : $"{path}_0.txt";
        var error = new LevelDataParseException($"Daily level file not found: {files} (variant '{EffectiveLevelTableKey}' also missing).");
        Resources.TellSpoiled($"{path}_0", error.Message);
        return error;
    }

    AlphabetEntry FindLetters()
    {
        var id = _languageService == null ? AlphabetService.FALLBACK_KEY : AlphabetServiceIdResolver.IdFor(_languageService.Current);
        return _alphabetService != null && _alphabetService.TryGetAlphabetEntry(id, out var entry) ? entry : PlainLatin;
    }
}
