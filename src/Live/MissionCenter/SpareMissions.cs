using System;
using System.Linq;
using Tervin.Trellan.Envelope;

namespace Velk.MissionCenter;

/// <summary>Takes the place of missions that nobody could fulfil, as the game lacks the feature that counts them.</summary>
static class SpareMissions
{
    /// <summary>What every game counts, with a target for each stage. There are as many as a stage has missions, so one is always left.</summary>
    static readonly (string StatKey, int[] Targets)[] Spares =
    [
        ("extra_word", [2, 4, 8, 15, 25]),
        ("hint", [2, 5, 10, 12, 15]),
        ("word", [40, 100, 200, 400, 800]),
        ("coin+", [100, 200, 300, 400, 500]),
        ("level", [5, 10, 20, 50, 100]),
    ];

    public static void FillIn(MissionCenterStageConfig[] stages)
    {
        var game = ActiveGameConfig.Instance.RuntimeConfig;
        for (var stage = 0; stage < stages.Length; stage++)
        {
            var cells = stages[stage].Cells;
            foreach (var cell in cells.Where(cell => !game.Counts(cell.StatKey)))
            {
                var spare = Array.Find(Spares, spare => game.Counts(spare.StatKey) && cells.All(other => other.StatKey != spare.StatKey));
                if (spare.Targets != null)
                    (cell.StatKey, cell.Target) = (spare.StatKey, spare.Targets[stage]);
            }
        }
    }
}
