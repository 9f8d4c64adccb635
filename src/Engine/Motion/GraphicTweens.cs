/*
 * Describes each movement by a getter, a setter and a goal, and hands them to Start, which
 * registers the tween with Tweens and ties it to the component's object. The lambdas are static
 * and get the component passed in, so they capture nothing.
 */
using System;

namespace Tervin.Engine;

/// <summary>Movements of colour, opacity and filling.</summary>
public static class GraphicTweens
{
    public static ValueTween<float> FadeTo(this Group group, float alpha, double seconds) =>
        Start<Group, float, NumberBlend>(group, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    public static ValueTween<float> FadeTo(this Graphic graphic, float alpha, double seconds) =>
        Start<Graphic, float, NumberBlend>(graphic, static g => g.Color.A, static (g, v) => g.Color = g.Color.WithAlpha(v), alpha, seconds);

    /// <summary>
    /// Writes the whole colour, alpha included, so it and a fade of the same graphic overwrite each
    /// other's opacity.
    /// </summary>
    public static ValueTween<Color> TintTo(this Graphic graphic, Color color, double seconds) =>
        Start<Graphic, Color, ColorBlend>(graphic, static g => g.Color, static (g, v) => g.Color = v, color, seconds);

    public static ValueTween<float> FillTo(this FilledGraphic graphic, float amount, double seconds) =>
        Start<FilledGraphic, float, NumberBlend>(graphic, static g => g.FillAmount, static (g, v) => g.FillAmount = v, amount, seconds);

    internal static ValueTween<T> Start<TTarget, T, TBlend>(TTarget target, Func<TTarget, T> get, Action<TTarget, T> set, T goal, double seconds)
        where TTarget : Component
        where TBlend : IBlend<T>
    {
        var tween = Tweens.Start(new ValueTween<TTarget, T, TBlend>(target, get, set, goal, seconds));
        // Called as a statement because TiedTo returns a plain Tween, and callers need the typed
        // one.
        tween.TiedTo(target.Object);
        return tween;
    }
}
