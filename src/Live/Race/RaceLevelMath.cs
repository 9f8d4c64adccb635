using System;
using System.Collections.Generic;
using System.Linq;

namespace Velk.Race;

/// <summary>Between whole levels and shares of the way.</summary>
static class RaceLevelMath
{
    /// <summary>What is lost when a share is calculated must not cost a level.</summary>
    const float LEVEL_COUNT_EPSILON = 0.001f;

    public static int LevelsCompleted(float progress, int goal) => Math.Clamp((int)MathF.Floor(goal * progress + LEVEL_COUNT_EPSILON), 0, Math.Max(0, goal));

    /// <summary>Boats sail from level to level.</summary>
    public static float QuantizeToLevels(float progress, int goal) => goal <= 0 ? 0 : (float)LevelsCompleted(progress, goal) / goal;
}

/// <summary>The moments at which the player finished the levels of a race.</summary>
static class RacePlayerTrack
{
    public static float ProgressAt(long[] epochs, int goal, long epoch) =>
        goal <= 0 ? 0 : (float)Math.Min(goal, epochs.Count(finished => finished <= epoch)) / goal;

    /// <summary>Notes the levels that have come since; earlier moments never change.</summary>
    public static long[] Append(long[] epochs, int done, int goal, long now) =>
        [.. epochs, .. Enumerable.Repeat(now, Math.Max(0, Math.Clamp(done, 0, goal) - epochs.Length))];
}

/// <summary>Makes the others faster for those who win, and slower for those who don't.</summary>
static class RaceDifficultyResolver
{
    public static float Resolve(float winRatePercent, IReadOnlyList<RaceDifficultyBucket>? buckets) =>
        buckets?.MinBy(bucket => MathF.Abs(bucket.WinRate - winRatePercent)) is { Multiplier: > 0 } nearest ? nearest.Multiplier : 1;
}
