using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Keeps its object upright, however that turns on which it lies.</summary>
public sealed class Upright : Component
{
    protected override void OnLateUpdate()
    {
        var right = Vector2.TransformNormal(Vector2.UnitX, Transform.ToWorldMatrix);
        var angle = MathF.Atan2(right.Y, right.X) * 180 / MathF.PI;
        if (MathF.Abs(angle) > 0.1f)
            Transform.Angles -= new Vector3(0, 0, angle);
    }
}
