/*
 * Estimates lifetime statistics and xp from levels, daily months, metrics and inventory, and
 * stores only what exceeds the amounts already there. EnsureBackfilled runs Backfill once and sets
 * its own mark in the same SaveTogether. It must come after PersistentDataMigrator.EnsureMigrated,
 * whose results it reads; run earlier, it would miss the old progress and still be marked done.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;
using Velk.Modes.Daily;

namespace Velk.OldSaves;

/// <summary>Gives players from before there were statistics the totals that follow from how far they have come, once.</summary>
public static class StatsBackfillMigrator
{
    const string CompletedKey = "stats_backfill_completed";
    const string StatsDomain = "UserStats";
    const double WordsPerLevel = 8.5;
    const double BonusWordsPerLevel = 0.5;
    const int XpPerPlace = 50;

    /// <summary>Nobody has come further; a damaged level would be counted through for hours.</summary>
    const int LongestJourney = 100_000;

    public static void EnsureBackfilled(LevelLoopConfig loopConfig)
    {
        if (PersistentData.Get(CompletedKey, false, PersistentDataMigrator.SystemDomain))
            return;
        PersistentData.SaveTogether(() =>
        {
            Backfill(loopConfig);
            PersistentData.Set(CompletedKey, true, PersistentDataMigrator.SystemDomain);
        });
    }

    /// <summary>How often the player has come to another place on the way to a level.</summary>
    internal static int CountCrossings(int level, IReadOnlyList<int> setEnds, int loopOffset)
    {
        // The last end is read below, so an empty list has to leave here.
        if (setEnds.Count == 0)
            return 0;
        var loop = new LevelLoopService(new(loopOffset), new Totals(setEnds[^1]));
        var (crossings, place) = (0, 0);
        // Level 1 lies in place 0, so counting starts at 2. Any change counts, also a return to an
        // earlier place. With ends 10 and 25, and levels that the loop service leaves unchanged,
        // level 12 gives one crossing, at 11.
        for (var passed = 2; passed <= level; passed++)
        {
            var next = PlaceOf(loop.GetEffectiveLevel(passed), setEnds);
            if (next != place)
                crossings++;
            place = next;
        }
        return crossings;
    }

    static void Backfill(LevelLoopConfig loopConfig)
    {
        var levels = LegacyLanguages.All.Select(LegacyProgress.LevelOf).Where(static level => level > 1)
            .Select(static level => Math.Min(level, LongestJourney)).ToList();
        // The stored level itself is not completed yet, so levels 10 and 4 count as 9 + 3 = 12,
        // which makes 102 words and 6 bonus words.
        var completed = levels.Sum(static level => level - 1);
        var setEnds = ReadSetEnds();
        var places = levels.Sum(level => CountCrossings(level, setEnds, loopConfig.LoopOffset));
        var words = Round(completed * WordsPerLevel);
        var months = LegacyLanguages.All.SelectMany(static language => MonthsOf("DailyPuzzle_" + language.FolderKey())).ToList();

        Raise("level", completed);
        Raise("explore", places);
        Raise("word", words);
        Raise("extra_word", Round(completed * BonusWordsPerLevel));
        // Skips the first character of each month and counts those above '1': "10213" gives 2.
        Raise("daily_level", months.Sum(static month => month.Text.Skip(1).Count(static day => day > '1')));
        Raise("daily_sun", months.Sum(static month => month.SunCount));
        Raise("hint", PersistentData.Get("TotalHintsUsed", 0, "GameCenterMetrics"));
        Raise("magnet", PersistentData.Get("TotalMagnetsUsed", 0, "GameCenterMetrics"));
        Raise("butterfly", CountButterflies());
        Raise("fw", PersistentData.Get("lifetime_spin_count", 0, "FortuneWheel"));
        Raise("coin+", PersistentDataMigrator.GetAmount("coin"));
        Raise("iap", Purchaser.GetPurchaseCount());

        // 102 words and 2 places give 102 + 2 * 50 = 202; a higher amount already there stays.
        var xp = words + places * XpPerPlace;
        if (xp > PersistentDataMigrator.GetAmount("xp"))
            PersistentDataMigrator.SetAmount("xp", xp);
    }

    static void Raise(string stat, int amount)
    {
        if (amount > PersistentData.Get(stat, 0, StatsDomain))
            PersistentData.Set(stat, amount, StatsDomain);
    }

    /// <summary>
    /// Halves go up: 8.5 becomes 9, where the default rounding to even would give 8.
    /// </summary>
    static int Round(double amount) => (int)Math.Round(amount, MidpointRounding.AwayFromZero);

    static IEnumerable<DailyMonth> MonthsOf(string domain) =>
        PersistentData.Get<DailyPuzzleData>("Data", domain: domain)?.M?.Values.Select(static text => new DailyMonth(text ?? "")) ?? [];

    static int CountButterflies()
    {
        // Sums only keys ending in "_count", which keeps out the -1 of ready_color and
        // last_rolled_level. Adding as long and capping at the end avoids an int overflow.
        var record = PersistentData.Get<Dictionary<string, int>>("data", domain: "ButterflyEvent") ?? [];
        var count = record.Where(static entry => entry.Key.EndsWith("_count", StringComparison.Ordinal)).Sum(static entry => (long)entry.Value);
        return (int)Math.Min(count, int.MaxValue);
    }

    static List<int> ReadSetEnds()
    {
        // Turns set sizes into running ends: 10, 0 and 15 give 10 and 25.
        var ends = new List<int>();
        var sections = QuasselJson.Deserialize<GamePropertiesRoot>(Resources.Text("GameData/gameproperties"))?.Sections ?? [];
        foreach (var set in sections.SelectMany(static section => section.Sets).Where(static set => set.Levels > 0))
            ends.Add((ends.Count > 0 ? ends[^1] : 0) + set.Levels);
        return ends;
    }

    /// <summary>
    /// An end belongs to its own set: with ends 10 and 25, level 10 is place 0 and 11 is place 1.
    /// Beyond the last end the last place holds. An empty list would give -1, which CountCrossings
    /// rules out.
    /// </summary>
    static int PlaceOf(int level, IReadOnlyList<int> setEnds)
    {
        for (var i = 0; i < setEnds.Count; i++)
        {
            if (level <= setEnds[i])
                return i;
        }
        return setEnds.Count - 1;
    }

    sealed record Totals(int TotalLevelCount) : IGamePropertiesTotals;
}
