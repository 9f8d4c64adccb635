using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.FortuneWheel.Golden;

/// <summary>Plum night. Its button leads back to the daily wheel.</summary>
public sealed class FadeViewController : NightController
{
    const float Duration = 0.3f;

    /// <summary>Over the blue night.</summary>
    public static readonly Color Plum = Color.Hex("2A1238B8");

    [Resolve] readonly Controller _controller = null!;

    protected override Type Face => Type.Golden;

    public override void Open(ViewController parentViewController, Transform parentTransform) => Open(parentViewController, parentTransform, isAlone: false);

    /// <param name="parentViewController">The wheel's screen.</param>
    /// <param name="parentTransform">Where nights belong.</param>
    /// <param name="isAlone">Whether there is no blue night beneath: then it must be as dark as both.</param>
    public void Open(ViewController parentViewController, Transform parentTransform, bool isAlone) => Open(new(parentViewController, parentTransform)
    {
        OpeningDuration = isAlone ? WheelMoves.PopupOpen.Duration : Duration,
        ClosingDuration = Duration,
        Curve = Eases.InOutSine,
        Color = isAlone ? Over(Plum, Standard.FadeViewController.Night) : Plum,
        OnClick = () => _controller.Open(_controller.DailyFace),
        HasCloseButton = true,
        ButtonIcon = Icons.Back,
    });

    static Color Over(Color upper, Color lower)
    {
        var alpha = 1 - (1 - upper.A) * (1 - lower.A);
        return Color.Lerp(lower, upper, upper.A / alpha).WithAlpha(alpha);
    }
}
