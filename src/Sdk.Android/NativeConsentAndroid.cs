using System;
using Tervin.Platform.Android;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>A phone does not ask before a player may be recognised, but it can forbid it.</summary>
sealed class NativeConsentAndroid : BaseNativeConsent
{
    public override AuthorizationStatus AuthorizationStatus => AuthorizationStatus.Authorized;

    /// <summary>Does not call when the player has forbidden it.</summary>
    public override void GetAdIdAsync(Action<string, bool, string>? callback)
    {
        string id;
        try
        {
            using var info = NativeBridgeAndroid.CallStaticMethod<JavaObject>(
                "com.google.android.gms.ads.identifier.AdvertisingIdClient", "getAdvertisingIdInfo", NativeBridgeAndroid.CurrentActivity);
            if (info.Call<bool>("isLimitAdTrackingEnabled"))
                return;
            id = info.Call<string>("getId");
        }
        catch (Exception exception)
        {
            callback.SafeInvoke("", false, exception.ToString());
            return;
        }
        callback.SafeInvoke(id, true, "");
    }

    public override void OpenSettings() => NativeBridgeAndroid.OpenSettings();
}
