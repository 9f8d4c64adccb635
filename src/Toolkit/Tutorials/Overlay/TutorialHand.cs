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
        hand.Add<Upright>();
    });

    public Transform Rect => Transform;

    public Picture Image { get; private set; } = null!;

    public Group CanvasGroup { get; private set; } = null!;
}
