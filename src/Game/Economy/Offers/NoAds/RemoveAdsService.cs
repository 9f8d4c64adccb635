/*
 * Keeps the current offer in State and rebuilds it in Refresh, which runs at the start, when the
 * no-ads status or the progress changes, when a discount begins and when its timer runs out. The
 * rules themselves lie in RemoveAdsStateMachine; here they are fed with the clock, the user data
 * and three stored values. After each rebuild a RemoveAdsStateRefreshEvent tells the listeners to
 * read the service again.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.General;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Knows whether the end of the ads is on offer, and for how much. Discounts begin with advertisements that were seen.</summary>
public sealed class RemoveAdsService : IInitializable, IDismissible
{
    /// <summary>
    /// Matches the pattern in NoAdsFeature's StoredKeys, so the two have to change together.
    /// </summary>
    const string DOMAIN = "RemoveAds";
    const string KEY_LAST_TIER = "LastFiredTier";
    /// <summary>
    /// Written with Tier1 only: both later tiers count their days from here, not from each other.
    /// </summary>
    const string KEY_TIER1_STARTED = "Tier1StartedUtc";
    /// <summary>
    /// Written with each tier; the end of the running discount is reckoned from it.
    /// </summary>
    const string KEY_LAST_DISCOUNT_STARTED = "LastDiscountStartedUtc";

    [Resolve] readonly RemoveAdsConfig _config = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly PersistentDataManager _data = null!;

    /// <summary>
    /// A snapshot: IsDiscounted stays true until the next Refresh, while TimeRemaining is reckoned
    /// anew at each reading and can drop below zero in between.
    /// </summary>
    public RemoveAdsState State { get; private set; }

    /// <summary>What is sold at its full price.</summary>
    public IAPConfig Regular => _catalogue.GetByType(IAPType.NoAds)!;

    /// <summary>What is sold while there is a discount.</summary>
    public IAPConfig Discounted => _catalogue.GetByType(IAPType.NoAdsOffer)!;

    /// <summary>How long the discount still lasts.</summary>
    public TimeSpan TimeRemaining => State.IsDiscounted ? State.DiscountEndsUtc - DateExtension.UtcNow : TimeSpan.Zero;

    /// <summary>
    /// Stored as a number, so the values of RemoveAdsTier must not be changed.
    /// </summary>
    RemoveAdsTier LastFiredTier => (RemoveAdsTier)_data.Get(KEY_LAST_TIER, DOMAIN, 0);

    public void Initialize()
    {
        UserData.AddNoAdsStatusListener(OnNoAdsChanged);
        UserData.AddProgressListener(OnProgress);
        this.FollowEvent<InterstitialShownEvent>(OnInterstitialShown);
        this.FollowTimer<RemoveAdsDiscountTimer>(OnTick);
        // State is empty until this call, which also starts the timer again for a discount stored
        // earlier.
        Refresh();
    }

    public void Dismiss()
    {
        UserData.RemoveNoAdsStatusListener(OnNoAdsChanged);
        UserData.RemoveProgressListener(OnProgress);
        this.UnfollowEvent<InterstitialShownEvent>(OnInterstitialShown);
        this.UnfollowTimer<RemoveAdsDiscountTimer>(OnTick);
    }

    void OnNoAdsChanged(bool hasNoAds) => Refresh();

    void OnProgress(int progress) => Refresh();

    void OnTick(RemoveAdsDiscountTimer timer)
    {
        if (timer.TimeLeftExact <= TimeSpan.Zero)
            Refresh();
    }

    void OnInterstitialShown(InterstitialShownEvent shown)
    {
        var now = DateExtension.UtcNow;
        // With the default config the 100th advertisement gives Tier1, the first one seen at least
        // 14 days later gives Tier2, and one seen at least 60 days after Tier1 gives Tier3.
        if (UserData.HasNoAds() || RemoveAdsStateMachine.EvaluateNextTierActivation(
            now, LastFiredTier, ReadTime(KEY_TIER1_STARTED), shown.ImpressionCount, _config) is not { } tier)
            return;
        // Has to be stored, or the next advertisement would begin the same tier again.
        _data.Set(KEY_LAST_TIER, DOMAIN, (int)tier);
        if (tier == RemoveAdsTier.Tier1)
            _data.Set(KEY_TIER1_STARTED, DOMAIN, now.Ticks);
        _data.Set(KEY_LAST_DISCOUNT_STARTED, DOMAIN, now.Ticks);
        // Comes before the command, because the popup reads State when it is built.
        Refresh();
        this.SendEvent(new RemoveAdsOpenCommand());
    }

    void Refresh()
    {
        // The button appears from the lower of the two levels on: with minimums of 5 and 8, from
        // progress 5.
        var progress = UserData.GetProgress();
        State = RemoveAdsStateMachine.Compute(
            DateExtension.UtcNow,
            UserData.HasNoAds(),
            progress >= Math.Min(Ads.BannerMinimumLevel, Ads.InterstitialMinimumLevel),
            LastFiredTier,
            ReadTime(KEY_LAST_DISCOUNT_STARTED),
            TimeSpan.FromHours(_config.DiscountDurationHours));

        // Stopped in each case, so that a discount that is over or was replaced leaves no old
        // timer running.
        this.StopTimer<RemoveAdsDiscountTimer>();
        if (State.IsDiscounted)
        {
            var timer = new RemoveAdsDiscountTimer();
            // The stored end is in UTC, so the timer gets Now plus the time left instead.
            // TimeRemaining reads State, which must be set before.
            timer.Setup(DateExtension.Now + TimeRemaining, UpdateType.TwoMostSignificant, skipMissedInvocations: true);
            this.StartTimer(timer);
        }
        // Last of all, since the listeners read State and TimeRemaining from the service.
        this.SendEvent(new RemoveAdsStateRefreshEvent(State));
    }

    // A damaged time may be none at all.
    DateTime ReadTime(string key) => new(Math.Clamp(_data.Get(key, DOMAIN, 0L), 0, DateExtension.UtcNow.Ticks), DateTimeKind.Utc);
}
