using System;
using System.Collections.Generic;
using Tervin.Trellan.Bars;

namespace Velk.Modes.Daily;

/// <summary>How far a puzzle has brought its month towards the next gift.</summary>
public static class DailyPuzzleEndGameProgress
{
    /// <param name="ActiveStageIndex">The gift that is ahead; -1 when all are within reach.</param>
    /// <param name="StartFill">The share of the way before the puzzle.</param>
    /// <param name="TargetFill">The share of the way now.</param>
    /// <param name="DidFillStage">Whether the puzzle has reached the gift.</param>
    public readonly record struct Result(int ActiveStageIndex, float StartFill, float TargetFill, bool DidFillStage);

    public static Result Compute(int preTotal, int postTotal, IReadOnlyList<StageConfig> stages)
    {
        for (var i = 0; i < stages.Count; i++)
        {
            var needed = stages[i].RequiredItems;
            if (needed > preTotal)
                return new Result(i, preTotal / (float)needed, Math.Min(needed, postTotal) / (float)needed, postTotal >= needed);
        }
        return new Result(-1, 1, 1, false);
    }
}
