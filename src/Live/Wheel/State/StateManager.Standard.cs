/*
 * Chooses the texts for a new daily wheel and plays its rounds one by one. SetNewSequence stores
 * the slices, the rounds and copies of some settings; once ReadWheel has parsed the texts into
 * arrays, the getters answer from those and from the stored round index. CompleteRound changes the
 * slices in memory and moves the index on, and both must advance together, since a later read
 * replays the finished rounds up to that index.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Quassel.GameData;

namespace Velk.FortuneWheel;

// The daily wheel.
public sealed partial class StateManager
{
    /// <summary>Names the slices that count wherever no others are named.</summary>
    public const string DefaultVariant = "default";

    /// <summary>Stands for a wheel that is drawn anew.</summary>
    public const string Generated = "*";

    /// <summary>As many as the wheel is drawn with.</summary>
    public const int SliceCount = 8;

    /// <summary>
    /// The storage keys from here to the lifetime count are not among PeriodKeys, so onboarding
    /// progress and the place in the list outlast each new wheel.
    /// </summary>
    const string OnboardingCompletedKey = "onboarding_completed";
    const string OnboardingSequencesKey = "onboarding_sequences";
    const string OnboardingItemsKey = "onboarding_initial_items";
    const string SequenceIndexKey = "sequence_index";
    const string LifetimeSpinCountKey = "lifetime_spin_count";
    const string SpinStat = "fw";

    static readonly ScreenInternal AdScreen = new("FortuneWheel");

    public bool IsInterstitialIncluded => _config.StandardWheel.IsInterstitialIncluded;

    static int RoundIndex => Stored(RoundIndexKey, 0);

    int GoldenLandings => _standardRealizedRewards.Count(static item => item.Type == ItemType.GoldenWheel);

    public bool ShouldShow() => CheckPeriodEnd(ShowPeriodKey);

    public void SetShown()
    {
        Store(ShowCountKey, Stored(ShowCountKey, 0) + 1);
        Store(ShowPeriodKey, Begin(_config.ShowPeriod));
        UpdateActiveState();
    }

    /// <summary>
    /// Hands out the live array, not a copy: CompleteRound changes the same slices in place.
    /// </summary>
    ItemData[]? Standard.IState.GetItems() => GetNextRoundInfo() == null ? null : _standardWheelActiveRewards;

    /// <summary>
    /// Reads the slice before the round transforms it, so it must be asked before CompleteRound;
    /// afterwards it describes the following spin.
    /// </summary>
    public ItemData[]? GetRoundRewards() =>
        GetNextRoundInfo() is { } round ? [_standardWheelActiveRewards[round.SliceIndex], .. round.HiddenRewards ?? []] : null;

    public RoundInfo? GetNextRoundInfo() => _standardWheelRoundInfos.ElementAtOrDefault(RoundIndex);

    public int GetTotalSpinCount() => _standardWheelRoundInfos.Length;

    public int GetActualRemainingSpinCount() => Math.Max(0, GetTotalSpinCount() - RoundIndex);

    /// <summary>
    /// With 5 spins in total and 6 rounds, one of them golden, a golden landing in round 2 leaves 4
    /// shown as before, while the actual count falls from 5 to 4.
    /// </summary>
    public int GetShownRemainingSpinCount() => GetTotalRewardCount() - GetWatchedCount();

    public int GetShownRoundIndex() => RoundIndex - GoldenLandings;

    public int GetCompletedSpinCount() => RoundIndex;

    public int GetFreeSpinCount() => CheckPeriodEnd(FreePeriodKey) ? 0 : GetFreeRewardCountOfWheel();

    public int GetFreeRewardCount() => GetFreeSpinCount();

    public int GetTotalRewardCount() => Stored(RoundCountKey, _config.StandardWheel.TotalSpinCount);

    public int GetWatchedCount() => GetShownRoundIndex();

    public ScreenInternal GetScreenName() => AdScreen;

    public void CompleteRound()
    {
        if (GetNextRoundInfo() is not { } round)
            return;
        Realize(round);
        Store(RoundIndexKey, RoundIndex + 1);
        Store(LifetimeSpinCountKey, Stored(LifetimeSpinCountKey, 0) + 1);
        _stats.Record(SpinStat, 1);
        UpdateActiveState();
    }

    int Standard.IState.GetHalfSpinCount() => _config.StandardWheel.SpinRadianAngles.GetRandom();

    float Standard.IState.GetHalfSpinDuration() => _config.StandardWheel.SpinDurations.GetRandom();

    int GetFreeRewardCountOfWheel() => Stored(FreeSpinCountKey, _config.StandardWheel.FreeSpinCount);

    void Realize(RoundInfo round)
    {
        // The reward is noted before the slice changes: for "3gg" on a slice of 5 coins, 5 are
        // recorded and 20 lie there afterwards.
        _standardRealizedRewards.Add(_standardWheelActiveRewards[round.SliceIndex]);
        ApplyRoundTransformations(_standardWheelActiveRewards, round);
    }

    /// <summary>Chooses the texts of a new wheel: first from those for new players, then from the others, in turn.</summary>
    void SetNewSequence()
    {
        var config = _config.StandardWheel;
        // A damaged number must not lead before the first text.
        var next = Math.Clamp(Stored(SequenceIndexKey, -1), -1, int.MaxValue - 1) + 1;
        var (list, variants) = (config.Sequences, config.InitialItemVariants);
        if (!Stored(OnboardingCompletedKey, false))
        {
            // Keeps the first texts with the player, so that changed settings do not swap the list
            // halfway through onboarding.
            if (next == 0)
            {
                Store(OnboardingSequencesKey, config.InitialSequences);
                Store(OnboardingItemsKey, config.InitialItemVariants);
            }
            var first = Stored<string[]>(OnboardingSequencesKey, []);
            if (next < first.Length)
            {
                (list, variants) = (first, Stored(OnboardingItemsKey, variants));
            }
            else
            {
                // With 2 first texts, indexes 0 and 1 use them; the third wheel gets here, and the
                // common list starts from its index 0.
                Store(OnboardingCompletedKey, true);
                Store(OnboardingSequencesKey, null);
                Store(OnboardingItemsKey, null);
                next = 0;
            }
        }

        var (items, sequence) = Choose(_test.CustomSequence is { Length: > 0 } custom ? custom : list[next % list.Length], variants);
        Analytics.LogEvent("fortune_wheel_sequence_init", [new("seq", sequence), new("items", items), new("value", next)]);
        Store(SequenceIndexKey, next);
        // The counts and golden slices are copied from the settings, so a wheel under way keeps
        // them when the settings change.
        Store(RoundCountKey, config.TotalSpinCount);
        Store(RoundIndexKey, 0);
        Store(InitialItemsKey, _test.CustomInitialItems is { Length: > 0 } customItems ? WholeWheel(customItems, customItems, items) : items);
        Store(SequenceKey, sequence);
        Store(ShowCountKey, 0);
        Store(GoldenItemsKey, _config.GoldenWheel.Items);
        Store(FreeSpinCountKey, config.FreeSpinCount);
    }

    (string Items, string Sequence) Choose(string entry, Dictionary<string, string> variants)
    {
        var usual = variants.GetValueOrDefault(DefaultVariant) ?? _config.StandardWheel.InitialItemVariants[DefaultVariant];
        // "x_3gg2" means the slices named x and the rounds 3gg2; without an underscore the whole
        // entry is rounds on the usual slices.
        var parts = entry.Split('_');
        var written = parts.Length > 1 ? parts[1] : entry;
        // One round on slices 0 to 7 is enough; ReadWheel drops those that land elsewhere. "*"
        // holds no round and so falls through to the generator.
        if (Array.Exists(ParseSequence(written), static round => round.SliceIndex < SliceCount))
            return (parts.Length > 1 ? WholeWheel(parts[0], variants.GetValueOrDefault(parts[0]), usual) : usual, written);
        if (entry != Generated)
            ConsoleLog.Warning($"The wheel \"{entry}\" has no spin that lands on a slice; a drawn one takes its place.");
        var (items, rounds) = OldWheelSequenceGenerator.GenerateStandardWheelSequence(_config.StandardWheel.TotalSpinCount, Stored(LifetimeSpinCountKey, 0));
        // Empty rounds leave no spin, and the wheel then counts as Completed.
        return (items ?? usual, rounds ?? "");
    }

    static string WholeWheel(string name, string? items, string usual)
    {
        if (items != null && IsWholeWheel(items))
            return items;
        ConsoleLog.Warning($"The wheel \"{name}\" has not {SliceCount} slices; the usual ones count.");
        return usual;
    }
}
