/*
 * Does nothing when told to show the reminder, and calls neither callback.
 */
using System;

namespace Tervin.Quassel.Monetization;

/// <summary>Reminds nobody.</summary>
sealed class NativeConsentBeggarPlaceholder : BaseNativeConsentBeggar
{
    public override void ShowEnableTrackingPopup(string title, string message, Action positiveCallback, Action negativeCallback)
    {
    }
}
