using System;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The system's own question whether the player may be recognised. A desktop asks none, so the answer is always yes.</summary>
public static class NativeConsentManager
{
    public static AuthorizationStatus AuthorizationStatus => AuthorizationStatus.Authorized;

    /// <summary>Calls with the answer, at once where nobody is asked.</summary>
    public static void AddAuthorizationStatusChangedListener(Action<AuthorizationStatus> listener) => listener(AuthorizationStatus);

    internal static void Init() => AddAuthorizationStatusChangedListener(static _ => Initializer.StartLoadingProcess());

    /// <summary>Whether the game has to wait for the answer.</summary>
    internal static bool LoaderHoldRequired() => AuthorizationStatus == AuthorizationStatus.NotDetermined;
}
