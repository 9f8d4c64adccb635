using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Velk.Boosters;

/// <summary>One rocket: it climbs along a curve with sparks behind it, and bursts where it lands.</summary>
public sealed class FireworkRocket : Component
{
    const float FlightDuration = 0.8f;
    const float NoDistance = 1e-6f;

    /// <summary>From its middle to its side.</summary>
    const float Reach = 12;

    public Picture Image { get; internal set; } = null!;

    public Particles Trail { get; internal set; } = null!;

    public Particles Blast { get; internal set; } = null!;

    public CurvePathBehaviour Path { get; internal set; } = null!;

    /// <summary>Flies to a point of the world.</summary>
    public void Launch(Vector2 target, Action onImpact)
    {
        var start = new Vector2(Transform.Position.X, Transform.Position.Y);
        if (Vector2.DistanceSquared(start, target) < NoDistance)
        {
            onImpact();
            return;
        }
        Trail.Stream();
        var points = Path.GetPath(start, target);
        if (Array.Exists(points, static point => MathF.Abs(point.X) > Screen.Size.X / 2 - Reach))
        {
            // The same bend to the other side stays in the window.
            points = Path.GetPath(target, start);
            Array.Reverse(points);
        }
        Tweens.Number(0, 1, FlightDuration, way => Fly(points, way)).With(Eases.InOutSine).OnComplete(onImpact).TiedTo(Object);
    }

    public void Burst()
    {
        Trail.StopStreaming();
        Image.Object.Active = false;
        Blast.Burst(18);
    }

    void Fly(Vector2[] points, float way)
    {
        var segments = points.Length - 1;
        var i = Math.Clamp((int)(segments * way), 0, segments - 1);
        var place = Vector2.Lerp(points[i], points[i + 1], Math.Clamp(segments * way - i, 0, 1));
        Transform.Position = new Vector3(place, Transform.Position.Z);
        var ahead = points[i + 1] - points[i];
        Transform.Angles = new Vector3(0, 0, MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI - 90);
    }
}
