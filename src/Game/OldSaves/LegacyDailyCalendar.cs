/*
 * Carries old daily puzzle progress from separate preference keys into the month records of the
 * current language. Move walks the months from January 2021 up to today, Read rebuilds each one,
 * and what it finds is merged with the record already there. Without a language nothing happens,
 * and the record is saved if at least one month had something to bring.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Velk.Modes.Daily;

namespace Velk.OldSaves;

/// <summary>The days of the daily puzzle, which had a key of their own each.</summary>
static class LegacyDailyCalendar
{
    const string Key = "Data";
    const int MostSuns = 2;
    const int MostGifts = 4;

    static readonly DateTime FirstMonth = new(2021, 1, 1);

    public static void Move()
    {
        if (LegacyLanguages.Current is not { } language)
            return;
        var domain = "DailyPuzzle_" + language.FolderKey();
        var record = PersistentData.Get(Key, static () => new DailyPuzzleData(), domain)!;
        var hasChanged = false;
        for (var month = FirstMonth; month <= DateExtension.Today; month = month.AddMonths(1))
        {
            var found = Read(month);
            if (found == DailyMonth.Empty(month))
                continue;
            var key = DailyMonth.KeyOf(month);
            record.M[key] = DailyMonth.Merge(found, new(record.M.GetValueOrDefault(key, ""))).Text;
            hasChanged = true;
        }
        if (hasChanged)
            PersistentData.Set(Key, record, domain);
    }

    static DailyMonth Read(DateTime month)
    {
        var record = DailyMonth.Empty(month);
        for (var day = 1; day <= month.DaysInMonth(); day++)
        {
            var name = $"{month.Year}_{month.Month}_{day}";
            // Suns are stored as three times the count plus one: 0, 1 and 2 become 1, 4 and 7, and
            // a stored 5 is clamped to 7. A day that was merely unlocked gets 1, the same as no
            // suns.
            if (Preferences.Has(name + "_v2"))
                record = record.WithDay(day, Math.Clamp(Preferences.GetInt(name + "_v2"), 0, MostSuns) * 3 + 1);
            else if (Preferences.GetInt("unlocked_" + name) != 0)
                record = record.WithDay(day, 1);
        }
        // The old status is a count, the new one a bit for each gift: 3 gives 0b111, the first
        // three gifts, and 0 gives an empty mask.
        var gifts = Math.Clamp(Preferences.GetInt($"daily_gift_status_{month.Year}_{month.Month}"), 0, MostGifts);
        return record.WithMask((1 << gifts) - 1);
    }
}
