using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Haptics;

namespace Tervin.Trellan.Overlay;

/// <summary>Lets the buttons of the SDK's screens, which belong to no context, click like all others.</summary>
public sealed class OverlayClicks : IInitializable, IDismissible
{
    static ButtonClicks? _shared;

    [Resolve] readonly ButtonClicks _clicks = null!;

    public static void Bind(Button button, Action action) => button.ButtonClickEvent += () =>
    {
        Play();
        action();
    };

    /// <summary>For what is tapped without being a button.</summary>
    public static void Play() => _shared?.Play();

    public void Initialize() => _shared = _clicks;

    public void Dismiss() => _shared = null;
}
