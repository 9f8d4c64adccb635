using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.PeriodLocks;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Offers.Endless;

/// <summary>
/// A long train of small gifts. The player opens the front wagon, free, for a video or for money; then the next one comes up. Some
/// wagons fill a meter, and the full meter gives a gift.
/// </summary>
public sealed class EndlessOfferController : IInitializable, IDismissible
{
    public const int VisibleStepCount = 6;

    const string Source = "endless_offer";

    [Resolve] readonly EndlessOfferConfig _config = null!;
    [Resolve] readonly EndlessOfferScheduler _scheduler = null!;
    [Resolve] readonly EndlessOfferDataManager _data = null!;
    [Resolve] readonly PeriodLockedConfigService<EndlessOfferConfig> _periodLock = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    /// <summary>Whether the offer can be seen. Only with a time that the player cannot set, or the train would run at will.</summary>
    public bool ShouldShow => DateTimeAPI.IsServerBased && _progress.CurrentLevel >= _config.MinLevel && _scheduler.IsActive(Now);

    public TimeSpan TimeRemaining => _scheduler.GetTimeRemaining(Now);

    public string PeriodKey => _scheduler.GetPeriodKey(Now);

    /// <summary>How many wagons of this period were opened.</summary>
    public int CurrentStepIndex => _data.GetClaimedCount(PeriodKey);

    public EndlessOfferStepConfig? CurrentStep => GetStepAt(CurrentStepIndex);

    /// <summary>What the meter holds.</summary>
    public int Progress => _inventory.Get<EndlessOfferProgressItem>();

    /// <summary>What fills the meter.</summary>
    public int Target => Gift.Target;

    public bool IsTargetReached => Progress >= Target;

    static DateTime Now => DateExtension.Now;

    EndlessOfferGiftConfig Gift => _config.Gifts[_data.TargetIndex % _config.Gifts.Length];

    public void Initialize()
    {
        this.FollowTimer<EndlessOfferUpdateTimer>(OnTick);
        RequestRefresh();
        // The true time comes a few seconds after the start.
        if (!DateTimeAPI.IsServerBased)
            DateTimeAPI.RequestDateTimeInfoAsync(RequestRefresh, int.MaxValue);
    }

    public void Dismiss()
    {
        this.UnfollowTimer<EndlessOfferUpdateTimer>(OnTick);
        this.StopTimer<EndlessOfferUpdateTimer>();
    }

    /// <summary>The front wagon and those behind it.</summary>
    public List<EndlessOfferStep> GetVisibleSteps()
    {
        var (period, first) = (PeriodKey, CurrentStepIndex);
        return period == "" ? [] : [.. Enumerable.Range(first, VisibleStepCount).Select(index => new EndlessOfferStep(period, index, GetStepAt(index)!))];
    }

    /// <summary>
    /// Gives the player what a wagon carried when they chose it, also when its train has left since. The train moves on only if the
    /// wagon is still the front one.
    /// </summary>
    /// <param name="periodKey">The train.</param>
    /// <param name="stepIndex">The wagon's place in it.</param>
    /// <param name="load">What it showed.</param>
    /// <param name="payment">The transaction that paid for it. Whoever pays gets the load, also of a wagon that was open.</param>
    public List<RewardItemData> Take(string periodKey, int stepIndex, string? load, string payment = "")
    {
        var rewards = _rewards.CreateRewards(load);
        var isGiven = false;
        PersistentData.SaveTogether(() =>
        {
            isGiven = _rewards.GrantOnce(Source, payment != "" ? payment : $"{periodKey}/{stepIndex}", rewards, $"{Source}_{stepIndex + 1}");
            if (periodKey == PeriodKey && stepIndex == CurrentStepIndex)
                _data.SetClaimedCount(periodKey, stepIndex + 1);
        });
        RequestRefresh();
        return isGiven ? rewards : [];
    }

    /// <summary>Shows the video that a wagon costs.</summary>
    public static void ShowVideo(EndlessOfferStep step, Action<RewardedAttemptResult> callback) =>
        Ads.RewardedInter.Show(ScreenName.Menu, $"{Source}_{step.Index + 1}", callback);

    /// <summary>Empties the full meter and gives the player what it was for.</summary>
    public List<RewardItemData> TakeGift()
    {
        var rewards = _rewards.CreateRewards(Gift.Rewards);
        PersistentData.SaveTogether(() =>
        {
            foreach (var reward in rewards)
                _rewards.GrantImmediate(reward, "gift");
            _inventory.ForceAdd<EndlessOfferProgressItem>(-Target, Source);
            _data.SetTargetIndex(_data.TargetIndex + 1);
        });
        return rewards;
    }

    /// <summary>Tells everyone to look again.</summary>
    public void RequestRefresh()
    {
        this.CountDownTo<EndlessOfferUpdateTimer>(_scheduler.GetNextTransition(Now));
        this.SendEvent(new EndlessOfferStateRefreshEvent());
    }

    // The train has no end: behind the last wagon comes the first.
    EndlessOfferStepConfig? GetStepAt(int index) =>
        _scheduler.GetActivePeriod(Now)?.Steps is { Length: > 0 } steps ? steps[index % steps.Length] : null;

    void OnTick(EndlessOfferUpdateTimer timer)
    {
        if (timer.TimeLeftExact > TimeSpan.Zero)
            return;
        _periodLock.Advance(_config, Now);
        RequestRefresh();
    }
}
