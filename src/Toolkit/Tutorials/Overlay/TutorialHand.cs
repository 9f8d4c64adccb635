using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Tutorials;

/// <summary>A hand that shows a gesture. Its finger is at the object's place, and it stays upright on whatever it moves with.</summary>
public sealed class TutorialHand : Component
{
    const float Size = 88;

    /// <summary>The tip of the finger in the picture, as shares of its size from the lower left.</summary>
    static readonly Vector2 Fingertip = new(0.32f, 0.8f);

    public static readonly Template<TutorialHand> Template = new(nameof(TutorialHand), static (hand, ui) =>
    {
        hand.Transform.SizeDelta = new Vector2(Size);
        hand.Transform.Pivot = Fingertip;
        hand.CanvasGroup = hand.Add<Group>();
        hand.CanvasGroup.BlocksInput = false;
        hand.Image = ui.Icon(Icons.Hand, Size);
    });

    public Transform Rect => Transform;

    public Picture Image { get; private set; } = null!;

    public Group CanvasGroup { get; private set; } = null!;

    protected override void OnLateUpdate()
    {
        var right = Vector2.TransformNormal(Vector2.UnitX, Transform.ToWorldMatrix);
        var angle = MathF.Atan2(right.Y, right.X) * 180 / MathF.PI;
        if (MathF.Abs(angle) > 0.1f)
            Transform.Angles -= new Vector3(0, 0, angle);
    }
}
