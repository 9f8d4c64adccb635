using System;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The system's own question whether programs may recognise the player. Where it asks none, the answer is yes.</summary>
abstract class BaseNativeConsent
{
    public abstract AuthorizationStatus AuthorizationStatus { get; }

    /// <summary>Whether the system has finished asking.</summary>
    public virtual bool FlowCompleted => true;

    /// <summary>Whether the system must ask before anybody may be recognised.</summary>
    public virtual bool PromptRequired => false;

    public virtual bool IsPopupShownBefore => false;

    /// <summary>Calls with the number that advertisers know the player by, whether they may use it, and what went wrong.</summary>
    public abstract void GetAdIdAsync(Action<string, bool, string>? callback);

    public virtual void UpdateConversionValue(int value)
    {
    }

    /// <summary>Asks, and calls with the answer.</summary>
    public virtual void NativeConsentOptIn(Action<AuthorizationStatus>? callback) => callback.SafeInvoke(AuthorizationStatus.Authorized);

    /// <summary>Opens the place where the player can change the answer.</summary>
    public virtual void OpenSettings()
    {
    }
}
