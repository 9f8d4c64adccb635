using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Butterfly;

/// <summary>What lies over the board when a butterfly comes: a round label, from which it takes off.</summary>
public sealed class ButterflyBoardOverlayView : Component
{
    internal Group Badge { get; set; } = null!;

    internal Picture BadgeIcon { get; set; } = null!;

    internal Group IconGroup { get; set; } = null!;

    internal Picture ButterflyImage { get; set; } = null!;

    internal UISpriteAnimator FlightAnimator { get; set; } = null!;

    /// <summary>Carries the butterfly, wherever it goes.</summary>
    public Transform ButterflyAnimationRoot { get; internal set; } = null!;

    public void Show(ButterflyColor color, Vector2 boardSize)
    {
        Transform.SizeDelta = boardSize;
        BadgeIcon.Source = ButterflyImage.Source = Icons.Load(ButterflyLook.IconOf(color));
        ButterflyImage.Color = Color.White.WithAlpha(0);
    }
}
