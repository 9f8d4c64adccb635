using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Quassel;

namespace Tervin.Palvo.View;

/// <summary>Keeps a rectangle inside the part of the screen that no notch covers, and off the advertising strip if asked.</summary>
public sealed class SafeAreaAdjuster : Component
{
    Rect _safeArea;
    Vector2Int _screenSize;
    bool _isSubscribed;

    public bool isBannerAreaEnabled { get; set; }

    /// <summary>Whether what is inside shrinks with the safe area instead of moving closer together.</summary>
    public bool isAutoScale { get; set; }

    /// <summary>Whether the rectangle reaches down to the screen's edge.</summary>
    public bool isScaleForIphone { get; set; }

    /// <summary>Measures the screen again.</summary>
    public void Calculate()
    {
        _safeArea = ViewerProperties.SafeArea;
        _screenSize = Screen.Pixels;
        Apply(BottomArea.RelativeSafeHeight, 0);
    }

    protected override void OnCreated() => Calculate();

    protected override void OnDestroyed()
    {
        if (_isSubscribed)
            BottomArea.RemovePersistentListener(Apply);
    }

    void Apply(float relativeSafeHeight, float relativeBannerHeight)
    {
        if (!_isSubscribed)
        {
            _isSubscribed = true;
            BottomArea.AddPersistentListener(Apply);
        }

        var screen = new Vector2(_screenSize.X, _screenSize.Y);
        var strip = isBannerAreaEnabled ? _safeArea.Height * relativeSafeHeight : 0;
        var bottom = isScaleForIphone ? 0 : (_safeArea.Y + strip) / screen.Y;
        Transform.AnchorMin = new Vector2(_safeArea.X / screen.X, bottom);
        Transform.AnchorMax = new Vector2(_safeArea.Right, _safeArea.Top) / screen;
        if (isAutoScale)
            Scale(Math.Clamp(_safeArea.Height / screen.Y, 0, 1));
    }

    void Scale(float factor)
    {
        var size = Transform.Size;
        Transform.Scale = new Vector3(factor, factor, 1);
        Transform.SizeDelta = size - size * factor;
    }
}
