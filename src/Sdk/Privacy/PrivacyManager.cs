using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks for the consents that advertising and analytics need, and starts what waits for them.</summary>
public static class PrivacyManager
{
    static PrivacyManager() => App.Ended += static () => IsFirstRequest = true;

    public static bool IsFirstRequest { get; private set; } = true;

    internal static void Init() => Initializer.StartLoadingProcess();

    /// <summary>Whether a question must still be answered before the game may begin.</summary>
    internal static bool LoaderHoldRequired() => false;

    internal static Routine AskConsentAsync() => CoroutineManager.Invoke(AskConsent());

    static IEnumerator AskConsent()
    {
        IsFirstRequest = false;
        Initializer.PostPrivacyInitializeSystems();
        yield break;
    }
}
