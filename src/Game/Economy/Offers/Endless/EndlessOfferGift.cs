using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Offers.Endless;

/// <summary>The meter below the train and the gift at its end. A full meter gives one gift; what is left over counts for the next.</summary>
public sealed class EndlessOfferGift
{
    const double MeterTime = 0.4;
    const double BoxTime = 0.3;
    const float StillScale = 0.344f;
    const float BoxScale = 0.28f;

    [Resolve] readonly EndlessOfferController _offer = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly GiftBox.PurpleFactory _boxes = null!;
    [Resolve] readonly GiftBox.PurpleStaticFactory _stills = null!;

    EndlessOfferView? _view;
    Picture _still = null!;

    /// <summary>From the full meter to the last gift that it gives.</summary>
    public bool IsOpening { get; private set; }

    /// <summary>Shows the meter in a popup that has just been made.</summary>
    public void Attach(EndlessOfferView view)
    {
        _view = view;
        IsOpening = false;
        _still = _stills.Spawn(view.GiftBoxHolder);
        _still.Transform.Scale = new Vector3(StillScale, StillScale, 1);
        view.Meter.Value = Share();
        view.SetProgressText(_offer.Progress, _offer.Target);
    }

    public ValueTween<float>? ShowProgress(double seconds)
    {
        if (!_view.Exists())
            return null;
        _view.SetProgressText(_offer.Progress, _offer.Target);
        return _view.Meter.FillTo(Share(), seconds);
    }

    public void OpenIfFull()
    {
        if (IsOpening || !_offer.IsTargetReached || !_view.Exists())
            return;
        IsOpening = true;
        _view.CloseButton.Refresh();
        ShowProgress(MeterTime)!.OnComplete(Open);
    }

    void Open()
    {
        var gift = _offer.TakeGift();
        var box = _boxes.Spawn(_view!.Transform);
        box.Transform.Position = _view.GiftBoxHolder.Position;
        box.Transform.Scale = new Vector3(BoxScale, BoxScale, 1);
        _still.Object.Active = false;
        _rewards.OpenGiftPopup(new GiftClaimPopupModel
        {
            GiftBoxBase = box,
            RewardItems = gift,
            OnChunkDelivered = _rewards.Deliver,
            OnClose = End,
        });
    }

    // Also when the gift could not be shown: it has arrived all the same.
    void End()
    {
        IsOpening = false;
        if (!_view.Exists())
            return;
        _view.CloseButton.Refresh();
        _view.Meter.Value = 0;
        ShowProgress(MeterTime)!.OnComplete(OpenIfFull);
        _still.Object.Active = true;
        _still.Transform.ScaleTo(StillScale, BoxTime).From(new Vector3(StillScale / 2, StillScale / 2, 1)).With(Eases.OutBack);
        _offer.RequestRefresh();
    }

    float Share() => Math.Clamp(_offer.Progress / (float)_offer.Target, 0, 1);
}
