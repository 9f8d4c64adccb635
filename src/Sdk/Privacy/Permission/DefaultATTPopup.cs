using System;
using Tervin.Engine;

namespace Tervin.Quassel.Monetization;

/// <summary>A card of ours that prepares the player for the system's question. Its template brings the words and the button.</summary>
public sealed class DefaultATTPopup : Component, IPreATTPopup
{
    public Action? PopupCallback { get; set; }

    public void Continue() => PopupCallback?.Invoke();
}
