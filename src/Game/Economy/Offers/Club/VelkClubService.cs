using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools.Misc;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Offers.Club;

/// <summary>Knows who is a member of the club and gives members their gift, once a day.</summary>
public sealed class VelkClubService : IClub, IInitializable, IDismissible
{
    const string DOMAIN = "VelkClub";
    const string KEY_LAST_CLAIM = "LastClaimDate";
    const string DATE_FORMAT = "yyyy-MM-dd";
    const string Book = "club";

    [Resolve] readonly VelkClubConfig _config = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    public VelkClubState State { get; private set; }

    /// <summary>Whether the popup may offer a free trial; the latest opening decides.</summary>
    public bool AllowTrial { get; set; } = true;

    public TimeSpan TimeRemaining => DateExtension.Today.AddDays(1) - DateExtension.Now;

    public bool HasFreeTrial => Purchaser.FreeTrialAvailable(Trial.ProductId);

    /// <summary>Whether the popup offers it now.</summary>
    public bool DisplayTrial => AllowTrial && HasFreeTrial;

    /// <summary>What is sold to somebody who is not a member.</summary>
    public IAPConfig Product => DisplayTrial ? Trial : _catalogue.GetByType(IAPType.Subscription)!;

    IAPConfig Trial => _catalogue.GetByType(IAPType.SubscriptionOffer)!;

    internal string LastClaimDate
    {
        get => _data.Get(KEY_LAST_CLAIM, DOMAIN, "")!;
        private set
        {
            _data.Set(KEY_LAST_CLAIM, DOMAIN, value);
            Refresh();
        }
    }

    static string Today => DateExtension.Now.ToString(DATE_FORMAT, CultureInfo.InvariantCulture);

    public void Initialize()
    {
        UserData.AddProStatusListener(OnProChanged);
        this.FollowTimer<VelkClubMidnightTimer>(OnTick);
        Refresh();
    }

    public void Dismiss()
    {
        UserData.RemoveProStatusListener(OnProChanged);
        this.UnfollowTimer<VelkClubMidnightTimer>(OnTick);
    }

    public void Open(bool allowTrial = true) => this.SendEvent(new VelkClubOpenCommand { AllowTrial = allowTrial });

    public List<RewardItemData> CreateGift() =>
    [
        _rewards.CreateRewardItemData(RewardType.Coin, _config.DailyCoinReward),
        _rewards.CreateRewardItemData(RewardType.Fireworks, _config.DailyFireworksReward),
    ];

    /// <summary>Makes today's gift the member's. Says no if they had it already.</summary>
    public bool TakeGift(List<RewardItemData> gift)
    {
        if (State != VelkClubState.ReadyToClaim)
            return false;
        var isGiven = false;
        PersistentData.SaveTogether(() =>
        {
            isGiven = _rewards.GrantOnce(Book, Today, gift, "daily");
            MarkTaken();
        });
        return isGiven;
    }

    /// <summary>Notes that today's gift was taken.</summary>
    internal void MarkTaken() => LastClaimDate = Today;

    /// <summary>Lets testers take today's gift once more.</summary>
    internal void ForgetTaken()
    {
        _ledger.Forget(Book, Today);
        LastClaimDate = "";
    }

    internal void Refresh()
    {
        State = !UserData.HasPro() ? VelkClubState.Inactive
            // Where the clock went back over midnight, the ledger still knows of the gift of this day.
            : LastClaimDate == Today || _ledger.Has(Book, Today) ? VelkClubState.Countdown
            : VelkClubState.ReadyToClaim;
        this.StopTimer<VelkClubMidnightTimer>();
        if (State != VelkClubState.Inactive)
        {
            var timer = new VelkClubMidnightTimer();
            timer.Setup(DateExtension.Today.AddDays(1), UpdateType.TwoMostSignificant);
            this.StartTimer(timer);
        }
        this.SendEvent(new VelkClubStateRefreshEvent());
    }

    void OnTick(VelkClubMidnightTimer timer)
    {
        // More than a day is left once the clock has gone back over midnight.
        if (timer.TimeLeftExact.Ticks is <= 0 or > TimeSpan.TicksPerDay)
            Refresh();
    }

    void OnProChanged(bool isMember)
    {
        // Members see no ads, so the offer to end them leaves the menu. It must be gone before the club asks for a place there.
        if (isMember)
            MainThreadDispatcher.Enqueue(Refresh);
        else
            Refresh();
    }
}
