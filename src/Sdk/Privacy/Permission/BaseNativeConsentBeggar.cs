using System;

namespace Tervin.Quassel.Monetization;

/// <summary>Shows the reminder that tracking can be allowed in the system's settings.</summary>
abstract class BaseNativeConsentBeggar
{
    /// <summary>Calls exactly one of the two: the player wants to see the settings, or doesn't.</summary>
    public abstract void ShowEnableTrackingPopup(string title, string message, Action positiveCallback, Action negativeCallback);
}
