using System;

namespace Tervin.Quassel.Monetization;

/// <summary>A phone needs no reminder, as it never asked.</summary>
sealed class NativeConsentBeggarAndroid : BaseNativeConsentBeggar
{
    public override void ShowEnableTrackingPopup(string title, string message, Action positiveCallback, Action negativeCallback)
    {
    }
}
