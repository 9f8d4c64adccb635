/*
 * Follows the collected items and logs an event for every stage whose requirement the new total
 * has just reached.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Velk.WeeklyEvent;

/// <summary>Reports when a gift is earned.</summary>
public sealed class WeeklyEventAnalyticsService : IInitializable, IDismissible
{
    const string EVT_STAGE_EARNED = "weekly_stage_earned";

    [Resolve] readonly WeeklyEventConfig _config = null!;

    public void Initialize() => this.FollowEvent<WeeklyEventItemCollectedEvent>(Report);

    public void Dismiss() => this.UnfollowEvent<WeeklyEventItemCollectedEvent>(Report);

    void Report(WeeklyEventItemCollectedEvent collected)
    {
        for (var stage = 0; stage < _config.Stages.Length; stage++)
        {
            // Only the step across the threshold counts: with 60 required, 59 to 60 is logged and
            // 60 to 61 is not. The stage index starts at 0.
            if (_config.Stages[stage].RequiredItems is var required && collected.OldTotal < required && required <= collected.NewTotal)
                Analytics.LogEvent(EVT_STAGE_EARNED, [new("event_key", collected.EventKey), new("stage_index", stage), new("total_items", collected.NewTotal)]);
        }
    }
}
