using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.Native;

/// <summary>Fits a panel into what the device leaves free, above the strip that is kept for a banner.</summary>
public sealed class QzlSafeAreaAdjuster : Component
{
    /// <summary>Makes the panel smaller instead of lower.</summary>
    public bool isAutoScale;

    public bool isBannerAreaDisabled;

    /// <summary>Lets the panel reach the lower edge whatever covers it.</summary>
    public bool isScaleForIphone;

    public void ReapplyBannerArea(bool isBannerAreaDisabled)
    {
        this.isBannerAreaDisabled = isBannerAreaDisabled;
        Apply(BottomArea.RelativeSafeHeight);
    }

    protected override void OnCreated()
    {
        Apply(BottomArea.RelativeSafeHeight);
        BottomArea.AddListener(Follow);
    }

    protected override void OnDestroyed() => BottomArea.RemoveListener(Follow);

    // The strip also tells 0 when it only wants to be read again.
    void Follow(float relativeSafeHeight, float relativeBannerHeight) => Apply(BottomArea.RelativeSafeHeight);

    internal void Apply(float relativeSafeHeight)
    {
        var area = NativeData.SafeArea;
        var strip = isBannerAreaDisabled ? 0 : area.Height * relativeSafeHeight;
        area = area with { Y = area.Y + strip, Height = area.Height - strip };

        var (width, height) = NativeData.ScreenSize;
        Transform.AnchorMin = new Vector2(area.X / width, isScaleForIphone ? 0 : area.Y / height);
        Transform.AnchorMax = new Vector2(area.Right / width, area.Top / height);
        if (!isAutoScale)
            return;
        Transform.SizeDelta = Vector2.Zero;
        var scale = Math.Clamp(area.Height / height, 0, 1);
        var size = Transform.Size;
        Transform.Scale = new Vector3(scale, scale, 1);
        Transform.SizeDelta = size - scale * size;
    }
}
