using System;

namespace Tervin.Quassel.Monetization;

/// <summary>A popup that prepares the player for the system's question.</summary>
public interface IPreATTPopup
{
    /// <summary>To be called once the player has read it.</summary>
    Action? PopupCallback { get; set; }

    void SetPopupCallback(Action callback) => PopupCallback = callback;
}
