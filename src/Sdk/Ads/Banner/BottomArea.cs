using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The strip at the bottom of the screen that is kept free for the banner. Layouts hear its height and end above it.</summary>
public sealed class BottomArea
{
    /// <summary>A window much wider than a phone of its height gets the banner of such a phone, not one of half the window.</summary>
    const float WidestPhone = 375f / 667;

    static BottomArea? _Instance;
    static Action<float, float>? _OnVisibilityChanged;
    static Action<float, float>? _OnVisibilityChangedPersistent;

    readonly SafeArea _safeArea;
    readonly BannerArea _bannerArea;
    readonly BlockedArea _blockedArea = new();
    (float Safe, float Banner) _told;

    static BottomArea() => App.Ended += static () =>
    {
        _Instance = null;
        _OnVisibilityChanged = _OnVisibilityChangedPersistent = null;
    };

    internal BottomArea()
    {
        _Instance = this;
        _safeArea = Create<SafeArea>(ResourceData.Instance.SafeArea);
        _bannerArea = Create<BannerArea>(ResourceData.Instance.BannerArea);
        _bannerArea.Initialize();
        Scenes.Unloaded += static _ => _OnVisibilityChanged = null;
    }

    /// <summary>The share of the screen's height that is kept free; 0 while there is no banner.</summary>
    public static float RelativeSafeHeight => _Instance?._safeArea.RelativeHeight ?? 0;

    /// <summary>The share that the banner itself takes.</summary>
    public static float RelativeBannerHeight => _Instance?._bannerArea.RelativeHeight ?? 0;

    /// <summary>Hears the relative heights of the free strip and of the banner, until the scene changes.</summary>
    public static void AddListener(Action<float, float> action) => _OnVisibilityChanged += action;

    public static void RemoveListener(Action<float, float> action) => _OnVisibilityChanged -= action;

    public static void AddPersistentListener(Action<float, float> action) => _OnVisibilityChangedPersistent += action;

    public static void RemovePersistentListener(Action<float, float> action) => _OnVisibilityChangedPersistent -= action;

    /// <summary>Hears of the button beside the banner, which is there while somebody listens.</summary>
    public static void AddCloseButtonListener(Action action) => BannerArea.Closed += action;

    public static void RemoveCloseButtonListener(Action action) => BannerArea.Closed -= action;

    /// <summary>Asks the listeners to read the height again.</summary>
    public static void TriggerVisibilityChanged()
    {
        ConsoleLog.Write("TriggerVisibilityChanged");
        _OnVisibilityChanged.SafeInvoke(0, 0);
    }

    /// <summary>Keeps room for a banner of this size, as wide as the screen, or none; the banner itself may be hidden.</summary>
    internal void Set(Vector2 size, bool isBannerHidden)
    {
        var height = size == Vector2.Zero ? 0 : Math.Min(Screen.Pixels.X, Screen.Pixels.Y * WidestPhone) * size.Y / size.X / Screen.Pixels.Y;
        // Each network has a strip of its own; the one in use counts.
        if (height > 0)
            _Instance = this;
        _safeArea.Set(height);
        _bannerArea.Set(isBannerHidden ? 0 : height);
        _blockedArea.SetActive(!isBannerHidden && height > 0);
        if (_told == (height, _bannerArea.RelativeHeight))
            return;
        _told = (height, _bannerArea.RelativeHeight);
        _OnVisibilityChanged.SafeInvoke(height, _bannerArea.RelativeHeight);
        _OnVisibilityChangedPersistent.SafeInvoke(height, _bannerArea.RelativeHeight);
    }

    // A program without these templates keeps the room free all the same.
    static T Create<T>(Template? template) where T : Component, new() =>
        template?.InstantiateRoot(UIElements.CanvasTransform.Object).Object.Get<T>() ?? Lasting().Add<T>();

    static SceneObject Lasting()
    {
        var room = new SceneObject("BottomStrip");
        room.Persist();
        return room;
    }
}
