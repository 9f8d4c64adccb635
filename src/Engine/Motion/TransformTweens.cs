/*
 * Creates tweens that write to a Transform, registers them with Tweens and ties them to the
 * object. The simple ones move one property from its present value to a goal. MoveAlong, Shake and
 * the punches move a plain share from 0 to 1 instead, and their setter turns it into a place,
 * scale or angle. What these need to remember, such as the home value, lives in variables captured
 * per call, so each tween has its own. Two tweens that write the same property overwrite each
 * other.
 */
using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Movements of an object's place, size, scale and rotation. Each dies with its object.</summary>
public static class TransformTweens
{
    public static ValueTween<Vector2> MoveTo(this Transform transform, Vector2 goal, double seconds) =>
        Start<Vector2, Vector2Blend>(transform, static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v, goal, seconds);

    /// <summary>
    /// Reads the place anew at each step and replaces only X, so a MoveYTo can run on the same
    /// object at the same time.
    /// </summary>
    public static ValueTween<float> MoveXTo(this Transform transform, float goal, double seconds) =>
        Start<float, NumberBlend>(transform, static t => t.AnchoredPosition.X, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v }, goal, seconds);

    public static ValueTween<float> MoveYTo(this Transform transform, float goal, double seconds) =>
        Start<float, NumberBlend>(transform, static t => t.AnchoredPosition.Y, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v }, goal, seconds);

    public static ValueTween<Vector3> MoveInWorldTo(this Transform transform, Vector3 goal, double seconds) =>
        Start<Vector3, Vector3Blend>(transform, static t => t.Position, static (t, v) => t.Position = v, goal, seconds);

    /// <summary>Follows a smooth line through points of the world, from where the object is.</summary>
    public static ValueTween<float> MoveAlong(this Transform transform, Vector2[] points, double seconds)
    {
        // Filled when the first place is shown, not when this method is called, so that the line
        // begins where the object is after any delay or earlier steps. Later loops and restarts
        // reuse it.
        SmoothPath? path = null;
        return Start<float, NumberBlend>(transform, static _ => 0, (t, share) =>
        {
            // The object's own place becomes the first point, so one given point is enough. With
            // none, SmoothPath throws here, while playing.
            path ??= new SmoothPath([new Vector2(t.Position.X, t.Position.Y), .. points]);
            // The path is flat; the object keeps the depth it has.
            t.Position = new Vector3(path.At(share), t.Position.Z);
        }, 1, seconds);
    }

    public static ValueTween<Vector2> ResizeTo(this Transform transform, Vector2 goal, double seconds) =>
        Start<Vector2, Vector2Blend>(transform, static t => t.SizeDelta, static (t, v) => t.SizeDelta = v, goal, seconds);

    public static ValueTween<Vector3> ScaleTo(this Transform transform, Vector3 goal, double seconds) =>
        Start<Vector3, Vector3Blend>(transform, static t => t.Scale, static (t, v) => t.Scale = v, goal, seconds);

    /// <summary>
    /// The goal for Z is 1, whatever the scale along Z is now.
    /// </summary>
    public static ValueTween<Vector3> ScaleTo(this Transform transform, float goal, double seconds) =>
        transform.ScaleTo(new Vector3(goal, goal, 1), seconds);

    /// <summary>Turns to an angle in degrees; beyond 360 it goes round more than once.</summary>
    public static ValueTween<float> TurnTo(this Transform transform, float degrees, double seconds) =>
        Start<float, NumberBlend>(transform, static t => t.Angles.Z, static (t, v) => t.Angles = t.Angles with { Z = v }, degrees, seconds);

    /// <summary>Turns on by so many degrees from wherever the object points.</summary>
    public static ValueTween<float> TurnBy(this Transform transform, float degrees, double seconds) => transform.TurnTo(degrees, seconds).Relative();

    /// <summary>Knocks the object to one side, from where it swings back.</summary>
    public static ValueTween<float> PunchPlace(this Transform transform, Vector2 strength, double seconds, int vibrato = 10, float elasticity = 1)
    {
        // Shared by the two lambdas below: the first notes the place, the second swings around it.
        // The zero only fills the variable until then.
        var home = Vector2.Zero;
        return Swing(transform, t => home = t.AnchoredPosition, (t, swing) => t.AnchoredPosition = home + strength * swing, seconds, vibrato, elasticity);
    }

    public static ValueTween<float> PunchScale(this Transform transform, float strength, double seconds, int vibrato = 10, float elasticity = 1)
    {
        // The swing multiplies the scale, so proportions stay: a home of (2, 1, 1) with strength
        // 0.5 becomes (3, 1.5, 1.5) at a full swing of 1.
        var home = Vector3.One;
        return Swing(transform, t => home = t.Scale, (t, swing) => t.Scale = home * (1 + strength * swing), seconds, vibrato, elasticity);
    }

    public static ValueTween<float> PunchAngle(this Transform transform, float degrees, double seconds, int vibrato = 10, float elasticity = 1)
    {
        // Only Z is noted and replaced, so the other two angles stay free for other movements.
        var home = 0f;
        return Swing(transform, t => home = t.Angles.Z, (t, swing) => t.Angles = t.Angles with { Z = home + degrees * swing }, seconds, vibrato, elasticity);
    }

    /// <summary>Shakes the object around its place.</summary>
    /// <param name="transform">What shakes.</param>
    /// <param name="strength">How far it goes, across and up.</param>
    /// <param name="seconds">How long it lasts.</param>
    /// <param name="vibrato">Changes of direction a second.</param>
    /// <param name="randomness">How far each turn may miss the opposite direction, in degrees.</param>
    /// <param name="fadesOut">Whether it calms down towards the end.</param>
    public static ValueTween<float> Shake(this Transform transform, Vector2 strength, double seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true)
    {
        var home = Vector2.Zero;
        // Drawn once per call, so loops and restarts repeat the same shake. Ten changes a second
        // for half a second make 5 pieces; at least 2 are needed, as the first and last jolts are
        // zero and one between them has to move the object.
        var jolts = Jolts(Math.Max(2, (int)(vibrato * seconds)), randomness, fadesOut);
        return Start<float, NumberBlend>(transform, t =>
        {
            // Reading the start value also notes the home place; the movement itself runs from 0
            // to 1.
            home = t.AnchoredPosition;
            return 0;
        }, (t, share) =>
        {
            // The caller may choose an ease that overshoots, and a share outside 0 to 1 would run
            // off the array. With 6 jolts, a share of 0.5 gives 2.5, halfway between jolts 2 and
            // 3.
            var at = Math.Clamp(share, 0, 1) * (jolts.Length - 1);
            // At a share of 1 the index stays one before the last, so that index + 1 exists; the
            // Lerp then shows the last jolt in full.
            var index = Math.Min((int)at, jolts.Length - 2);
            t.AnchoredPosition = home + strength * Vector2.Lerp(jolts[index], jolts[index + 1], at - index);
        }, 1, seconds).With(Eases.Linear);
    }

    /// <summary>
    /// Makes count + 1 directions of length 1 or less. The loop leaves the first and last at zero,
    /// so the shake starts and ends at home.
    /// </summary>
    static Vector2[] Jolts(int count, float randomness, bool fadesOut)
    {
        var jolts = new Vector2[count + 1];
        var angle = Random.Shared.NextSingle() * MathF.Tau;
        for (var i = 1; i < count; i++)
        {
            // Falls evenly: with a count of 5 the jolts have 0.8, 0.6, 0.4 and 0.2 of the
            // strength.
            var force = fadesOut ? 1 - (float)i / count : 1;
            jolts[i] = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * force;
            // Turns to the opposite side, missing it by up to the randomness either way: 90 gives
            // turns of 90 to 270 degrees, and 0 keeps the shake on one line.
            angle += MathF.PI + (Random.Shared.NextSingle() * 2 - 1) * randomness * MathF.PI / 180;
        }
        return jolts;
    }

    /// <summary>
    /// Drives the punches: begin notes the home value when the start is read, then show gets a
    /// swing between -1 and 1, times the elasticity on the negative side.
    /// </summary>
    static ValueTween<float> Swing(Transform transform, Action<Transform> begin, Action<Transform, float> show, double seconds, int vibrato, float elasticity) =>
        Start<float, NumberBlend>(transform, t =>
        {
            begin(t);
            return 0;
        }, (t, share) =>
        {
            // Ten swings a second for one second make 10 half waves, five to each side. The factor
            // 1 - share fades them and is 0 at the end, so the object lands at home even when the
            // number of half waves isn't whole. At least one half wave is played, however short
            // the time.
            var swing = MathF.Sin(share * MathF.PI * Math.Max(1, vibrato * (float)seconds)) * (1 - share);
            // Elasticity scales only the swing back past home: 0 keeps the object on the side it
            // was knocked to, and 1 swings both ways alike.
            show(t, swing < 0 ? swing * elasticity : swing);
        }, 1, seconds).With(Eases.Linear);

    /// <summary>
    /// Callers name only the value and its blend, as the target is a Transform throughout. The
    /// tween is tied separately, since TiedTo returns a plain Tween and would lose the type.
    /// </summary>
    static ValueTween<T> Start<T, TBlend>(Transform transform, Func<Transform, T> get, Action<Transform, T> set, T goal, double seconds)
        where TBlend : IBlend<T>
    {
        var tween = Tweens.Start(new ValueTween<Transform, T, TBlend>(transform, get, set, goal, seconds));
        tween.TiedTo(transform.Object);
        return tween;
    }
}
