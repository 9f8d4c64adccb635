using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;

namespace Velk.LevelEnd;

/// <summary>What is left of a found word: a lantern that drifts over the place until it is called.</summary>
public sealed class EndGameGlow : Component
{
    const float IdleAmplitude = 8;
    const float IdlePeriod = 1.4f;

    public Shape Edge { get; set; } = null!;

    public Shape Ball { get; set; } = null!;

    public Shape Light { get; set; } = null!;

    public Particles Trail { get; set; } = null!;

    public Color Color { get; private set; }

    public void Configure(Color color)
    {
        Color = color;
        Edge.Color = color.Times(0.72f);
        Ball.Color = color;
        Light.Color = Color.Lerp(color, Color.White, 0.45f);
        Trail.Style = Trail.Style with { Colors = [color.WithAlpha(1)] };
    }

    /// <summary>Glides from one point of its parent to another and stays there, bobbing.</summary>
    public Tween TravelTo(Vector2 startLocal, Vector2 endLocal, float duration)
    {
        Begin();
        Transform.AnchoredPosition = startLocal;
        Transform.Angles = Vector3.Zero;
        Transform.Scale = Vector3.One;
        return Transform.MoveTo(endLocal, duration).With(Eases.OutCubic).OnComplete(() => StartIdle(IdleAmplitude, IdlePeriod));
    }

    public void StartIdle(float amplitude, float period)
    {
        Trail.StopStreaming();
        Transform.MoveYTo(Transform.AnchoredPosition.Y + amplitude, period / 2).With(Eases.InOutSine).Repeat(-1, LoopKind.Yoyo);
    }

    /// <summary>Goes over to another layer of the screen, where it bobs on in the same place.</summary>
    public void LiftTo(SceneObject layer)
    {
        Tweens.Kill(Object);
        Object.SetParent(layer);
        StartIdle(IdleAmplitude, IdlePeriod);
    }

    /// <summary>Flies to a point of the world.</summary>
    public void PullTo(Vector3 worldTarget, float duration, Action? onArrive)
    {
        Begin();
        Transform.MoveInWorldTo(worldTarget, duration).With(Eases.InQuad).OnComplete(() => onArrive?.Invoke());
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(Object);
        Trail.StopStreaming();
        Trail.Clear();
    }

    void Begin()
    {
        Tweens.Kill(Object);
        Trail.Stream();
    }

    public sealed class Pool : ObjectPool<EndGameGlow>;
}
