using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Palvo.Inventory;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Statistics;
using Velk.EveryComputer;

namespace Velk.Desktop;

/// <summary>What becomes of everything that the program stores when the player goes on at another computer.</summary>
static class GameKeys
{
    /// <summary>Above it an int has hardly a step left.</summary>
    const double LastSteps = 2_147_000_000;

    static readonly List<string> Inventories = ["FinalInventory.*", "ImmediateInventory.*"];

    /// <summary>Players may call themselves whatever they like.</summary>
    static readonly List<string> OwnWords = ["UserProfile/*"];

    /// <summary>Everybody's decisions.</summary>
    public static IEnumerable<StoredKeys> All => [SharedKeys.Record, Own, OldSaves, .. Features.All.Select(static feature => feature.StoredKeys)];

    /// <summary>The same for the SDK, which brings the data of two computers together.</summary>
    public static CloudPrefsConfig CreateCloudConfig()
    {
        var config = new CloudPrefsConfig
        {
            IsActive = true,
            LocalDataVersion = 1,
            SelectionRules = [KeyComparisonInfo.Higher(ActivityCounter.Key)],
            CombinationRules = [.. All.SelectMany(static keys => keys.Combined)],
        };
        foreach (var rule in config.SelectionRules)
            Track(rule.key, DataType.Int);
        foreach (var rule in config.CombinationRules)
            Track(rule.key, rule.comparisonType == ComparisonType.Custom ? DataType.String : DataType.Int);
        foreach (var key in All.SelectMany(static keys => keys.Travelling))
            Track(key, DataType.String);
        return config;

        void Track(string entryKey, DataType type)
        {
            var keys = config.TrackedPlayerPrefKeys;
            if (EntryKey.TryGetDomainAndKey(entryKey, out var key, out var domain) && !config.TrackedPersistentDataKeys.TryGetValue(domain!, out keys))
                config.TrackedPersistentDataKeys.Add(domain!, keys = []);
            keys.TryAdd(key, new KeyConfig(type, UpdatePriority.Primary));
        }
    }

    /// <summary>
    /// How much was done on the journey that a computer has saved; nothing when no player can have come to it. Where a number is about to run
    /// over, or a purse cannot be read, nothing else is worth having either.
    /// </summary>
    public static long? MeasureDeeds(string journey) =>
        QuasselJson.DeserializeOrDefault<Dictionary<string, object?>>(journey) is { } values
        && values.All(static entry => entry.Value == null || IsPlausible(entry.Key, Convert.ToString(entry.Value, CultureInfo.InvariantCulture)!))
            ? (long)Convert.ToDouble(values.GetValueOrDefault(ActivityCounter.Key), CultureInfo.InvariantCulture)
            : null;

    static bool IsPlausible(string entry, string value)
    {
        if (Fits(Inventories))
            return DurablePersistentInventory.MakesSense(entry, value);
        var isNumber = double.TryParse(value, CultureInfo.InvariantCulture, out var number);
        if (Fits(Counts))
            return isNumber && number is >= 0 and <= ActivityCounter.Highest;
        return !isNumber || Math.Abs(number) is < LastSteps or > -(double)int.MinValue || Fits(OwnWords);

        bool Fits(List<string> rules) => rules.Exists(rule => EntryKey.Fits(rule, entry));
    }

    /// <summary>Every key with its rule, for people.</summary>
    public static string Describe()
    {
        var rules = UserDataSynchronizer.OwnRules.Concat(All.SelectMany(static keys => keys.Combined)).Select(static rule => (rule.key, Rule: Describe(rule)))
            .Concat(All.SelectMany(static keys => keys.Travelling).Select(static key => (key, Rule: "goes along")))
            .Concat(All.SelectMany(static keys => keys.Staying).Select(static key => (key, Rule: "stays")));
        return """
            Preferences by their key, everything else by its domain, "/" and its key; "*" stands for anything. What goes along comes from the
            computer on which the player did more.


            """ + string.Join('\n', rules.OrderBy(static rule => rule.key, StringComparer.Ordinal).Select(static rule => $"{rule.key,-44} {rule.Rule}"));
    }

    static string Describe(KeyComparisonInfo rule)
    {
        var linked = rule.linkedKeys is { Length: > 0 } keys ? ", and with it " + string.Join(" and ", keys) : "";
        return rule.comparisonType switch
        {
            ComparisonType.Higher => "the higher counts" + linked,
            ComparisonType.First => "the earlier counts",
            ComparisonType.Latest => "goes along",
            _ => "of two becomes one",
        };
    }

    /// <summary>What belongs to no feature.</summary>
    static readonly StoredKeys Own = new()
    {
        Travelling = ["LevelSession_*/*", "Normal/*", "FTUE/PowerUpUnlocked_*"],
        // The wheel counts in starts.
        Combined = [KeyComparisonInfo.Higher("QZL.ColdStartCount")],
    };

    /// <summary>What versions of long ago have left on a computer, and the notes that it was taken over.</summary>
    static readonly StoredKeys OldSaves = new()
    {
        Staying =
        [
            "System/legacy_*", "System/stats_backfill_completed", "firstrun", "user_first_time_in_game", "language", "level", "level_*", "coin",
            "hint_value", "reveal_hint_value", "freeze_hint_value", "rocket_value", "tutorial_*", "music", "soundfx", "haptic", "extraword_*",
            "weekly_event_*", "daily_gift_status_*", "unlocked_*", "*_v2", "butterfly_total_catched", "fortune_wheel_daily_count",
            "goldenwheel_close_count", "GMC.*",
        ],
    };

    /// <summary>What is only ever counted up. Those where the higher one counts would keep a senseless number for good.</summary>
    static readonly List<string> Counts =
    [
        ActivityCounter.Key, StatsService.LifetimeDomain + "/*",
        .. UserDataSynchronizer.OwnRules.Concat(All.SelectMany(static keys => keys.Combined))
            .Where(static rule => rule.comparisonType == ComparisonType.Higher).Select(static rule => rule.key)
            // What was paid for is marked with a large number.
            .Except(["QZL.NoAds", "QZL.Pro"]),
    ];
}
