using Tervin.Engine;

namespace Velk.FortuneWheel;

/// <summary>The middle of either face.</summary>
static class Center
{
    public static (Transform Frame, Transform Pin, LightsController Lights) Add(Ui ui, string ending, float pinHeight)
    {
        var frame = ui.Inside("Frame");
        frame.Circle(Color.Clear, 36).Shadow = new Shadow(Color.Hex("3A24154D"), new(0, -5), 3);
        frame.WheelPicture("hub" + ending);
        var lights = frame.Parent.Add<LightsController>();
        lights.LightImages = frame.Lamps("lamp" + ending, 12, 30, 0.587f);
        // It turns around the wheel's middle on its way to the rim.
        var pin = ui.Inside("Pin");
        var pointer = pin.WheelPicture("pointer" + ending);
        pointer.Transform.AnchoredPosition = new(0, pinHeight);
        return (frame.Parent.Transform, pin.Parent.Transform, lights);
    }

    /// <summary>The pointer swings half round the wheel while it grows from its middle.</summary>
    public static Tween SwingIn(Transform pin, AnimationProperty way, float from) => Tweens.Sequence()
        .Insert(0, pin.Pop(way))
        .Insert(0, pin.TurnTo(0, way.Duration).From(from).With(way.Ease).After(way.Delay));
}
