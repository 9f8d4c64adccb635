/*
 * Supplies the arithmetic for moving a value as static interface members, so generic code reaches
 * it through a type argument, as in TBlend.Mix, and needs no instance. Numbers and vectors are not
 * held between their ends: from 0 to 10, a share of 1.1 gives 11, which lets an overshooting ease
 * go past its goal.
 */
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The little arithmetic that a value needs to be moved.</summary>
interface IBlend<T>
{
    static abstract T Mix(T from, T to, float share);

    static abstract T Add(T value, T change);
}

readonly struct NumberBlend : IBlend<float>
{
    public static float Mix(float from, float to, float share) => from + (to - from) * share;

    public static float Add(float value, float change) => value + change;
}

readonly struct Vector2Blend : IBlend<Vector2>
{
    public static Vector2 Mix(Vector2 from, Vector2 to, float share) => from + (to - from) * share;

    public static Vector2 Add(Vector2 value, Vector2 change) => value + change;
}

readonly struct Vector3Blend : IBlend<Vector3>
{
    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => from + (to - from) * share;

    public static Vector3 Add(Vector3 value, Vector3 change) => value + change;
}

readonly struct ColorBlend : IBlend<Color>
{
    public static Color Mix(Color from, Color to, float share) => Color.Lerp(from, to, share);

    /// <summary>
    /// Adds alpha like the other channels, so a change that should leave the opacity alone needs an
    /// alpha of 0.
    /// </summary>
    public static Color Add(Color value, Color change) => new(value.R + change.R, value.G + change.G, value.B + change.B, value.A + change.A);
}
