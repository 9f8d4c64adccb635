/*
 * Opens a gift box by squashing it briefly and throwing its lid up and aside as it springs back.
 * The whole opening is one sequence on the box, and the caller hears of it before the lid has
 * faded out. The nested factories add no behaviour; their types alone tell the colours apart.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;

namespace Tervin.Trellan.Rewards;

/// <summary>A gift box whose lid jumps off.</summary>
public sealed class GiftBox : GiftBoxBase
{
    const float Crouch = 0.14f;
    const float Jump = 0.5f;

    /// <summary>Where the lid flies to, and how far it turns on the way.</summary>
    static readonly Vector2 LidGoal = new(150, 190);

    const float LidTurn = -55;

    internal Picture Lid { get; set; } = null!;

    public override void PlayOpenAnimation(Action? callback)
    {
        Tweens.Kill(Object);
        var lid = Lid.Transform;
        // Both scales are worked out now, so the second step returns to the present size. The
        // crouch ends at 0.14 s, the callback comes at 0.28 s, and the lid flies from 0.14 to 0.64
        // s, fading from 0.39 s on. What the callback starts therefore overlaps the lid's flight.
        var opening = Tweens.Sequence()
            .Append(Transform.ScaleTo(Transform.Scale * new Vector3(1.06f, 0.9f, 1), Crouch).With(Eases.OutQuad))
            .Append(Transform.ScaleTo(Transform.Scale, Crouch).With(Eases.OutBack))
            .Join(lid.MoveTo(LidGoal, Jump).With(Eases.OutCubic))
            .Join(lid.TurnTo(LidTurn, Jump))
            .Call(2 * Crouch, callback.SafeInvoke)
            .Insert(Crouch + Jump / 2, Lid.FadeTo(0, Jump / 2));
        opening.TiedTo(Object);
    }

    /// <summary>Makes boxes that can be opened.</summary>
    public abstract class Factory : ObjectFactory<GiftBox>;

    public sealed class RedFactory : Factory;

    public sealed class PurpleFactory : Factory;

    public sealed class BlueFactory : Factory;

    public sealed class DarkBlueFactory : Factory;

    /// <summary>Makes still pictures of closed boxes.</summary>
    public abstract class StaticFactory : ObjectFactory<Picture>;

    public sealed class RedStaticFactory : StaticFactory;

    public sealed class PurpleStaticFactory : StaticFactory;

    public sealed class BlueStaticFactory : StaticFactory;

    public sealed class DarkBlueStaticFactory : StaticFactory;
}
