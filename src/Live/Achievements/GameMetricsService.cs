/*
 * Keeps the lifelong, session and daily counters in the persistent data under one domain, and
 * answers the achievement and ranking checks from there. The On methods write and the properties
 * read the same keys, so a key must be changed in both places. Two kinds of day are used: the
 * streak follows DateExtension.Today, while the daily word count runs until a stored reset time at
 * 8:00 UTC. Lists such as languages and initial letters are kept as comma-separated text.
 */
using System;
using System.Globalization;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Achievements;

/// <summary>What counts for the day's ranking when a word is found.</summary>
/// <param name="PeriodReset">Whether this word was the first after the day's end.</param>
/// <param name="ValueToReportPreReset">The count with which the day closes.</param>
public readonly record struct OnWordFoundResult(bool PeriodReset, int ValueToReportPreReset);

/// <summary>Counts what the player does, for life.</summary>
public sealed class GameMetricsService : IInitializable
{
    const string Domain = "GameCenterMetrics";
    const string DateFormat = "yyyy-MM-dd";
    /// <summary>
    /// The round-trip format keeps the UTC mark, which RoundtripKind restores when the text is
    /// read.
    /// </summary>
    const string ResetFormat = "O";
    const int DAILY_RESET_UTC_HOUR = 8;

    /// <summary>The first levels are won without hints by everybody.</summary>
    const int FirstLevelWithHints = 10;

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly ILanguageService _languages = null!;

    public int CompletedPuzzleCount => Get("CompletedPuzzleCount");

    public int CompletedPuzzleInOneSession => Get("SessionPuzzleCount");

    public float PlayTimeInCurrentSessionSeconds => SessionTracker.SessionLength;

    public int DailyPlayStreak => Get("DailyPlayStreak");

    public int LevelWinsWithoutHints => Get("LevelWinsWithoutHints");

    public int TotalHintsUsed => Get("TotalHintsUsed");

    public int TotalMagnetsUsed => Get("TotalMagnetsUsed");

    public int PlayedLanguageCount => GetList("PlayedLanguages").Length;

    public bool AllEnglishInitialLettersFound
    {
        get
        {
            var found = GetList("FoundInitialLettersEn");
            // The range gives the 26 letters from A to Z, and each must be in the list.
            return Enumerable.Range('A', 26).All(letter => found.Contains($"{(char)letter}", StringComparer.OrdinalIgnoreCase));
        }
    }

    public int FoundDoubleLetterCount => Get("FoundDoubleLetterCount");

    public int FoundWordsContainingZCount => Get("FoundWordsContainingZCount");

    public int DailyWordFoundCount => Get("DailyWordFoundCount");

    public void Initialize()
    {
        // A stored reset time is left alone, so restarting the game does not prolong a running
        // period.
        if (!_data.Has("DailyResetTimeUtc", Domain))
            StoreNextReset();
    }

    public void OnLevelWon(bool wonWithoutHints, int currentLevelOneBased)
    {
        Count("CompletedPuzzleCount");
        var session = SessionTracker.GetSessionCount();
        // The stored session number must be compared before the next line overwrites it. If it is
        // equal, the count goes from 2 to 3; in another session it starts again at 1.
        Set("SessionPuzzleCount", Get("LastObservedSessionCount") == session ? CompletedPuzzleInOneSession + 1 : 1);
        Set("LastObservedSessionCount", session);
        CountDay(DateExtension.Today);
        AddToList("PlayedLanguages", _languages.Current.ToString());
        // Wins on levels 1 to 9 do not count here, even without hints.
        if (currentLevelOneBased >= FirstLevelWithHints && wonWithoutHints)
            Count("LevelWinsWithoutHints");
    }

    public void OnHintUsed() => Count("TotalHintsUsed");

    public void OnMagnetUsed() => Count("TotalMagnetsUsed");

