/*
 * Runs the shop popup from the event that opens it to the purchase. ShopOpenCommand leads to Open,
 * Build fills the view with rows from ShopList, and a tap on a price goes on to ShopPurchaser.
 * While the popup is up, listeners keep the counters and the rows in step with the inventory and
 * the no-ads status. They are taken on when opening starts and dropped when closing ends or the
 * controller is dismissed.
 */
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;
using Velk.Economy.Offers;

namespace Velk.Economy.Shop;

/// <summary>Opens the shop over whatever is on the screen. The coins stay in sight.</summary>
public sealed class ShopViewController : BasePopupController<ShopView>, IInitializable
{
    [Resolve] readonly ShopList _list = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    /// <summary>
    /// Optional, like the places below: a scene without a club still gets its shop.
    /// </summary>
    [Resolve(false)] readonly IClub? _club;
    [Resolve(false)] readonly BackgroundProvider? _places;

    string? _source;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "shop";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    public void Initialize() => this.FollowEvent<ShopOpenCommand>(Open);

    /// <summary>
    /// Unfollow is needed here as well, since a scene may end while the shop is open and its
    /// closing never completes. It also runs if the shop was never opened.
    /// </summary>
    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<ShopOpenCommand>(Open);
        Unfollow();
    }

    protected override void Build()
    {
        // Without a provider, or when it has no current place, the harbour is shown.
        view.ShowPlace(_places?.GetCurrent() ?? Sceneries.Harbour);
        _clicks.Bind(view.CloseButton, Close);
        ShowRows();
        viewOperator!.OnStartedOpening += Follow;
        viewOperator.OnCompletedClosing += Unfollow;
    }

    protected override Dictionary<string, object?>? GetExtraOpenParameters() =>
        string.IsNullOrEmpty(_source) ? null : new() { ["source"] = _source };

    void Open(ShopOpenCommand command)
    {
        // Must be stored before opening, so that GetExtraOpenParameters can report it.
        _source = command.Source;
        Open(forceOpen: false, queuePriority: 0);
    }

    /// <summary>
    /// The offer to remove ads needs both: the player has not bought it yet, and ads do come
    /// unasked.
    /// </summary>
    void ShowRows() => view.List.SetItems(_list.CreateRows(!UserData.HasNoAds() && Ads.ComeUnasked, Buy, ViewClub));

    void Buy(IAPConfig product)
    {
        _clicks.Play();
        _purchaser.Buy(product);
    }

    void ViewClub()
    {
        _clicks.Play();
        // The shop closes before the club opens. Where there is no club, the button just closes
        // the shop.
        Close();
        _club?.Open(allowTrial: false);
    }

    void Follow()
    {
        // One that comes back while it closes listens already.
        Unfollow();
        _inventory.AddListener<FireworksInventoryItem>(ShowFireworks);
        _inventory.AddListener<HintInventoryItem>(ShowHints);
        _inventory.AddListener<MagnetInventoryItem>(ShowMagnets);
        UserData.AddNoAdsStatusListener(OnNoAdsChanged);
        // The listeners tell of changes, so the present amounts are written once by hand. The
        // difference is ignored by these methods, hence the 0.
        ShowFireworks(0, _inventory.Get<FireworksInventoryItem>());
        ShowHints(0, _inventory.Get<HintInventoryItem>());
        ShowMagnets(0, _inventory.Get<MagnetInventoryItem>());
    }

    void Unfollow()
    {
        _inventory.RemoveListener<FireworksInventoryItem>(ShowFireworks);
        _inventory.RemoveListener<HintInventoryItem>(ShowHints);
        _inventory.RemoveListener<MagnetInventoryItem>(ShowMagnets);
        UserData.RemoveNoAdsStatusListener(OnNoAdsChanged);
    }

    void ShowFireworks(int diff, int amount) => view.SetFireworksAmount(amount);

    void ShowHints(int diff, int amount) => view.SetHintAmount(amount);

    void ShowMagnets(int diff, int amount) => view.SetMagnetAmount(amount);

    /// <summary>
    /// Rebuilds the whole list, so the NoAds card goes as soon as it has been bought.
    /// </summary>
    void OnNoAdsChanged(bool hasNoAds) => ShowRows();
}
