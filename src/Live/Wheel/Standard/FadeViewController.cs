/*
 * Lays a coloured fade behind the daily wheel and closes the wheel when it is clicked.
 * CombinedViewController opens it with the wheel and closes it when the player leaves.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.FortuneWheel.Standard;

/// <summary>Blue night. Its button closes the wheel.</summary>
public sealed class FadeViewController : NightController
{
    /// <summary>The night over the place.</summary>
    public static readonly Color Night = Color.Hex("172A38CC");

    [Resolve] readonly Controller _controller = null!;

    protected override Type Face => Type.Standard;

    /// <summary>
    /// Packs the parent and the look into one model for the inherited Open. The closing time is a
    /// share of the opening time, so changing the popup's duration changes both.
    /// </summary>
    public override void Open(ViewController parentViewController, Transform parentTransform) => Open(new(parentViewController, parentTransform)
    {
        OpeningDuration = WheelMoves.PopupOpen.Duration,
        ClosingDuration = WheelMoves.PopupOpen.Duration * WheelMoves.ClosingShare,
        Curve = Eases.InOutSine,
        Color = Night,
        OnClick = _controller.Close,
        HasCloseButton = true,
    });
}
