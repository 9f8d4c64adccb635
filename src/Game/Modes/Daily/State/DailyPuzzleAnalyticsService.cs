/*
 * Logs one analytics event for each stage whose requirement a month's sun total has just crossed,
 * comparing the totals before and after each addition while subscribed between Initialize and
 * Dismiss.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Velk.Modes.Daily;

/// <summary>Reports each gift that a month has reached.</summary>
public sealed class DailyPuzzleAnalyticsService : IInitializable, IDismissible
{
    const string EVT_STAGE_EARNED = "daily_puzzle_stage_earned";

    [Resolve] readonly DailyPuzzleConfig _config = null!;

    public void Initialize() => this.FollowEvent<DailyPuzzleSunAddedEvent>(Report);

    public void Dismiss() => this.UnfollowEvent<DailyPuzzleSunAddedEvent>(Report);

    void Report(DailyPuzzleSunAddedEvent added)
    {
        var stages = _config.Stages;
        for (var i = 0; i < stages.Length; i++)
        {
            // A requirement counts when it lies above the old total and not above the new one:
            // with stages at 10 and 30, going from 9 to 30 logs both, and 30 to 31 logs neither.
            if (added.OldTotal >= stages[i].RequiredItems || added.NewTotal < stages[i].RequiredItems)
                continue;
            var month = string.Create(CultureInfo.InvariantCulture, $"{added.Year:D4}-{added.Month:D2}");
            Analytics.LogEvent(EVT_STAGE_EARNED,
                [new EventParam("month_key", month), new EventParam("stage_index", i), new EventParam("total_suns", added.NewTotal)]);
        }
    }
}
