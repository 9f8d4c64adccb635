using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Statistics;

namespace Velk.EveryComputer;

/// <summary>
/// Counts whatever the player does with this game, also without any other computer: where two differ, the one on which more was done
/// has the player's coins and everything that belongs to them. A start, a pause or a new day are nobody's doing.
/// </summary>
public sealed class DeedCounter : IInitializable, IRefreshable
{
    public const string Key = "Journey.Deeds";

    /// <summary>
    /// How often this journey was taken up, on any computer. It decides where nothing else was done: a start alone can bring a new week
    /// or a gift, and that goes along, too.
    /// </summary>
    public const string StartsKey = "Journey.Starts";

    [Resolve] readonly StatsService _stats = null!;

    static int Count
    {
        get => Preferences.GetInt(Key);
        set => Preferences.Set(Key, value);
    }

    static int Words => Lifetime("word") + Lifetime("extra_word");

    /// <summary>
    /// Whoever played before there was a count has found words: that must be known before another computer's data come. Without any,
    /// there is no count, and whatever comes is taken.
    /// </summary>
    public static void CountEarlierDeeds()
    {
        if (Words > 0)
            CountWords();
    }

    // By now the other computers' data have come.
    public void Initialize()
    {
        Preferences.Set(StartsKey, Next(Preferences.GetInt(StartsKey)));
        CountWords();
        // One rocket finds many words. They count at once, so that no start finds anything to add.
        _stats.StatRecorded += static _ => CountWords();
    }

    public void Refresh()
    {
        // What lies above the game does not change it.
        if (Input.Events.Count == 0 || Input.IsTaken)
            return;
        foreach (var input in Input.Events)
        {
            if (input.Kind == InputKind.PointerDown || input is { Kind: InputKind.KeyDown, IsRepeat: false })
                Count = Next(Count);
        }
    }

    // From the highest number a damaged file could lead to the lowest, with which this computer would lose to every other.
    static int Next(int count) => count == int.MaxValue ? count : count + 1;

    static void CountWords() => Count = Math.Max(Count, Words);

    static int Lifetime(string stat) => PersistentData.Get(stat, 0, StatsService.LifetimeDomain);
}
