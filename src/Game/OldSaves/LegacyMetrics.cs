/*
 * Copies the old achievement counters, texts and reset time into the GameCenterMetrics domain,
 * each under its new key. Move reads them through the "GMC." prefix, and the writes end in Keep,
 * which does not replace a value already there. StatsBackfillMigrator reads the hint and magnet
 * totals from here afterwards.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Velk.OldSaves;

/// <summary>What the old version counted for its achievements.</summary>
static class LegacyMetrics
{
    const string Domain = "GameCenterMetrics";

    static readonly (string Old, string New)[] Counts =
    [
        ("completed_puzzle_count", "CompletedPuzzleCount"),
        ("counter_start_session", "LastObservedSessionCount"),
        ("completed_puzzle_in_one_session", "SessionPuzzleCount"),
        ("daily_play_streak", "DailyPlayStreak"),
        ("level_win_without_hints", "LevelWinsWithoutHints"),
        ("total_hints_used", "TotalHintsUsed"),
        ("total_magnets_used", "TotalMagnetsUsed"),
        ("found_double_letter_count", "FoundDoubleLetterCount"),
        ("found_words_containing_z_count", "FoundWordsContainingZCount"),
        ("daily_word_found_count", "DailyWordFoundCount"),
    ];

    public static void Move()
    {
        foreach (var (old, now) in Counts)
        {
            // A zero is not written, so the key stays absent and readers use their own fallback.
            if (Preferences.GetInt("GMC." + old) is not 0 and var count)
                Keep(now, count);
        }
        KeepText("LastPlayDate", Preferences.GetText("GMC.last_play_day"));
        KeepText("FoundInitialLettersEn", Preferences.GetText("GMC.found_initial_letters"));
        KeepText("PlayedLanguages", NewNames(Preferences.GetText("GMC.played_game_languages")));
        // The old text is a DateTime in binary form. It comes last, so a number that FromBinary
        // rejects costs only this value.
        if (long.TryParse(Preferences.GetText("GMC.daily_reset_time"), CultureInfo.InvariantCulture, out var binary))
            KeepText("DailyResetTimeUtc", DateTime.FromBinary(binary).ToString("O", CultureInfo.InvariantCulture));
    }

    static string NewNames(string oldNames)
    {
        // Find gives null for an unknown name, and OfType drops it: "Japanase,Foo,Japanase"
        // becomes "Japanese".
        IEnumerable<Language> languages = oldNames.Split(',').Select(LegacyLanguages.Find).OfType<Language>();
        return string.Join(',', languages.Distinct());
    }

    static void KeepText(string key, string text)
    {
        if (text != "")
            Keep(key, text);
    }

    static void Keep(string key, object value)
    {
        if (!PersistentData.Has(key, Domain))
            PersistentData.Set(key, value, Domain);
    }
}
