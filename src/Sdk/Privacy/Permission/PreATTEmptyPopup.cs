using System;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Says nothing: the system asks at once.</summary>
public sealed class PreATTEmptyPopup : Component, IPreATTPopup
{
    Action? IPreATTPopup.PopupCallback
    {
        get => null;
        set => value.SafeInvoke();
    }
}
