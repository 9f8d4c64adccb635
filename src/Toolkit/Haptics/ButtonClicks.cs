using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Haptics;

/// <summary>Lets buttons answer: a click is heard and felt, and then does what it is for.</summary>
public sealed class ButtonClicks
{
    [Resolve] readonly UIAudioSource _audio = null!;
    [Resolve] readonly UIHapticSource _haptics = null!;

    public void Bind(Button button, Action action) => button.ButtonClickEvent += () =>
    {
        Play();
        action();
    };

    /// <summary>Does the same for a tap beside a popup.</summary>
    public void Bind(Dim dim, Action action) => dim.Tapped += () =>
    {
        Play();
        action();
    };

    /// <summary>For what is tapped without being a button.</summary>
    public void Play()
    {
        _audio.PlayClick();
        _haptics.PlayClick();
    }
}
