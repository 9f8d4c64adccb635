using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Statistics;

namespace Velk.EveryComputer;

/// <summary>
/// Counts whatever the player does with this game, also without any other computer: where two differ, the one on which more was done
/// has the player's coins and everything that belongs to them. A start, a pause or a new day are nobody's doing.
/// </summary>
public sealed class DeedCounter : IInitializable, IRefreshable
{
    public const string Key = "Journey.Deeds";

    [Resolve] readonly StatsService _stats = null!;

    static int Count
    {
        get => Preferences.GetInt(Key);
        set => Preferences.Set(Key, value);
    }

    /// <summary>Whoever played before there was a count has found words.</summary>
    public void Initialize() => Count = Math.Max(Count, _stats.GetLifetime("word") + _stats.GetLifetime("extra_word"));

    public void Refresh()
    {
        // What lies above the game does not change it.
        if (Input.Events.Count == 0 || Input.IsTaken)
            return;
        foreach (var input in Input.Events)
        {
            if (input.Kind == InputKind.PointerDown || input is { Kind: InputKind.KeyDown, IsRepeat: false })
                Count++;
        }
    }
}
