/*
 * Answers the questions of the period lock about the mission calendar by building a
 * MissionCenterScheduler from the given config on each call, so the adapter keeps no state.
 */
using System;
using System.Linq;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.MissionCenter;

/// <summary>Lets a city keep the missions that it opened with.</summary>
public sealed class MissionCenterPeriodAdapter : IPeriodAdapter<MissionCenterConfig>
{
    public const string FEATURE_ID = "mission_center";

    public string PeriodKeyOf(MissionCenterConfig config, DateTime now) => new MissionCenterScheduler(config).GetEventKey(now);

    /// <summary>
    /// With StartHour 10 and DurationDays 3, a key for a Monday ends on Thursday at 10:00.
    /// </summary>
    public DateTime PeriodEndOf(MissionCenterConfig config, string periodKey) =>
        new MissionCenterScheduler(config).ParseEventStartFromKey(periodKey).AddDays(config.DurationDays);

    public bool IsInsidePeriod(MissionCenterConfig config, DateTime now) => new MissionCenterScheduler(config).GetState(now) == MissionCenterState.Active;

    /// <summary>
    /// Starts are a week apart, so more than 7 days would run into the next city. A null config or
    /// stage fails its pattern and gives false.
    /// </summary>
    public bool Validate(MissionCenterConfig? config) =>
        config is { Stages.Length: MissionCenterConfig.STAGES, DurationDays: >= 1 and <= 7, StartHour: >= 0 and <= 23 }
        && config.Stages.All(static stage => stage is { Cells.Length: MissionCenterConfig.STAGES }
            && StageRewardHelper.GivesSomething(stage.Rewards)
            && stage.Cells.All(static cell => cell is { StatKey.Length: > 0, Target: > 0, Payout: > 0 }));
}
