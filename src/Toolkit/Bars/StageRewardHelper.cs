using System;
using System.Collections.Generic;
using Tervin.Trellan.Rewards;

namespace Tervin.Trellan.Bars;

/// <summary>Answers where a player stands among stages. The stages taken already are bits of a number, the first one lowest.</summary>
public static class StageRewardHelper
{
    /// <summary>What a stage gives, as its settings write it.</summary>
    public static List<(RewardType Type, int Count)> ParseRewards(string? rewards) => RewardStringParser.Parse(rewards);

    /// <summary>Whether there is anything in it that the game knows: nobody may be told of a gift and get none.</summary>
    public static bool GivesSomething(string? rewards) => ParseRewards(rewards).Count > 0;

    /// <summary>Whether each stage gives something, and asks for more than the one before.</summary>
    public static bool AreSound(IEnumerable<StageConfig?> stages)
    {
        var required = 0;
        foreach (var stage in stages)
        {
            if (stage == null || stage.RequiredItems <= required || !GivesSomething(stage.Rewards))
                return false;
            required = stage.RequiredItems;
        }
        return true;
    }

    public static bool IsClaimed(int claimedMask, int stage) => (claimedMask & (1 << stage)) != 0;

    /// <summary>The first stage whose gift waits; -1 when none does.</summary>
    public static int GetNextClaimableStage(IReadOnlyList<StageConfig> stages, int collectedItems, int claimedMask)
    {
        for (var i = 0; i < stages.Count; i++)
        {
            if (!IsClaimed(claimedMask, i) && stages[i].RequiredItems <= collectedItems)
                return i;
        }
        return -1;
    }

    /// <summary>The first stage that was not taken; their number when all were.</summary>
    public static int GetNextUnclaimedStageIndex(IReadOnlyList<StageConfig> stages, int claimedMask)
    {
        var stage = 0;
        while (stage < stages.Count && IsClaimed(claimedMask, stage))
            stage++;
        return stage;
    }

    /// <summary>How far the player has come from the stage before to the next one that was not taken.</summary>
    public static float GetCircularProgress(IReadOnlyList<StageConfig> stages, int collectedItems, int claimedMask)
    {
        var next = GetNextUnclaimedStageIndex(stages, claimedMask);
        if (next == stages.Count)
            return 1;
        var from = next == 0 ? 0 : stages[next - 1].RequiredItems;
        var to = stages[next].RequiredItems;
        return to <= from ? 1 : Math.Clamp((collectedItems - from) / (float)(to - from), 0, 1);
    }
}
