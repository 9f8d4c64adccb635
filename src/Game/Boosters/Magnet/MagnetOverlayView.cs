using System;
using Tervin.Engine;
using Tervin.Palvo.Pool;

namespace Velk.Boosters;

/// <summary>The magnet over the middle of the board, and the letters on their way to it.</summary>
public sealed class MagnetOverlayView : Component, IDespawnable
{
    const float FadeIn = 0.5f;
    const float FadeOut = 0.3f;
    const float Pulse = 0.2f;

    Sequence? _play;
    Tween? _pulse;

    public Transform MagnetRect => Magnet.Transform;

    /// <summary>Below the magnet, so that letters vanish into it.</summary>
    public Transform FlyingLettersParent { get; internal set; } = null!;

    internal Group Magnet { get; set; } = null!;

    internal Group Shine { get; set; } = null!;

    /// <param name="totalDuration">How long letters are on their way.</param>
    /// <param name="onEnded">Told once, however it ends.</param>
    public void Play(float totalDuration, Action onEnded)
    {
        Magnet.Alpha = 0;
        Shine.Alpha = 0.6f;
        _play = Tweens.Sequence();
        _play.Insert(0, Magnet.FadeTo(1, FadeIn).With(Eases.OutCubic));
        _play.Call(FadeIn, () => _pulse = Shine.FadeTo(0.2f, Pulse).With(Eases.InOutSine).Repeat(-1, LoopKind.Yoyo));
        _play.Insert(MathF.Max(totalDuration, FadeIn), Magnet.FadeTo(0, FadeOut).With(Eases.InCubic));
        _play.OnKill(onEnded);
        _play.TiedTo(Object);
    }

    public void OnDespawn()
    {
        _play?.Kill();
        _pulse?.Kill();
    }

    public sealed class Pool : ObjectPool<MagnetOverlayView>;
}
