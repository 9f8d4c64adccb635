/*
 * Follows progress events while initialized and logs each stage whose cumulative threshold lies
 * within the step just made.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Velk.WordTrail;

/// <summary>Reports when a stage is reached.</summary>
public sealed class WordTrailAnalyticsService : IInitializable, IDismissible
{
    [Resolve] readonly WordTrailConfig _config = null!;

    public void Initialize() => this.FollowEvent<WordTrailProgressAddedEvent>(Report);

    public void Dismiss() => this.UnfollowEvent<WordTrailProgressAddedEvent>(Report);

    void Report(WordTrailProgressAddedEvent added)
    {
        for (var stage = 0; stage < _config.Stages.Length; stage++)
        {
            // The old total is excluded and the new one included: a step from 4 to 16 reports
            // thresholds 5 and 15, while a later step from 15 does not repeat 15.
            if (_config.GetCumulativeRequired(stage) is var required && added.OldProgress < required && required <= added.NewProgress)
                Analytics.LogEvent("word_trail_stage_earned", [new("event_key", added.EventKey), new("stage_index", stage), new("total_progress", added.NewProgress)]);
        }
    }
}
