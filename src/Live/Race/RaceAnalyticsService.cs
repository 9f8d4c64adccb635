/*
 * Turns race events into analytics entries, from Initialize until Dismiss. The event type picks
 * the Report overload, so each subscription needs its matching removal. RaceController sends the
 * completion event once for a decided race, while a cancelled one is dropped without it.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Velk.Race;

/// <summary>Reports races that begin and end.</summary>
public sealed class RaceAnalyticsService : IInitializable, IDismissible
{
    public void Initialize()
    {
        this.FollowEvent<RaceAcceptedEvent>(Report);
        this.FollowEvent<RaceRestartedEvent>(Report);
        this.FollowEvent<RaceCompletedEvent>(Report);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<RaceAcceptedEvent>(Report);
        this.UnfollowEvent<RaceRestartedEvent>(Report);
        this.UnfollowEvent<RaceCompletedEvent>(Report);
    }

    static void Report(RaceAcceptedEvent race) => Analytics.LogEvent("race_accepted", [new("start_level", race.StartLevel)]);

    static void Report(RaceRestartedEvent race) => Analytics.LogEvent("race_restarted", [new("start_level", race.StartLevel)]);

    /// <summary>
    /// Levels and duration are measured at the deciding moment, not when the player looks. Status
    /// is 1 for a win and 0 otherwise; the boats' levels are joined in index order, such as
    /// "7|5|4|2".
    /// </summary>
    static void Report(RaceCompletedEvent race) => Analytics.LogEvent("race_completed",
    [
        new("status", race.Metrics.Status),
        new("level_count", race.Metrics.LevelCount),
        new("bot_level_count", string.Join('|', race.Metrics.BotLevels)),
        new("duration", race.Metrics.DurationSeconds),
        new("win_rate", race.Metrics.WinRate),
        new("mult", race.Metrics.FinishMultiplier),
    ]);
}
