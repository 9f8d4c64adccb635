using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Race.Bots;

/// <summary>How opponents answer a player who leads or trails: the farther, the stronger.</summary>
/// <param name="SpeedUp">For a player who leads, by rising threshold.</param>
/// <param name="SlowDown">For a player who trails.</param>
/// <param name="DeadZone">A lead or lag below this share of the way counts for nothing.</param>
public sealed record GapEffectConfig(GapBucket[] SpeedUp, GapBucket[] SlowDown, float DeadZone)
{
    public bool IsValid => Rises(SpeedUp) && Rises(SlowDown);

    /// <summary>The step of a ladder that a lead reaches; below 0 it is that of a lag, and 0 changes nothing.</summary>
    public int SignedTier(double gap)
    {
        if (Math.Abs(gap) < DeadZone)
            return 0;
        return gap > 0 ? CountReached(SpeedUp, gap) : -CountReached(SlowDown, -gap);
    }

    /// <summary>The part of its time that an opponent saves at a step; below 0 it needs more.</summary>
    public float ChangeAt(int signedTier)
    {
        var isSlower = signedTier <= 0;
        var ladder = isSlower ? SlowDown : SpeedUp;
        if (ladder.Length == 0)
            return 0;
        var change = ladder[Math.Clamp(Math.Abs(signedTier) - 1, 0, ladder.Length - 1)].Percent / 100;
        return isSlower ? -change : change;
    }

    static int CountReached(GapBucket[] ladder, double gap) => ladder.TakeWhile(bucket => bucket.Threshold <= gap).Count();

    static bool Rises(IReadOnlyList<GapBucket> ladder) => ladder.Zip(ladder.Skip(1)).All(static pair => pair.First.Threshold < pair.Second.Threshold);
}
