/*
 * Binds tester values and buttons to the trail. What is shown comes fresh from the scheduler, the
 * data or a new controller snapshot at each read, so nothing is cached here. Changes of progress
 * go through the controller's AddProgress, which ignores them while no trail is active. Only the
 * reset works on the stored data and the grant ledger directly.
 */
using System;
using System.Globalization;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.WordTrail;

/// <summary>Lets testers walk faster, or begin anew.</summary>
public sealed class WordTrailAdmin
{
    const string ROOT = "WordTrail/";

    [Resolve] readonly WordTrailConfig _config = null!;
    [Resolve] readonly WordTrailScheduler _scheduler = null!;
    [Resolve] readonly WordTrailDataManager _data = null!;
    [Resolve] readonly WordTrailController _trail = null!;
    [Resolve] readonly GrantLedger _ledger = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    [AdminValue(ROOT + "State")]
    public string State => _scheduler.GetState(DateExtension.Now).ToString();

    [AdminValue(ROOT + "Event Key")]
    public string EventKey => _trail.EventKey;

    [AdminValue(ROOT + "Time Remaining")]
    public string TimeRemaining => TimerText.FormatExact(_trail.Snapshot().TimeRemainingExact);

    [AdminValue(ROOT + "Collected Progress")]
    public int CollectedProgress
    {
        get => _trail.Snapshot().CollectedProgress;
        // Turns the wanted total into a step: with 12 words collected, setting 5 adds -7. Bits of
        // stages that were already claimed stay set.
        set => _trail.AddProgress(value - CollectedProgress);
    }

    [AdminValue(ROOT + "Next Stage Index")]
    public int NextStageIndex => _trail.Snapshot().NextStageIndex;

    [AdminValue(ROOT + "Next Stage Required")]
    public int NextStageRequired => _trail.Snapshot().NextStageRequired;

    [AdminValue(ROOT + "Has Claimable Reward")]
    public bool HasClaimableReward => _trail.Snapshot().HasClaimableReward;

    [AdminValue(ROOT + "All Completed")]
    public bool AllCompleted => _trail.Snapshot().AllCompleted;

    [AdminValue(ROOT + "Claimed Mask")]
    public string ClaimedMask => "0x" + _trail.Snapshot().ClaimedMask.ToString("X", CultureInfo.InvariantCulture);

    [AdminValue(ROOT + "Stored Events")]
    public int StoredEvents => _data.All.Count;

    [AdminMethod(ROOT + "Add 10 Progress")]
    public void Add10() => _trail.AddProgress(10);

    /// <summary>
    /// With 7 words and the next stage at 15, this adds 8. Once all stages are reached the required
    /// number is 0, so the clamp makes the step 0 and AddProgress returns at once.
    /// </summary>
    [AdminMethod(ROOT + "Skip to Next Stage")]
    public void SkipToNextStage() => _trail.AddProgress(Math.Max(0, NextStageRequired - CollectedProgress));

    [AdminMethod(ROOT + "Skip to Complete")]
    public void SkipToComplete() => _trail.AddProgress(Math.Max(0, _config.GetCumulativeRequired(_config.Stages.Length - 1) - CollectedProgress));

    [AdminMethod(ROOT + "Claim All Rewards")]
    public void ClaimAllRewards()
    {
        foreach (var reward in _trail.ClaimAllRewards().SelectMany(static claim => claim.Rewards))
            _rewards.Deliver(reward, reward.Count);
    }

    /// <summary>Everything on this trail can be had once more.</summary>
    [AdminMethod(ROOT + "Reset Current Event")]
    public void ResetCurrentEvent()
    {
        if (!_trail.IsActive)
            return;
        _data.Reset(EventKey);
        // Clearing the claimed bits is not enough, since each grant is also known under its own
        // id. The ids must match those used for claiming, or a stage would come back without
        // rewards.
        for (var stage = 0; stage < _config.Stages.Length; stage++)
            _ledger.Forget(WordTrailPeriodAdapter.FEATURE_ID, _data.GrantIdOf(EventKey, stage));
        _trail.RequestRefresh();
    }
}
