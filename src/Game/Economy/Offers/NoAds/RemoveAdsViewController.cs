/*
 * Waits for RemoveAdsOpenCommand, opens the popup and fills it in Build with prices from the
 * service's products. Closing goes through Close, whether by the button, by a tap beside the card
 * or handed to the purchaser.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Purchases;
using Velk.Economy.Shop;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Sells the end of the ads. What was on offer when the popup came stays on offer while it is open.</summary>
public sealed class RemoveAdsViewController : BasePopupController<RemoveAdsView>, IInitializable
{
    [Resolve] readonly RemoveAdsService _service = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override string ScreenName => "remove_ads";

    public void Initialize() => this.FollowEvent<RemoveAdsOpenCommand>(Open);

    public override void Dismiss()
    {
        // The base class has its own clearing up to do, so an override must keep this call.
        base.Dismiss();
        this.UnfollowEvent<RemoveAdsOpenCommand>(Open);
    }

    protected override void Build()
    {
        // Read once: the price shown and the purchase below share this product, so a discount that
        // runs out meanwhile changes neither.
        var (regular, product) = (_service.Regular, _service.State.IsDiscounted ? _service.Discounted : _service.Regular);
        if (product == regular)
            view.ShowRegular(IAPPricing.ResolvePriceString(regular));
        else
            view.ShowDiscounted(IAPPricing.ResolvePriceString(regular), IAPPricing.ResolvePriceString(product));

        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.BuyButton, () => _purchaser.Buy(product, Close));
        view.Card.Dim.Tapped += Close;
    }

    /// <summary>
    /// Without parameters, so that it can be given to FollowEvent and UnfollowEvent alike.
    /// </summary>
    void Open() => Open(forceOpen: false, queuePriority: 0);
}