    /// <summary>
    /// Counts the word for the running period or, once the reset time has come, closes that period
    /// and opens the next. With 40 words stored, a word before the reset stores 41 and returns the
    /// default result; a word after it returns 41 for the old period and stores 1 for the new one.
    /// </summary>
    public OnWordFoundResult OnWordFound(string word)
    {
        if (_languages.Current == Language.English)
            CountLetters(word);
        var count = DailyWordFoundCount + 1;
        // By its exact format: to guess one, the program would first load its tables for sorting texts.
        var isKnown = DateTime.TryParseExact(
            _data.Get("DailyResetTimeUtc", Domain, ""), ResetFormat, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var reset);
        // A missing or unreadable time is replaced by the next reset, which lies ahead, so the
        // word then counts for the running period.
        if (DateExtension.UtcNow < (isKnown ? reset : NextReset()))
        {
            Set("DailyWordFoundCount", count);
            return default;
        }
        // The word that opens a day closes the one before it, too.
        StoreNextReset();
        Set("DailyWordFoundCount", 1);
        return new OnWordFoundResult(true, count);
    }

    /// <summary>
    /// Needs a word of at least one letter, since it reads word[0]. A word can raise several
    /// counters, but each by one at most, however many doubles or z it has.
    /// </summary>
    void CountLetters(string word)
    {
        // Only A to Z are listed, in upper case, so that "apple" and "Apple" add the same entry.
        if (char.IsAsciiLetter(word[0]))
            AddToList("FoundInitialLettersEn", char.ToUpperInvariant(word[0]).ToString());
        if (HasDoubleLetter(word))
            Count("FoundDoubleLetterCount");
        if (word.Contains('z', StringComparison.OrdinalIgnoreCase))
            Count("FoundWordsContainingZCount");
    }

    static bool HasDoubleLetter(string word)
    {
        for (var i = 1; i < word.Length; i++)
        {
            if (word[i] == word[i - 1])
                return true;
        }
        return false;
    }

    /// <summary>
    /// Moves the streak on once a day. After a streak of 4, a win on the next day gives 5, a second
    /// win that day changes nothing, and a skipped day gives 1. A missing or unreadable last date
    /// also starts at 1.
    /// </summary>
    void CountDay(DateTime today)
    {
        var text = today.ToString(DateFormat, CultureInfo.InvariantCulture);
        var last = _data.Get("LastPlayDate", Domain, "");
        if (last == text)
            return;
        var isNextDay = DateTime.TryParseExact(last, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) && day.AddDays(1) == today.Date;
        Set("DailyPlayStreak", isNextDay ? DailyPlayStreak + 1 : 1);
        _data.Set("LastPlayDate", Domain, text);
    }

    void StoreNextReset() => _data.Set("DailyResetTimeUtc", Domain, NextReset().ToString(ResetFormat, CultureInfo.InvariantCulture));

    /// <summary>
    /// At 7:00 UTC the result is 8:00 the same day; at 8:00 sharp or later it is 8:00 the next day.
    /// It is therefore always ahead of the time it was worked out from.
    /// </summary>
    static DateTime NextReset()
    {
        var reset = DateExtension.UtcNow.Date.AddHours(DAILY_RESET_UTC_HOUR);
        return DateExtension.UtcNow < reset ? reset : reset.AddDays(1);
    }

    int Get(string key) => _data.Get(key, Domain, 0);

    void Set(string key, int value) => _data.Set(key, Domain, value);

    void Count(string key) => Set(key, Get(key) + 1);

    /// <summary>
    /// Missing or empty text gives an empty list rather than one with an empty entry.
    /// </summary>
    string[] GetList(string key) => (_data.Get(key, Domain, "") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Keeps the list free of duplicates, comparing case-sensitively. An item must not contain a
    /// comma, or it would be read back as two.
    /// </summary>
    void AddToList(string key, string item)
    {
        var items = GetList(key);
        if (!items.Contains(item))
            _data.Set(key, Domain, string.Join(',', items.Append(item)));
    }
}
