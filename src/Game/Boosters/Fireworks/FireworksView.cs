/*
 * Holds the parts that FireworksTemplate fills in and moves them when the controller's side
 * effects ask for it. The base fades with the last launch, and the whole stand slides away after
 * the last landing. Views are pooled, so OnSpawn has to undo whatever those animations or
 * HideImmediately left behind.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>The stand from which the rockets start, each from its own place.</summary>
public sealed class FireworksView : Component, ISpawnable
{
    const float SlideOut = 150;

    public FireworkRocket[] Rockets { get; internal set; } = [];

    internal Caption Count { get; set; } = null!;

    internal Group CountGroup { get; set; } = null!;

    internal Group Stand { get; set; } = null!;

    /// <summary>What the rockets stand on.</summary>
    internal Group Base { get; set; } = null!;

    public void OnSpawn()
    {
        // Tweens go first, or one still running from the last use would keep changing the values
        // reset below.
        Tweens.Kill(Stand.Object);
        Tweens.Kill(Base.Object);
        Tweens.Kill(Count.Object);
        Stand.Alpha = Base.Alpha = CountGroup.Alpha = 1;
        Stand.Transform.AnchoredPosition = Vector2.Zero;
        Object.Active = true;
    }

    public void SetCreditCount(int count) => Count.Text = BoosterButtonView.CountText(count);

    /// <summary>The last rocket has started: nothing stays below it.</summary>
    public void FadeBase(float duration)
    {
        Base.FadeTo(0, duration);
        CountGroup.FadeTo(0, duration);
    }

    public void SlideOutAndFade(float duration, Action onComplete)
    {
        Stand.Transform.MoveYTo(-SlideOut, duration).With(Eases.InCubic);
        // The callback hangs on the fade alone; on both tweens it would run twice.
        Stand.FadeTo(0, duration).With(Eases.InCubic).OnComplete(onComplete);
    }

    public void HideImmediately() => Object.Active = false;

    public sealed class Pool : ObjectPool<FireworksView>;
}
