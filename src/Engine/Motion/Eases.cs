/*
 * Turns a share of time into a share of the way, mostly by deriving curves from one another. A
 * family starts from one base curve; Mirror swaps its start and landing, and Join puts a half-size
 * copy before its mirror image. Back, Bezier and Curve build eases from the caller's numbers,
 * which the returned delegate keeps. The ready-made eases are static fields, set from top to
 * bottom, so a base must stand above those derived from it.
 */
using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The ways a movement can start and land.</summary>
public static class Eases
{
    /// <summary>
    /// Makes Back dip to about -0.1, a tenth of the way, near a share of 0.42.
    /// </summary>
    const float Overshoot = 1.70158f;

    public static readonly Ease Linear = static x => x;

    public static readonly Ease InSine = static x => 1 - MathF.Cos(x * MathF.PI / 2);
    public static readonly Ease OutSine = static x => MathF.Sin(x * MathF.PI / 2);
    public static readonly Ease InOutSine = static x => (1 - MathF.Cos(x * MathF.PI)) / 2;

    public static readonly Ease InQuad = static x => x * x;
    /// <summary>
    /// Mirror keeps the delegate it is given; if this stood above InQuad, it would keep null and
    /// fail when called.
    /// </summary>
    public static readonly Ease OutQuad = Mirror(InQuad);
    public static readonly Ease InOutQuad = Join(InQuad);

    public static readonly Ease InCubic = static x => x * x * x;
    public static readonly Ease OutCubic = Mirror(InCubic);
    public static readonly Ease InOutCubic = Join(InCubic);

    public static readonly Ease InQuart = static x => x * x * x * x;
    public static readonly Ease OutQuart = Mirror(InQuart);
    public static readonly Ease InOutQuart = Join(InQuart);

    public static readonly Ease InBack = Back(Overshoot);
    public static readonly Ease OutBack = Mirror(InBack);
    /// <summary>
    /// Join halves the dip along with the curve; the larger overshoot dips to about -0.2, so a
    /// tenth is left after halving.
    /// </summary>
    public static readonly Ease InOutBack = Join(Back(Overshoot * 1.525f));

    public static readonly Ease OutBounce = Bounce;
    public static readonly Ease InBounce = Mirror(OutBounce);
    public static readonly Ease InOutBounce = Join(InBounce);

    public static readonly Ease OutElastic = Elastic;
    public static readonly Ease InElastic = Mirror(OutElastic);
    public static readonly Ease InOutElastic = Join(InElastic);

    /// <summary>Draws back before it starts; the more, the higher the overshoot.</summary>
    public static Ease Back(float overshoot) => x => x * x * ((overshoot + 1) * x - overshoot);

    /// <summary>Lands, goes past its goal and comes back.</summary>
    public static Ease OutBackBy(float overshoot) => Mirror(Back(overshoot));

    /// <summary>The curve that style sheets write as cubic-bezier(x1, y1, x2, y2).</summary>
    public static Ease Bezier(float x1, float y1, float x2, float y2) => x =>
    {
        if (x is <= 0 or >= 1)
            return x;
        // The curve gives time and place for a hidden parameter: close in on the one that belongs to this time.
        float low = 0, high = 1, at = x;
        // Twenty halvings narrow the parameter to less than a millionth.
        for (var i = 0; i < 20; i++)
        {
            // Halving works only while time rises with the parameter, which holds for x1 and x2
            // from 0 to 1.
            if (Cubic(at, x1, x2) < x)
                low = at;
            else
                high = at;
            at = (low + high) / 2;
        }
        return Cubic(at, y1, y2);
    };

    /// <summary>Straight lines between keys of (time, place), in order of time.</summary>
    public static Ease Curve(params Vector2[] keys) => x =>
    {
        // Finds the first key that is not before x. A time before the first key extends the first
        // line backwards: keys (0.2, 0) and (0.7, 1) give -0.4 at 0.
        for (var i = 1; i < keys.Length; i++)
        {
            if (x > keys[i].X)
                continue;
            var (from, to) = (keys[i - 1], keys[i]);
            // Two keys at the same time make a jump; the check also avoids dividing by zero.
            return to.X <= from.X ? to.Y : from.Y + (to.Y - from.Y) * (x - from.X) / (to.X - from.X);
        }
        // Past the last key its place is held; a single key holds its place throughout.
        return keys[^1].Y;
    };

    /// <summary>
    /// One coordinate of a cubic Bézier curve whose ends are fixed at 0 and 1, so only the two
    /// middle points are passed.
    /// </summary>
    static float Cubic(float t, float a, float b) => 3 * (1 - t) * (1 - t) * t * a + 3 * (1 - t) * t * t * b + t * t * t;

    /// <summary>
    /// Four pieces of the same parabola, each moved to its own lowest point. At 0.5 the second
    /// applies: 7.5625 * (0.5 - 1.5 / 2.75)² + 0.75 is about 0.766.
    /// </summary>
    static float Bounce(float x)
    {
        const float width = 2.75f, height = 7.5625f;

        var offset = x < 1 / width ? 0 : x < 2 / width ? 1.5f : x < 2.5f / width ? 2.25f : 2.625f;
        var floor = x < 1 / width ? 0 : x < 2 / width ? 0.75f : x < 2.5f / width ? 0.9375f : 0.984375f;
        x -= offset / width;
        return height * x * x + floor;
    }

    /// <summary>
    /// The ends are returned as they are, because the formula would land at about 1.0005 instead of
    /// 1.
    /// </summary>
    static float Elastic(float x) =>
        x is <= 0 or >= 1 ? x : MathF.Pow(2, -10 * x) * MathF.Sin((x * 10 - 0.75f) * 2 * MathF.PI / 3) + 1;

    /// <summary>
    /// Runs the curve backwards and upside down: OutQuad at 0.25 is 1 - 0.75² = 0.4375.
    /// </summary>
    static Ease Mirror(Ease ease) => x => 1 - ease(1 - x);

    /// <summary>
    /// Both halves meet at 0.5: InOutQuad gives 0.125 at 0.25 and 0.875 at 0.75.
    /// </summary>
    static Ease Join(Ease ease) => x => x < 0.5f ? ease(2 * x) / 2 : 1 - ease(2 - 2 * x) / 2;
}
