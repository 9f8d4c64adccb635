using System;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.Layouts;

/// <summary>
/// Keeps the proportions that its content had in the beginning. A room that changes later, such as that of a window being
/// pulled, makes the content smaller as a whole, so that nothing in it moves under the finger.
/// </summary>
public sealed class ShapeKeeper : Component
{
    public Transform Content { get; internal set; } = null!;

    /// <summary>Takes the present room as the one that the content is made for.</summary>
    public void Keep()
    {
        Content.SizeDelta = Transform.Size;
        Content.Scale = Vector3.One;
    }

    protected override void OnResized()
    {
        var share = Transform.Size / Vector2.Max(Content.SizeDelta, Vector2.One);
        var scale = MathF.Min(1, MathF.Min(share.X, share.Y));
        Content.Scale = new Vector3(scale, scale, 1);
    }
}
