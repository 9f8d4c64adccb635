using System;

namespace Tervin.Quassel.Monetization;

/// <summary>Lets everybody be recognised, by a number that all share.</summary>
sealed class NativeConsentPlaceholder : BaseNativeConsent
{
    public override AuthorizationStatus AuthorizationStatus => AuthorizationStatus.Authorized;

    public override void GetAdIdAsync(Action<string, bool, string>? callback) => callback?.Invoke("default", true, "");
}
