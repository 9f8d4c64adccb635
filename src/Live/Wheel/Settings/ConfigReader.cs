/*
 * Fetches the wheel's remote settings and repairs them one by one, so that a bad entry costs that
 * entry and not the rest. Read passes what it fetched to the public Mend, which tests the periods
 * and the two wheel sections and then goes into each section. The tests run through Check, which
 * keeps a sound value, or logs a warning and puts the default build's value in its place.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Velk.FortuneWheel.Golden;

namespace Velk.FortuneWheel;

/// <summary>Reads the wheel's settings. Whoever writes them may forget or mistake something: that part is then as it is without any.</summary>
static class ConfigReader
{
    const int MostSpins = 30;

    public static Config Read() => Mend(RemoteConfigManager.GetJsonClass(RC.fortune_wheel_v3, FortuneWheelDefaultConfig.Build()));

    public static Config Mend(Config config)
    {
        var usual = FortuneWheelDefaultConfig.Build();
        Check(ref config.FirstOpenPeriod, usual.FirstOpenPeriod, "1st", HasUnit);
        // One that is over at once would never end to begin.
        Check(ref config.ResetPeriod, usual.ResetPeriod, "res", static period => HasUnit(period) && (period.PeriodUnit.IsTime() ? period.PeriodValue > 0 : period.PeriodValue != 0));
        Check(ref config.ShowPeriod, usual.ShowPeriod, "show", HasUnit);
        Check(ref config.FreePeriod, usual.FreePeriod, "free", HasUnit);
        // Only null fails here, as Check refuses it before asking the predicate. Both sections
        // must be present before the Mend calls below, which take refs to their fields and would
        // throw on null.
        Check(ref config.StandardWheel, usual.StandardWheel, "std", static _ => true);
        Check(ref config.GoldenWheel, usual.GoldenWheel, "gold", static _ => true);
        Mend(config.StandardWheel, usual.StandardWheel);
        Mend(config.GoldenWheel, usual.GoldenWheel);
        return config;
    }

    /// <summary>Whether these slices can be sold: as many as the golden wheel has, each with something in it, and one that can be won.</summary>
    public static bool AreSound(TypeAmountProbabilityEntry[]? items) =>
        items is { Length: StateManager.GoldenSliceCount } && Array.TrueForAll(items, IsSound) && items.Sum(static item => item.Probability) > 0;

    static void Mend(Standard.Config config, Standard.Config usual)
    {
        // Counts from 1 to 30 stay; 0 or 31 gives way to the usual count.
        Check(ref config.TotalSpinCount, usual.TotalSpinCount, "std.spin", static count => count is > 0 and <= MostSpins);
        Check(ref config.FreeSpinCount, usual.FreeSpinCount, "std.fspin", static count => count >= 0);
        // A missing default variant comes back as null, fails the pattern and brings in the usual
        // dictionary.
        Check(ref config.InitialItemVariants, usual.InitialItemVariants, "std.vars",
            static variants => variants.GetValueOrDefault(StateManager.DefaultVariant) is { } text && StateManager.IsWholeWheel(text));
        Check(ref config.Sequences, usual.Sequences, "std.seqs", static texts => texts.Length > 0 && AreTexts(texts));
        // New players need not have wheels of their own.
        Check(ref config.InitialSequences, usual.InitialSequences, "std.iseqs", AreTexts);
        Check(ref config.SpinDurations, usual.SpinDurations, "std.durs", AreSeconds);
        Check(ref config.SpinRadianAngles, usual.SpinRadianAngles, "std.rads", AreTurns);
    }

    static void Mend(Golden.Config config, Golden.Config usual)
    {
        // A slice may have probability 0 as long as the sum is above 0: 0, 0 and 0.5 pass that
        // test, all zeros fail.
        Check(ref config.Items, usual.Items, "gold.items", AreSound);
        Check(ref config.SpinDurations, usual.SpinDurations, "gold.durs", AreSeconds);
        Check(ref config.SpinRadianAngles, usual.SpinRadianAngles, "gold.rads", AreTurns);
    }

    /// <summary>
    /// The value comes by ref so that the replacement lands in the config itself. Predicates run
    /// only on values that are not null, so they may use Length and the like without asking.
    /// </summary>
    static void Check<T>(ref T value, T usual, string name, Predicate<T> isSound)
    {
        if (value != null && isSound(value))
            return;
        ConsoleLog.Warning($"{RC.fortune_wheel_v3}: \"{name}\" is missing or makes no sense; the usual one counts.");
        value = usual;
    }

    static bool HasUnit(PeriodConfig period) => period.PeriodUnit != IntervalUnit.Unknown;

    /// <summary>
    /// NaN fails the range as well, since no comparison with it holds. The reward text must also
    /// parse to a positive amount of something consumable.
    /// </summary>
    static bool IsSound(TypeAmountProbabilityEntry? item) =>
        item is { Reward: not null, Probability: >= 0 and < float.PositiveInfinity }
        && StateManager.TryParseItem(item.Reward, out var reward) && reward.Amount > 0 && RewardDeliveryController.IsConsumable(reward.Type);

    /// <summary>
    /// An empty array passes, so a caller that needs at least one text has to test the length too.
    /// </summary>
    static bool AreTexts(string[] texts) => Array.TrueForAll(texts, static text => !string.IsNullOrEmpty(text));

    /// <summary>
    /// One bad time discards the whole array: 4, 5 and 10 fail together, because 10 itself is
    /// outside.
    /// </summary>
    static bool AreSeconds(float[] seconds) => seconds.Length > 0 && Array.TrueForAll(seconds, static time => time is > 0 and < 10);

    static bool AreTurns(int[] turns) => turns.Length > 0 && Array.TrueForAll(turns, static count => count is > 0 and < 100);
}
