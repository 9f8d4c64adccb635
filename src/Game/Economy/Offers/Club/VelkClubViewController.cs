/*
 * Drives the club popup, which has three faces chosen from the service's state: an invitation to
 * buy, a gift to collect, or a countdown. An open command reaches the service first and then opens
 * the popup; Build wires the buttons and draws once. Later refresh events redraw everything, while
 * the midnight timer only updates the time. The action button starts a purchase or collects the
 * gift. While a gift is flying in, _isAnimating holds back redraws and presses, and End lifts it
 * and draws whatever state holds by then.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;
using Velk.Economy.Shop;

namespace Velk.Economy.Offers.Club;

/// <summary>Invites to the club, and hands members their daily gift.</summary>
public sealed class VelkClubViewController : BasePopupController<VelkClubView>, IInitializable
{
    readonly RewardClaimStream _claim = new();

    [Resolve] readonly VelkClubService _service = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly MonetizationAudioSource _offers = null!;

    /// <summary>The gift is on its way; until it has arrived the popup stays as it is.</summary>
    bool _isAnimating;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "velk_club";

    protected override bool PlayOpenCloseAudio => false;

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    public void Initialize()
    {
        this.FollowEvent<VelkClubOpenCommand>(Open);
        this.FollowEvent<VelkClubStateRefreshEvent>(Render);
        this.FollowTimer<VelkClubMidnightTimer>(ShowTime);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<VelkClubOpenCommand>(Open);
        this.UnfollowEvent<VelkClubStateRefreshEvent>(Render);
        this.UnfollowTimer<VelkClubMidnightTimer>(ShowTime);
    }

    protected override void Build()
    {
        // Cleared before the Render at the end of this method, which would draw nothing if the
        // flag were still set from an earlier popup.
        _isAnimating = false;
        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.OkButton, Close);
        _clicks.Bind(view.ActionButton, Act);
        LinkTo(view.PrivacyLink, QuasselData.Instance.PrivacyPolicy);
        LinkTo(view.TermsLink, QuasselData.Instance.TermsOfUse);
        view.Card.Dim.Tapped += Close;
        viewOperator!.OnStartedOpening += _offers.PlayProPopup;
        Render();
    }

    void Open(VelkClubOpenCommand command)
    {
        // The service learns this before the popup opens, so that the first Render already works
        // with it.
        _service.AllowTrial = command.AllowTrial;
        Open(forceOpen: false, queuePriority: 0);
    }

    void Render()
    {
        // Refresh events are followed from Initialize on, so one can come when there is no view.
        // One that comes during a claim is dropped, not queued; End renders again and catches up.
        if (view == null || _isAnimating)
            return;
        switch (_service.State)
        {
            case VelkClubState.Inactive:
                view.ShowInvitation(IAPPricing.ResolvePriceString(_service.Product), _service.DisplayTrial, Ads.ComeUnasked);
                break;
            case VelkClubState.ReadyToClaim:
                view.ShowGift(_service.CreateGift());
                break;
            default:
                view.ShowCountdown();
                break;
        }
        ShowTime();
    }

    void ShowTime() => view?.ShowTime(_service.TimeRemaining);

    void Act()
    {
        if (_isAnimating)
            return;
        // Every state but Inactive leads to Collect, the countdown too; there the answer of
        // TakeGift decides whether anything happens.
        if (_service.State == VelkClubState.Inactive)
            _purchaser.Buy(_service.Product);
        else
            Collect();
    }

    void Collect()
    {
        // The gift is the member's from now on; what follows only shows how it arrives.
        _isAnimating = true;
        // The service is handed the reward data that the items on screen carry, not a newly
        // created gift. If it refuses, nothing flies and End redraws at once.
        if (!_service.TakeGift([.. view.GiftItems.Select(static item => item.RewardItemData)]))
        {
            End();
            return;
        }
        _audio.PlayRewardWon();
        _holders.PrepareAllCanvasesForDelivery();
        // The stream is told how many items to expect before the first Claim, because each item
        // reports back to it. Its callback restores the canvases prepared above before End lets
        // the popup redraw.
        _claim.Begin(view.GiftItems.Count, () =>
        {
            _holders.RestoreAllCanvasesAfterDelivery();
            End();
        });
        foreach (var item in view.GiftItems)
        {
            item.Claim(0, _holders.GetHolderForType(item.RewardItemData.Reward), amount =>
            {
                _audio.PlayCoinIncrease();
                _rewards.Deliver(item.RewardItemData, amount);
            }, _claim.ReportItemComplete);
        }
    }

    void End()
    {
        // The flag has to fall first, since Render returns at once while it is set.
        _isAnimating = false;
        Render();
    }

    void LinkTo(Button link, string address)
    {
        link.Object.Active = address != "";
        // The address is read once in Build and kept by this closure, so a change in QuasselData
        // reaches the link only with the next Build.
        _clicks.Bind(link, () => Computer.OpenUrl(address));
    }
}
