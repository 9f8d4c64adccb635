using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Scrolling;

/// <summary>Moves a layer behind a scrolled content, slower than it: the whole surplus of the layer for its whole way.</summary>
public sealed class StaticScrollParallax : Component
{
    public ScrollView? Scroll { get; set; }

    protected override void OnLateUpdate()
    {
        if (Scroll == null)
            return;
        var surplus = Vector2.Max(Transform.Size - Scroll.Transform.Size, Vector2.Zero);
        var way = Scroll.NormalizedPosition * surplus;
        var place = Transform.AnchoredPosition;
        Transform.AnchoredPosition = new Vector2(Scroll.IsHorizontal ? -way.X : place.X, Scroll.IsVertical ? way.Y : place.Y);
    }
}
