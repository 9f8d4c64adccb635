using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Velk.Economy.Shop;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Sells the end of the ads. What was on offer when the popup came stays on offer while it is open.</summary>
public sealed class RemoveAdsViewController : BasePopupController<RemoveAdsView>, IInitializable
{
    [Resolve] readonly RemoveAdsService _service = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly UIHapticSource _haptics = null!;

    protected override bool hasSafeArea => true;

    protected override bool hasFade => true;

    protected override bool affectedByBanner => false;

    protected override string ScreenName => "remove_ads";

    public void Initialize() => this.FollowEvent<RemoveAdsOpenCommand>(Open);

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<RemoveAdsOpenCommand>(Open);
    }

    protected override void Build()
    {
        var (regular, product) = (_service.Regular, _service.State.IsDiscounted ? _service.Discounted : _service.Regular);
        if (product == regular)
            view.ShowRegular(IAPPricing.ResolvePriceString(regular));
        else
            view.ShowDiscounted(IAPPricing.ResolvePriceString(regular), IAPPricing.ResolvePriceString(product));

        view.Card.CloseButton.ButtonClickEvent += Leave;
        view.Card.Dim.Tapped += Leave;
        view.BuyButton.ButtonClickEvent += () =>
        {
            PlayClick();
            _purchaser.Buy(product, Close);
        };
    }

    void Open() => Open(forceOpen: false, queuePriority: 0);

    void Leave()
    {
        PlayClick();
        Close();
    }

    void PlayClick()
    {
        _audio.PlayClick();
        _haptics.PlayClick();
    }
}
