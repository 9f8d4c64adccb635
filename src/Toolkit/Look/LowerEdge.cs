using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The edge that looks out below a thing, and stays below however the board is turned: the light comes from above.</summary>
public sealed class LowerEdge : Component
{
    public float Depth { get; set; }

    protected override void OnLateUpdate()
    {
        var board = Object.Parent!.Transform.ToWorldMatrix;
        var angle = MathF.Atan2(board.M12, board.M11);
        Transform.AnchoredPosition = -Depth * new Vector2(MathF.Sin(angle), MathF.Cos(angle));
    }
}
