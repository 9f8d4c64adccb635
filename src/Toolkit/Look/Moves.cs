using System;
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

    static readonly Ease TwoSwings = static share => MathF.Sin(share * 2 * MathF.Tau);

    /// <summary>A stamp lands, the later the higher its number.</summary>
    public static Sequence StampDown(this Transform stamp, int number)
    {
        var landing = On(stamp).Insert(number * StampStep, stamp.ScaleTo(1, Release).From(new Vector3(1.3f, 1.3f, 1)).With(Eases.OutBack));
        // Not there until its moment comes.
        stamp.Scale = Vector3.Zero;
        return landing;
    }

    /// <summary>A word was found: its capsule swells and settles.</summary>
    public static Tween Swell(this Transform capsule) =>
        capsule.ScaleTo(1.06f, CapsuleSwell / 2).With(Eases.OutSine).Repeat(2, LoopKind.Yoyo);

    /// <summary>Yes: a small jump towards the player.</summary>
    public static Tween Jump(this Transform piece) => piece.ScaleTo(1.1f, 0.1).With(Eases.InOutSine).Repeat(2, LoopKind.Yoyo);

    /// <summary>No: the piece shakes its head twice.</summary>
    public static Tween ShakeHead(this Transform piece) => piece.MoveXTo(6, 0.35).Relative().With(TwoSwings);

    static Sequence On(Transform target)
    {
        var sequence = Tweens.Sequence();
        sequence.TiedTo(target.Object);
        return sequence;
    }
}
