using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Statistics;

namespace Velk.EveryComputer;

/// <summary>
/// Counts touches, words and whatever comes into the purse or leaves it, also without any other computer: where two differ, the one on
/// which more was done has the player's coins and everything that belongs to them. A start, a pause or a new day are nobody's doing.
/// Whatever counts is soon on its way to the others: a lid is shut without a word, and a window stays open while the journey goes on
/// elsewhere.
/// </summary>
public sealed class ActivityCounter : IInitializable, IDismissible, IRefreshable
{
    /// <summary>Players' computers know the count by this name.</summary>
    public const string Key = "Journey.Deeds";

    /// <summary>Nobody does anything as often: what claims to go beyond it was not reached by playing.</summary>
    public const int Highest = 100_000_000;

    /// <summary>Seconds in which more may come that goes along.</summary>
    const double Gathering = 10;

    /// <summary>The same for what the player earns or spends.</summary>
    const double PurseGathering = 3;

    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly FinalInventory _finalInventory = null!;
    [Resolve] readonly ImmediateInventory _immediateInventory = null!;

    double _sendAt = double.PositiveInfinity;

    public static int Count
    {
        get => Preferences.GetInt(Key);
        private set => Preferences.Set(Key, value);
    }

    static int Words => Lifetime("word") + Lifetime("extra_word");

    /// <summary>
    /// Whoever played before there was a count has found words: that must be known before another computer's data come. Without any,
    /// there is no count, and whatever comes is taken.
    /// </summary>
    public static void CountEarlierWords()
    {
        if (Words > 0 && !Preferences.Has(Key))
            CountWords();
    }

    // By now the other computers' data have come.
    public void Initialize()
    {
        CountWords();
        _stats.StatRecorded += CountStat;
        // What was bought lies in the one until the player has seen it.
        _immediateInventory.Changed += CountPurse;
        _finalInventory.Changed += CountPurse;
    }

    public void Dismiss()
    {
        _stats.StatRecorded -= CountStat;
        _immediateInventory.Changed -= CountPurse;
        _finalInventory.Changed -= CountPurse;
    }

    public void Refresh()
    {
        // What lies above the game does not change it.
        if (Input.Events.Count > 0 && !Input.IsTaken)
            CountInput();
        if (Clock.RealTime >= _sendAt)
            Send();
    }

    void CountInput()
    {
        foreach (var input in Input.Events)
        {
            if (input.Kind == InputKind.PointerDown || input is { Kind: InputKind.KeyDown, IsRepeat: false })
                CountActivity(Gathering);
        }
    }

    void Send()
    {
        _sendAt = double.PositiveInfinity;
        if (CloudFolder.IsChosen)
            UserDataSynchronizer.SyncUserData(forced: false);
    }

    void CountStat(string stat)
    {
        // One rocket finds many words. They count at once, so that no start finds anything to add.
        CountWords();
        CountConsequence(Gathering);
    }

    void CountPurse() => CountConsequence(PurseGathering);

    // The wheel comes to rest by itself, but somebody has turned it. What midnight brings while nobody is there waits for the player.
    void CountConsequence(double gathering)
    {
        if (Input.IdleTime < OtherComputers.LongRest.TotalSeconds)
            CountActivity(gathering);
    }

    // Once the journey has gone on elsewhere, it is that one that counts; but not where only a newer version of the game could follow it.
    void CountActivity(double gathering)
    {
        if (UserDataSynchronizer.IsOvertaken || CloudFolder.IsOvertaken && !UserDataSynchronizer.IsOutdated)
            return;
        Count = Math.Min(Count + 1, Highest);
        SendWithin(gathering);
    }

    void SendWithin(double seconds) => _sendAt = Math.Min(_sendAt, Clock.RealTime + seconds);

    static void CountWords() => Count = Math.Max(Count, Words);

    static int Lifetime(string stat) => PersistentData.Get(stat, 0, StatsService.LifetimeDomain);
}
