/*
 * Draws the button that sells a golden spin and keeps its texts in step with the purchase state.
 * The view animates itself from a single share, while the controller builds it, hands its
 * animation to the view operator and fills in the label and price. The texts are set once on
 * building and again after each delivered product, since a delivery can change whether a price
 * should be shown.
 */
using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Purchases;
using Velk.Economy.Buttons;

namespace Velk.FortuneWheel.Golden;

/// <summary>Sells a golden spin. While it appears, a spark runs along it.</summary>
public sealed class IAPSpinButtonView : IAPButtonView
{
    const float Width = 244;

    static readonly ParticleStyle Sparks = new()
    {
        Sprite = ParticleSprite.Spark,
        Most = 40,
        Rate = 60,
        Life = new(0.2f, 0.45f),
        Speed = new(10, 40),
        Size = new(6, 16),
        EndSize = 0.1f,
        Gravity = default,
        Colors = [Color.Hex("FFFDF6"), Color.Hex("FFE08C")],
    };

    public static readonly Template<IAPSpinButtonView> Template = new("GoldenSpinButton", static (view, ui) =>
    {
        var button = ui.Inside("Button");
        view._canvasGroup = button.Parent.Add<Group>();
        view.Draw(button);
        view._particleSystem = ui.Add<Particles>("Spark");
        view._particleSystem.Style = Sparks;
        view._particleSystem.Transform.SizeDelta = new(4, 60);
    });

    Group _canvasGroup = null!;
    Particles _particleSystem = null!;

    public TweenWrapper GetOpenCloseAnimation()
    {
        var movement = Tweens.Sequence().Insert(0, WheelMoves.Drive(WheelMoves.GoldenButton, Show));
        movement.TiedTo(Object);
        // Pads the sequence with the time left, so that it lasts as long as the whole change
        // between the wheels and not merely as long as the button's own part.
        return new TweenWrapper(movement.Wait(WheelMoves.StandardGoldenTransformationMaxDuration - movement.Duration));
    }

    void Show(float share)
    {
        _canvasGroup.Alpha = share;
        // Runs the spark from the left edge to the right: share 0 gives -122, 0.25 gives -61 and 1
        // gives 122.
        _particleSystem.Transform.AnchoredPosition = new(Width * (share - 0.5f), 0);
        if (share is > 0 and < 1)
            _particleSystem.Stream();
        else
            _particleSystem.StopStreaming();
    }
}

public sealed class IAPSpinButtonViewController : IAPButtonViewController<IAPSpinButtonView, ViewModel>, IInitializable, IDismissible
{
    [Resolve] readonly IIAPButtonConfig _config = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;

    protected override string NoConnectionMessage => Localization.GetText("NoConnectionWheelTextNoPun");

    // A payment that was still to come may arrive while the button is there.
    public void Initialize() => this.FollowEvent<IAPProductDeliveredEvent>(SetTexts, invocationOrder: 1);

    public void Dismiss() => this.UnfollowEvent<IAPProductDeliveredEvent>(SetTexts);

    protected override void Build(ViewModel model)
    {
        // Comes first, because the lines below already use the view and its operator.
        base.Build(model);
        viewOperator!.MoveWith(view.GetOpenCloseAnimation(), WheelMoves.StandardToGoldenDuration, WheelMoves.GoldenToStandardDuration, model);
        SetTexts();
    }

    void SetTexts()
    {
        // The event is followed from Initialize on, so a delivery can arrive before the button has
        // been built.
        if (view == null)
            return;
        view.SetButtonText(Localization.GetText("WheelSpinText"));
        // Nobody should fear to pay twice.
        var product = _config.PendingDelivery ? null : _catalogue.GetByType(IAPType.FeatureUnlockOffer);
        // The price is left blank both while a paid spin is waiting and when the catalogue has no
        // such product.
        view.SetPriceString(product == null ? "" : IAPPricing.ResolvePriceString(product));
    }
}
