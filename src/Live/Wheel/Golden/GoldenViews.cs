/*
 * Builds the views that make up the golden wheel and describes how each one moves. A static
 * template creates the children and stores them in the view's fields, and CreateOpenCloseAnimation
 * then adds tweens for those fields to a given sequence. Several movements are driven by a share
 * from 0 to 1, from which a method such as ShowGifts or MoveParticles works out the whole picture
 * anew, without relying on the previous step. OnEnabled starts the lamps, and RotatorView also
 * calls it itself when its disc is replaced.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.FortuneWheel.Golden;

/// <summary>The golden rim with its crown.</summary>
public sealed class OuterFrameView : GoldenViewBase
{
    /// <summary>
    /// The crown rises 40 units, from 36 below its spot to 4 above it, while it fades in.
    /// </summary>
    static readonly Vector2 CrownHidden = new(0, -36), CrownShown = new(0, 4);

    public static readonly Template<OuterFrameView> Template = new("GoldenFrame", static (view, ui) =>
    {
        view._frame = ui.Inside("Frame").Parent.Transform;
        ui.In(view._frame.Object.Add<Group>()).Frame("frame-golden", Palette.Saffron);
        // The crown hangs in a spot of its own, so its movement is relative to the rim's top edge
        // and the radius appears here alone.
        var spot = ui.Inside("CrownSpot");
        spot.Parent.Transform.AnchoredPosition = new(0, WheelPictures.Radius + 21);
        view._crownImage = spot.Icon(Icons.Crown, 62);
        view._crownImage.IsHittable = false;
    });

    Transform _frame = null!;
    Picture _crownImage = null!;

    protected override void CreateOpenCloseAnimation(Sequence movement)
    {
        var crown = WheelMoves.GoldenCrown;
        movement
            .Insert(0, _frame.Pop(WheelMoves.GoldenOuterFrame))
            .Insert(0, _crownImage.Transform.MoveTo(CrownShown, crown.Duration).From(CrownHidden).With(crown.Ease).After(crown.Delay))
            .Insert(0, _crownImage.FadeTo(1, crown.Duration).From(0).With(Eases.OutCubic).After(crown.Delay));
    }
}

/// <summary>The disc of the golden wheel, with lamps between its slices.</summary>
public sealed class RotatorView : GoldenViewBase, IRotatorView
{
    /// <summary>Where the lamps are drawn on a border.</summary>
    static readonly float[] LampPlaces = [48, 61, 74, 87, 100, 113, 126];

    /// <summary>
    /// The interface builder must be stored before Divide is called, because Divide draws the disc
    /// with it.
    /// </summary>
    public static readonly Template<RotatorView> Template = new("GoldenRotator", static (view, ui) =>
    {
        view._ui = ui;
        view.Divide(UsualCount);
    });

    /// <summary>
    /// Gives the view a disc from the start; RotatorViewController later divides it by the real
    /// number of items.
    /// </summary>
    const int UsualCount = 6;

    Ui _ui;

    public WheelDisc Disc { get; private set; } = null!;

    /// <summary>Gives the wheel so many slices.</summary>
    public void Divide(int count)
    {
        // Keeps the present disc when the count fits. On the first call Disc is null, which equals
        // no count, so a disc is made.
        if (Disc?.SliceCount == count)
            return;
        Disc?.Object.Destroy();
        // The first border lies half a slice before zero, which centres slice 0 there: with 6
        // slices it is at -30 degrees and the slice spans 60.
        Disc = WheelDisc.Add(_ui, count, firstBorder: -180f / count, "-golden", isCut: true, SliceView.Golden, AddBorder);
        // The new disc brings new lights that nobody has started, so they are set spinning here.
        OnEnabled();
    }

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement
        .Insert(0, Transform.Pop(WheelMoves.GoldenRotator))
        .Insert(0, WheelMoves.Drive(WheelMoves.GoldenGifts, ShowGifts));

    protected override void OnEnabled()
    {
        foreach (var lights in Object.AllInChildren<LightsController>())
            lights.StartSpinning(0.375f, 1, clockwise: true);
    }

    /// <summary>The gifts appear one after the other; the one under the pointer comes last.</summary>
    void ShowGifts(float share)
    {
        // The time is cut into count + overlap units and each gift takes 1 + overlap of them, so a
        // gift starts while its forerunner is still half a unit from done. With 6 slices, step 0
        // shows slice 1 from share 0 to 1.5 / 6.5 = 0.23, and step 5 shows slice 0 from 5 / 6.5 =
        // 0.77 to exactly 1. The clamp holds gifts outside their turn at 0 or 1.
        const float overlap = 0.5f;
        var count = Disc.SliceCount;
        for (var i = 0; i < count; i++)
            Disc.SetGiftAlpha((i + 1) % count, Math.Clamp((share * (count + overlap) - i) / (1 + overlap), 0, 1));
    }

    static void AddBorder(Ui ui)
    {
        ui.WheelPicture("border-golden");
        var lights = ui.Inside("Lights");
        lights.Parent.Add<LightsController>().LightImages =
            [.. LampPlaces.Select(place => lights.Circle(Color.Hex("FFFFFF"), 2.4f).At(0, place))];
    }
}

/// <summary>The lamps on the golden rim. Two sparks draw them, from the top down on both sides.</summary>
public sealed class InnerFrameView : GoldenViewBase
{
    const float ParticleMoveDistance = 152;

    static readonly ParticleStyle Sparks = new()
    {
        Sprite = ParticleSprite.Spark,
        Most = 60,
        Rate = 70,
        Life = new(0.2f, 0.5f),
        Speed = new(10, 50),
        Size = new(6, 18),
        EndSize = 0.1f,
        Gravity = default,
        Colors = [Color.Hex("FFFDF6"), Color.Hex("FFE08C")],
    };

    public static readonly Template<InnerFrameView> Template = new("GoldenLamps", static (view, ui) =>
    {
        ui.WheelPicture("shade");
        var lamps = ui.Inside("Lamps");
        view._lights = view.Add<LightsController>();
        view._lights.LightImages = lamps.Lamps("lamp-golden", 24, 158.5f);
        // Taken once the lamps exist, so that MoveParticles can switch them by index; the sparks
        // are added outside this parent and stay out of the list.
        view._lamps = [.. lamps.Parent.Children];
        view._right = AddSpark(ui);
        view._left = AddSpark(ui);
    });

    LightsController _lights = null!;
    SceneObject[] _lamps = [];
    Particles _right = null!;
    Particles _left = null!;

    protected override void OnEnabled() => _lights.StartDoubleSpinning(0.375f, 1, clockwise: false);

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement.Insert(0, WheelMoves.Drive(WheelMoves.GoldenInnerFrame, MoveParticles));

    void MoveParticles(float share)
    {
        // Share 0 puts both sparks at the top, 0.5 at the far right and far left, and 1 together
        // at the bottom. Only the sign of the sine differs between the two sides.
        var (sin, cos) = MathF.SinCos(share * MathF.PI);
        _right.Transform.AnchoredPosition = new Vector2(sin, cos) * ParticleMoveDistance;
        _left.Transform.AnchoredPosition = new Vector2(-sin, cos) * ParticleMoveDistance;
        // Both ends are left out, so the sparks stop streaming when the movement rests, whether
        // opened or closed.
        Emit(_right, share is > 0 and < 1);
        Emit(_left, share is > 0 and < 1);
        // Each lamp and its light lie side by side in the list.
        var pairs = _lamps.Length / 2;
        // A lamp is lit once its distance from the top, counted the shorter way round, is within
        // the sparks' reach. With 24 pairs and share 0.5 the reach is 12 * 0.5 = 6, which lights
        // pairs 0 to 6 and 18 to 23. Pair 0 has distance 0, so without the test for share > 0 it
        // would stay lit on a closed wheel.
        for (var i = 0; i < _lamps.Length; i++)
            _lamps[i].Active = share > 0 && Math.Min(i / 2, pairs - i / 2) <= share * pairs / 2;
    }

    static void Emit(Particles sparks, bool isOn)
    {
        if (isOn)
            sparks.Stream();
        else
            sparks.StopStreaming();
    }

    static Particles AddSpark(Ui ui)
    {
        var spark = ui.Add<Particles>("Spark");
        spark.Style = Sparks;
        return spark;
    }
}

/// <summary>The golden hub, and a ruby that points.</summary>
public sealed class CenterView : GoldenViewBase
{
    public static readonly Template<CenterView> Template = new("GoldenCenter", static (view, ui) =>
        (view._frame, view._pin, view._lights) = Center.Add(ui, "-golden", pinHeight: 150.5f));

    LightsController _lights = null!;
    Transform _frame = null!;
    Transform _pin = null!;

    protected override void OnEnabled() => _lights.StartDoubleSpinning(0.25f, 1, clockwise: true);

    /// <summary>
    /// The hub pops while the pin swings in from 180; both are inserted at 0, so any delay between
    /// them comes from their entries in WheelMoves.
    /// </summary>
    protected override void CreateOpenCloseAnimation(Sequence movement) => movement
        .Insert(0, _frame.Pop(WheelMoves.GoldenCenter))
        .Insert(0, Center.SwingIn(_pin, WheelMoves.GoldenPin, from: 180));
}

/// <summary>Asks for the chances.</summary>
public sealed class InfoButton : GoldenViewBase
{
    public static readonly Template<InfoButton> Template = new("GoldenInfoButton", static (view, ui) =>
    {
        view._rootCanvasGroup = view.Add<Group>();
        view.Button = ui.RoundButton(Icons.Info, 32, 21);
    });

    Group _rootCanvasGroup = null!;

    public Button Button { get; private set; } = null!;

    protected override void CreateOpenCloseAnimation(Sequence movement) => movement.Insert(0, _rootCanvasGroup.Appear(WheelMoves.GoldenInfo));
}
