using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Progress;

namespace Velk.Menu;

/// <summary>The game's name in the menu's head. It may make room for something else there and come back.</summary>
public sealed class AnimatedLogoViewController : ViewController<AnimatedLogoView>, IDismissible
{
    const float CloseFadeDuration = 0.2f;

    [Resolve] readonly IFullscreenButtonLayoutController _fullscreenButtonLayout = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly GamePropertiesService _gameProperties = null!;
    [Resolve] readonly MenuConfig _menuConfig = null!;
    Tween? _closing;

    public event Action? Tapped;

    public bool IsOpen { get; private set; }

    /// <summary>Lets the letters drop in.</summary>
    public void Open() => Open(dropsIn: true);

    /// <summary>Without a drop, the name takes over from a screen that has shown it in the same place.</summary>
    public void Open(bool dropsIn)
    {
        if (!_fullscreenButtonLayout.isOpen)
            return;
        _closing?.Kill();
        Open(_fullscreenButtonLayout.ViewController, _fullscreenButtonLayout.HeaderHolder);
        view.RootGroup.Alpha = 1;
        if (dropsIn && _menuConfig.ShowLogoName)
            view.Logo.DropIn();
        IsOpen = true;
    }

    /// <summary>Fades the name out; at once when it isn't there.</summary>
    public void Close(Action? onComplete)
    {
        if (!IsOpen)
        {
            onComplete?.Invoke();
            return;
        }
        _closing?.Kill();
        _closing = view.RootGroup.FadeTo(0, CloseFadeDuration).With(Eases.InSine).OnComplete(() =>
        {
            Close();
            IsOpen = false;
            onComplete?.Invoke();
        });
    }

    public void Dismiss() => _closing?.Kill();

    protected override void Build()
    {
        view.Button.ButtonClickEvent += () => Tapped?.Invoke();
        view.PlaceName.Text = _gameProperties.GetSetLocalization(_progress.CurrentSetId)?.SetName ?? "";
    }
}
