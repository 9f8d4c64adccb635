using System;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The ground behind the banner, with a button that somebody may offer to be rid of it.</summary>
public sealed class BannerArea : BottomStrip
{
    static Action? _closed;

    static BannerArea() => App.Ended += static () => _closed = null;

    internal static event Action Closed
    {
        add
        {
            _closed += value;
            ButtonChanged?.Invoke();
        }
        remove
        {
            _closed -= value;
            ButtonChanged?.Invoke();
        }
    }

    static event Action? ButtonChanged;

    public SceneObject? CloseButton { get; set; }

    public Graphic? Background { get; set; }

    /// <summary>To be called by the template's button.</summary>
    public void Close() => _closed.SafeInvoke();

    internal void Initialize()
    {
        if (Background != null && Color.TryParse(BannerConfig.BannerBackground.color, out var color))
            Background.Color = color;
        ButtonChanged += ShowButton;
        ShowButton();
    }

    protected override void OnDestroyed() => ButtonChanged -= ShowButton;

    void ShowButton()
    {
        if (CloseButton != null)
            CloseButton.Active = _closed != null;
    }
}
