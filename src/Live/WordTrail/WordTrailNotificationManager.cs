/*
 * Plans at most one reminder from the trail's present state. The manager works out when it would
 * fire and fills in the texts; the planner alone decides whether there is one and which, without
 * touching any service.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Texts;

namespace Velk.WordTrail;

/// <summary>Reminds whoever has looked at the trail today, half an hour after they left.</summary>
public sealed class WordTrailNotificationManager : NotificationManagerBase
{
    [Resolve] readonly WordTrailConfig _config = null!;
    [Resolve] readonly WordTrailScheduler _scheduler = null!;
    [Resolve] readonly WordTrailController _trail = null!;

    protected override bool CancelPendingOnResume => true;

    protected override bool IsEnabled() => _trail.IsActive;

    protected override void SetAllNotifications()
    {
        var time = DateExtension.Now.AddMinutes(_config.NotificationDelayMinutes);
        // Progress is taken as it is now, but the calendar state as it will be when the reminder
        // fires, so that none arrives while no trail is active.
        if (WordTrailNotificationPlanner.BuildPlan(_trail.Snapshot(), _scheduler.GetState(time)) is not { } plan)
            return;
        CreateNotification(Localization.GetText(plan.HeaderKey), Localization.GetText(plan.BodyKey).Fill(plan.WordCount), time, plan.Reason);
    }
}

/// <summary>What a reminder says.</summary>
public sealed record WordTrailNotificationPlan(string HeaderKey, string BodyKey, string Reason, int WordCount);

/// <summary>Decides what is worth a reminder.</summary>
public static class WordTrailNotificationPlanner
{
    static readonly WordTrailNotificationPlan Reward = new("NotificationHeader_WonderTrailReward", "NotificationBody_WonderTrailReward", "word_trail_reward", 0);

    public static WordTrailNotificationPlan? BuildPlan(WordTrailSnapshot trail, WordTrailState stateAtFire)
    {
        if (!trail.EngagedToday || stateAtFire != WordTrailState.Active)
            return null;
        // Comes before the check for completion, because a finished trail may still hold rewards.
        if (trail.HasClaimableReward)
            return Reward;
        // The count is what is still missing: 12 words with the next stage at 15 gives 3.
        return trail.AllCompleted
            ? null
            : new("NotificationHeader_WonderTrail", "NotificationBody_WonderTrail", "word_trail_progress", trail.NextStageRequired - trail.CollectedProgress);
    }
}
