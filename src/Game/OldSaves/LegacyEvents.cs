/*
 * Rewrites the old version's flat preferences for four events into persistent data, one method per
 * event. PersistentDataMigrator runs them one after another, and none needs another's result. The
 * word bank and the weekly event are kept per language, so both give up when
 * LegacyLanguages.Current finds none. StatsBackfillMigrator later reads the wheel's and the
 * butterfly's records, so their keys must stay in step with it.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.PeriodLocks;

namespace Velk.OldSaves;

/// <summary>What the old version kept of its events, in the form in which each event stores it now.</summary>
static class LegacyEvents
{
    const int Prizes = 8;
    const int WeekBegins = 11;

    public static void MoveWheel()
    {
        const string domain = "FortuneWheel";
        // One key stands for both: once a spin count is stored, the miss count is left alone too.
        if (PersistentData.Has("lifetime_spin_count", domain))
            return;
        PersistentData.Set("lifetime_spin_count", Preferences.GetInt("fortune_wheel_daily_count"), domain);
        PersistentData.Set("golden_miss_count", Preferences.GetInt("goldenwheel_close_count"), domain);
    }

    public static void MoveButterfly()
    {
        var caught = Preferences.GetInt("butterfly_total_catched");
        if (caught > 0)
            PersistentData.Set("data", new Dictionary<string, int> { ["orange_count"] = caught, ["ready_color"] = -1, ["last_rolled_level"] = -1 }, "ButterflyEvent");
    }

    public static void MoveWordBank()
    {
        var progress = Preferences.GetInt("extraword_progress");
        var isFull = Preferences.GetInt("extraword_full") != 0;
        // One of the three traces is enough to count the word bank as unlocked; without them
        // nothing is written.
        if (LegacyLanguages.Current is not { } language || (progress <= 0 && !isFull && Preferences.GetInt("extraword_full_firsttime") == 0))
            return;
        var record = new Dictionary<string, object> { ["Progress"] = progress, ["IsReadyToCollect"] = isFull, ["IsUnlocked"] = true };
        PersistentData.Set("state", QuasselJson.Serialize(record), "WordBank_" + language.FolderKey());
    }

    public static void MoveWeeklyEvent()
    {
        var id = Preferences.GetInt("weekly_event_id");
        var collected = Preferences.GetInt($"weekly_event_current_clover_number_{id}");
        var claimed = 0;
        // Each opened prize sets the bit of its index: prizes 0 and 3 give 1 + 8 = 9.
        for (var i = 0; i < Prizes; i++)
            claimed |= Preferences.GetInt($"weekly_event_prize_opened_{id}.{i}") != 0 ? 1 << i : 0;
        if (id == 0 || (collected == 0 && claimed == 0) || LegacyLanguages.Current is not { } language)
            return;
        var record = new Dictionary<string, int> { ["CollectedItems"] = collected, ["ClaimedMask"] = claimed };
        // The old points go to the week that is running at the time of the migration.
        var events = new Dictionary<string, Dictionary<string, int>> { [WeekKey(Clock.Now)] = record };
        PersistentData.Set("events", events, "WeeklyEvent_" + language.FolderKey());
    }

    /// <summary>Names the week by the Friday on which it began, at eleven.</summary>
    internal static string WeekKey(DateTime now) => WeeklyStart.KeyOf(WeeklyStart.Latest(DayOfWeek.Friday, WeekBegins, now));
}
