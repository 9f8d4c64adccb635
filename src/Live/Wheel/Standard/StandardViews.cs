using System;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.FortuneWheel.Standard;

/// <summary>The wooden rim.</summary>
public sealed class OuterFrameView : StandardViewBase
{
    public static readonly Template<OuterFrameView> Template = new("WheelFrame", static (_, ui) => ui.Frame("frame", Palette.Paper));

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement.Insert(0, Transform.Pop(WheelMoves.StandardOuterFrame));
}

/// <summary>The disc of the daily wheel.</summary>
public sealed class RotatorView : StandardViewBase, IRotatorView
{
    public static readonly Template<RotatorView> Template = new("WheelRotator", static (view, ui) =>
        view.Disc = WheelDisc.Add(ui, StateManager.SliceCount, firstBorder: 0, "", isCut: false, SliceView.Standard, static border => border.WheelPicture("border")));

    public WheelDisc Disc { get; private set; } = null!;

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement.Insert(0, Transform.Pop(WheelMoves.StandardRotator));
}

/// <summary>The lamps on the rim, and its shade on the disc.</summary>
public sealed class InnerFrameView : StandardViewBase, ILitView
{
    public static readonly Template<InnerFrameView> Template = new("WheelLamps", static (view, ui) =>
    {
        ui.WheelPicture("shade");
        view._lights = view.Add<LightsController>();
        view._lights.LightImages = ui.Lamps("lamp", 24, 158.5f);
    });

    LightsController _lights = null!;

    /// <summary>While there is something to spin the lamps play; afterwards a single light goes round.</summary>
    public void SetReadyToSpin(bool isReady)
    {
        if (isReady)
            _lights.PlayIdle(0.5f, 1, clockwise: true);
        else
            _lights.StartSpinning(1, 1, clockwise: true);
    }

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement.Insert(0, Transform.Pop(WheelMoves.StandardInnerFrame));
}

/// <summary>The hub with its lamps, and the pointer.</summary>
public sealed class CenterView : StandardViewBase, ILitView
{
    public static readonly Template<CenterView> Template = new("WheelCenter", static (view, ui) =>
    {
        (view._frame, view._pin, view._lights) = Center.Add(ui, "", pinHeight: 153.5f);
        view._pointer = view._pin.Object.GetInChildren<Picture>()!.Transform;
    });

    LightsController _lights = null!;
    Transform _frame = null!;
    Transform _pin = null!;
    Transform _pointer = null!;

    /// <summary>When all is spun there is nothing to point at.</summary>
    public void SetReadyToSpin(bool isReady)
    {
        if (isReady)
            _lights.PlayIdle(0.25f, 2, clockwise: false);
        else
            _lights.StopImmediate();
        _pointer.ScaleTo(isReady ? 1 : 0, 0.3).With(isReady ? Eases.OutBack : Eases.InBack);
    }

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement
        .Insert(0, _frame.Pop(WheelMoves.StandardCenter))
        .Insert(0, Center.SwingIn(_pin, WheelMoves.StandardPin, from: -180));
}

/// <summary>Eight blades close over the wheel and open again around the time until the next one.</summary>
public sealed class CompletedCountdownView : CompletedViewBase
{
    const float RotationPercentage = 0.4f;
    const float WaitPercentage = 0.2f;

    /// <summary>How far the blades stand from the middle when nothing is seen of them, and in the end.</summary>
    const float Outside = 152, Open = 88.8f;

    /// <summary>How far the shutter turns on its way, and how askew it stands in the end.</summary>
    const float Turn = 70, Tilt = -8;

    public static readonly Template<CompletedCountdownView> Template = new("WheelCountdown", static (view, ui) =>
    {
        var disc = ui.Circle(Color.Clear, WheelPictures.DiscRadius);
        disc.Add<Clip>().Radius = WheelPictures.DiscRadius;
        ui = ui.In(disc);
        var page = ui.Circle(Palette.Paper, WheelPictures.DiscRadius);
        view._informationCanvasGroup = page.Add<Group>();
        var blades = ui.Inside("Blades");
        view._shutter = blades.Parent.Transform;
        for (var i = 0; i < view._sliceHolders.Length; i++)
        {
            var holder = blades.Inside("Blade");
            holder.Parent.Transform.Angles = new(0, 0, -45 * i);
            view._sliceHolders[i] = holder.WheelPicture(WheelPictures.Load("blade", SliceInk.Of(i))).Transform;
        }
        ui.WheelPicture("shade");
        ui = ui.In(page);
        ui.Text("", Lettering.Body.DownTo(9), 140, 40).At(0, 17).SetLocalized("NextWheelText");
        view._countdownText = ui.Text("", Lettering.LevelNumber with { Size = 28 }).At(0, -9);
    });

    readonly Transform[] _sliceHolders = new Transform[8];
    Group _informationCanvasGroup = null!;
    Transform _shutter = null!;
    Label _countdownText = null!;
    Func<TimeSpan>? _getTimeLeft;
    int _lastValue = -1;

    public void SetGetTimeLeftFunc(Func<TimeSpan> getTimeLeft) => (_getTimeLeft, _lastValue) = (getTimeLeft, -1);

    protected override void CreateOpenCloseAnimation(Sequence movement) =>
        movement.Insert(0, WheelMoves.Drive(WheelMoves.CompletedCountdown with { Ease = Eases.Linear }, ShowShutter));

    protected override void OnUpdate()
    {
        if (_getTimeLeft == null)
            return;
        var left = Math.Max(0, (int)Math.Round(_getTimeLeft().TotalSeconds));
        if (left == _lastValue)
            return;
        _lastValue = left;
        // Whole days are hours too: nobody should come back too early.
        _countdownText.Text = $"{left / 3600:00}:{left / 60 % 60:00}:{left % 60:00}";
    }

    void ShowShutter(float share)
    {
        var ease = WheelMoves.CompletedCountdown.Ease;
        var closing = ease(Math.Clamp(share / RotationPercentage, 0, 1));
        var opening = ease(Math.Clamp((share - RotationPercentage - WaitPercentage) / RotationPercentage, 0, 1));
        // What lies behind the blades changes while they are closed.
        _informationCanvasGroup.Alpha = share >= RotationPercentage ? 1 : 0;
        var distance = opening > 0 ? Open * opening : Outside * (1 - closing);
        foreach (var blade in _sliceHolders)
            blade.AnchoredPosition = new(0, distance);
        _shutter.Angles = new(0, 0, Tilt + Turn * (closing - opening));
    }
}

/// <summary>Leads out of a wheel that is all spun.</summary>
public sealed class CompletedCloseButtonView : CompletedViewBase
{
    public static readonly Template<CompletedCloseButtonView> Template = new("WheelClose", static (view, ui) =>
    {
        view._rootCanvasGroup = view.Add<Group>();
        view.Button = ui.PrimaryButton("", width: 216, height: 68);
        view.Button.Get<Caption>()!.Label.SetLocalized("CloseText");
    });

    Group _rootCanvasGroup = null!;

    public Tervin.Palvo.View.Button Button { get; private set; } = null!;

    protected override void CreateOpenCloseAnimation(Sequence movement) =>
        movement.Insert(0, _rootCanvasGroup.Appear(WheelMoves.CompletedButton));
}
