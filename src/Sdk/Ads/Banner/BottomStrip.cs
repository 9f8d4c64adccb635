using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization;

/// <summary>Something as wide as the screen at its lower edge.</summary>
public abstract class BottomStrip : Component
{
    /// <summary>The share of the screen's height, without what the device itself covers below.</summary>
    public float RelativeHeight { get; private set; }

    internal void Set(float relativeHeight)
    {
        RelativeHeight = relativeHeight;
        Object.Active = relativeHeight > 0;
        Transform.AnchorMin = Vector2.Zero;
        Transform.AnchorMax = new Vector2(1, relativeHeight + NativeData.SafeArea.Y / Screen.Pixels.Y);
        Transform.SizeDelta = Transform.AnchoredPosition = Vector2.Zero;
    }
}
