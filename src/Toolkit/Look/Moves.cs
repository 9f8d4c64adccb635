using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>How things move: paper with weight, quick to start, soft to land, with one small overshoot.</summary>
public static class Moves
{
    public const float Press = 0.08f;
    public const float Release = 0.18f;
    public const float PopupIn = 0.32f;
    public const float PopupOut = 0.18f;

    /// <summary>The time between one stamp and the next.</summary>
    public const float StampStep = 0.09f;

    public const float CapsuleSwell = 0.24f;

    /// <summary>The time between one letter of the logo and the next.</summary>
    public const float LogoStep = 0.07f;

    public static readonly Ease PopupLanding = Eases.Bezier(0.2f, 0.9f, 0.3f, 1.15f);

    const float StampTime = 0.2f;

    /// <summary>A popup rises to its place; its group, if it has one, fades in.</summary>
    public static Sequence RiseIn(this Transform popup, Group? group = null)
    {
        var place = popup.AnchoredPosition;
        var rise = Tweens.Sequence()
            .Append(popup.MoveTo(place, PopupIn).From(place - new Vector2(0, 24)).With(PopupLanding))
            .Join(popup.ScaleTo(1, PopupIn).From(new Vector3(0.94f, 0.94f, 1)).With(PopupLanding));
        return group == null ? rise : rise.Join(group.FadeTo(1, Press).From(0));
    }

    public static Sequence SinkOut(this Transform popup, Group? group = null)
    {
        var sink = Tweens.Sequence()
            .Append(popup.MoveTo(popup.AnchoredPosition - new Vector2(0, 24), PopupOut).With(Eases.InQuad))
            .Join(popup.ScaleTo(0.94f, PopupOut).With(Eases.InQuad));
        return group == null ? sink : sink.Join(group.FadeTo(0, PopupOut).With(Eases.InQuad));
    }

    /// <summary>A stamp lands, the later the higher its number.</summary>
    public static Tween StampDown(this Transform stamp, int number)
    {
        stamp.Scale = Vector3.Zero;
        return Tweens.Sequence()
            .Insert(number * StampStep, stamp.ScaleTo(1, StampTime).From(new Vector3(1.3f, 1.3f, 1)).With(Eases.OutBack))
            .TiedTo(stamp.Object);
    }

    /// <summary>A word was found: its capsule swells and settles.</summary>
    public static Tween Swell(this Transform capsule) =>
        capsule.ScaleTo(1.06f, CapsuleSwell / 2).With(Eases.OutSine).Repeat(2, LoopKind.Yoyo);
}
