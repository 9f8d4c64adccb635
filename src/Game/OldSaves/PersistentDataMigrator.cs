/*
 * Moves the old version's preferences into persistent data and the inventory's keys, and marks the
 * job done. EnsureMigrated checks the mark, then runs Migrate and sets the mark inside one
 * SaveTogether. Migrate calls the steps of this class, LegacyDailyCalendar, LegacyEvents and
 * LegacyMetrics in turn, each wrapped in Try. It has to run before StatsBackfillMigrator, which
 * computes its totals from what is stored here.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.OldSaves;

/// <summary>
/// Takes over what the old version of the game has saved, once. All of it arrives together with the note that it did, so a
/// start that is cut short begins anew; a value that makes no sense costs only itself.
/// </summary>
public static class PersistentDataMigrator
{
    internal const string SystemDomain = "System";

    const string CompletedKey = "legacy_migration_completed";
    const int StartCoins = 250;
    const int LevelWithHiddenWords = 10;
    const int LevelWithWordBank = 15;

    /// <summary>Nobody has come so far or owns so much: a value beyond it is damaged.</summary>
    const int Incredible = 1_000_000;

    /// <summary>Coins are counted in other measures than all else.</summary>
    const int IncredibleCoins = 100_000_000;

    static readonly (string Old, string New)[] Switches = [("soundfx", "Sound"), ("music", "Music"), ("haptic", "Haptic")];

    static readonly (string Old, string New)[] Lessons =
        [("tutorial_swipe", "swipe"), ("tutorial_hint", "hint"), ("tutorial_magnet", "magnet"), ("tutorial_rocket", "fireworks")];

    public static void EnsureMigrated()
    {
        if (PersistentData.Get(CompletedKey, false, SystemDomain))
            return;
        PersistentData.SaveTogether(static () =>
        {
            // With neither key there is no old save: only the mark is set, and MoveItems does not
            // hand out the 250 start coins.
            if (Preferences.Has("coin") || Preferences.Has("level"))
                Migrate();
            PersistentData.Set(CompletedKey, true, SystemDomain);
        });
    }

    /// <summary>Raises an amount of the inventory's keys, or sets it; an equal one is left alone.</summary>
    internal static void SetAmount(string item, int amount)
    {
        // Amounts are stored as ten digits, so 250 becomes "0000000250". A missing key counts as
        // 0, so setting 0 there writes nothing.
        if (GetAmount(item) != amount)
            Preferences.Set("FinalInventory." + item, amount.ToString("D10", CultureInfo.InvariantCulture));
    }

    internal static int GetAmount(string item) =>
        int.TryParse(Preferences.GetText("FinalInventory." + item), CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    static void Migrate()
    {
        Try(MoveItems);
        // Levels come before lessons, because MoveLessons asks HighestLevel for the levels stored
        // here.
        Try(MoveLevels);
        Try(MoveSettings);
        Try(MoveLessons);
        Try(LegacyDailyCalendar.Move);
        Try(LegacyEvents.MoveWheel);
        Try(LegacyEvents.MoveButterfly);
        Try(LegacyEvents.MoveWordBank);
        Try(LegacyEvents.MoveWeeklyEvent);
        Try(LegacyMetrics.Move);
        Try(MoveFirstLaunch);
    }

    /// <summary>
    /// A step that throws is logged and not repeated, since the mark is set all the same; the steps
    /// after it still run. The log takes the name from the delegate, so pass a method, not a
    /// lambda.
    /// </summary>
    static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            ConsoleLog.Error($"{step.Method.Name} could not take over everything of the old version: {exception.Message}");
        }
    }

    /// <summary>
    /// Accepts 0 up to just below the limit: by default 999,999 stays, while -5 or 1,000,000 gives
    /// the fallback.
    /// </summary>
    static int ReadCount(string key, int fallback = 0, int limit = Incredible) =>
        Preferences.GetInt(key, fallback) is >= 0 and var count && count < limit ? count : fallback;

    static void MoveItems()
    {
        SetAmount("coin", ReadCount("coin", StartCoins, IncredibleCoins));
        // Both kinds of hint become one amount, and each is checked by itself: 3 and a damaged -1
        // give 3.
        SetAmount("hint", ReadCount("hint_value") + ReadCount("freeze_hint_value"));
        SetAmount("magnet", ReadCount("reveal_hint_value"));
        SetAmount("fireworks", ReadCount("rocket_value"));
    }

    static void MoveLevels()
    {
        foreach (var language in LegacyLanguages.All)
            RaiseLevel(language, ReadCount("level_" + language.OldName()));
        // This level carries no language. It goes to the language played last, if that is known,
        // and counts towards the overall progress even if it is not.
        var last = ReadCount("level");
        if (LegacyLanguages.Current is { } current)
            RaiseLevel(current, last);
        UserData.SetProgress(Math.Max(HighestLevel(), last));
    }

    static void RaiseLevel(Language language, int level)
    {
        // Only a higher level is written, so the order of the calls does not matter: 40 and 42
        // leave 42.
        if (level > LegacyProgress.LevelOf(language))
            PersistentData.Set(LegacyProgress.LevelKey, level, LegacyProgress.DomainOf(language));
    }

    static int HighestLevel()
    {
        var highest = 0;
        foreach (var language in LegacyLanguages.All)
            highest = Math.Max(highest, LegacyProgress.LevelOf(language));
        return highest;
    }

    static void MoveSettings()
    {
        foreach (var (old, now) in Switches)
        {
            // An absent switch is left unwritten rather than stored as off.
            if (Preferences.Has(old))
                PersistentData.Set(now, Preferences.GetInt(old) != 0, "Settings");
        }
    }

    static void MoveLessons()
    {
        var learnt = new List<string>();
        foreach (var (old, now) in Lessons)
        {
            if (Preferences.GetInt(old) != 0)
                learnt.Add(now);
        }
        // Level 12 adds only the hidden words, level 15 the word bank as well. "level" is read
        // again here because HighestLevel misses it when no language was found.
        var highest = Math.Max(HighestLevel(), ReadCount("level"));
        if (highest >= LevelWithHiddenWords)
            learnt.Add("hidden-word");
        if (highest >= LevelWithWordBank)
            learnt.Add("word-bank");
        foreach (var lesson in learnt)
            PersistentData.Set(lesson, true, "Tutorial");
    }

    static void MoveFirstLaunch()
    {
        // The key's presence decides; its value is not read.
        if (Preferences.Has("firstrun"))
        {
            PersistentData.Set("HasSelectedLanguage", true, "LanguageSelection");
            PersistentData.Set("HasSeenLanguageScreen", true, "LanguageSelection");
        }
        if (Preferences.Has("user_first_time_in_game"))
            PersistentData.Set("legacy_first_open_date", Preferences.GetText("user_first_time_in_game"), SystemDomain);
        if (LegacyLanguages.Current is { } language && language != Localization.GetLanguage())
            Localization.SetLanguage(language);
    }
}
