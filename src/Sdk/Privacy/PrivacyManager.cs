using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Asks for the consents that advertising and analytics need, and starts what waits for them: no ad network begins before.
/// The questions come with the loading screen, or later when the player has come far enough without having been asked.
/// </summary>
public static class PrivacyManager
{
    const string LAST_IDFA_KEY = "QZL.LastIDFA";
    const int CountryTimeLimit = 4;
    const int ProgressWithoutAnswer = 5;

    static bool _isAsking;
    static int _requiredProgress;

    static PrivacyManager() => App.Ended += static () => (IsFirstRequest, _isAsking) = (true, false);

    /// <summary>Whether this run has not asked yet.</summary>
    public static bool IsFirstRequest { get; private set; } = true;

    public static AuthorizationStatus AuthorizationStatus => NativeConsentManager.AuthorizationStatus;

    /// <summary>Lets the player change an answer; without one there is only the policy to read.</summary>
    public static void ReopenPrivacyView() => CoroutineManager.Invoke(AskConsent(isRevisiting: true));

    public static void OpenPrivacyPolicyURL() => Computer.OpenUrl(QuasselData.Instance.PrivacyPolicy);

    /// <summary>The number that advertisers last knew this player by; empty when there is none.</summary>
    public static string GetIDFA() => Preferences.GetText(LAST_IDFA_KEY);

    internal static void SetIDFA(string value) => Preferences.Set(LAST_IDFA_KEY, value);

    internal static void Init()
    {
        // Which law holds depends on the country.
        GeoLocation.RequestCountryCodeAsync(null, CountryTimeLimit);
        NativeConsentManager.Init();
        GdprManager.Init();
        TCFManager.Init();
        _requiredProgress = RemoteConfigManager.GetIntValue("QZL_privacy_required_progress", ProgressWithoutAnswer);
        if (UserData.GetProgress() < _requiredProgress)
            UserData.AddProgressListener(AskWhenFarEnough);
    }

    /// <summary>Whether a question must still be answered before the game may begin.</summary>
    internal static bool LoaderHoldRequired()
    {
        if (AuthorizationStatus == AuthorizationStatus.Denied)
            return false;
        return NativeConsentManager.LoaderHoldRequired()
            || (ConnectionListener.Reachable && (GdprManager.LoaderHoldRequired() || TCFManager.LoaderHoldRequired()));
    }

    internal static Routine AskConsentAsync() => CoroutineManager.Invoke(AskConsent(isRevisiting: false));

    static void AskWhenFarEnough(int progress)
    {
        if (progress < _requiredProgress)
            return;
        UserData.RemoveProgressListener(AskWhenFarEnough);
        if (TCFManager.HasBeenShownBefore() || GdprManager.HasBeenShownBefore())
            return;
        IsFirstRequest = true;
        AskConsentAsync();
    }

    static IEnumerator AskConsent(bool isRevisiting)
    {
        if (_isAsking || !(IsFirstRequest || isRevisiting))
            yield break;
        _isAsking = true;
        if (IsFirstRequest)
            yield return CoroutineManager.Invoke(AskFirst());
        else
            yield return CoroutineManager.Invoke(AskAgain());
        _isAsking = false;
    }

    static IEnumerator AskFirst()
    {
        IsFirstRequest = false;
        if (ResourceData.IsAdsAvailable())
        {
            yield return CoroutineManager.Invoke(TCFManager.AskConsent(isRevisiting: false));
            if (!TCFManager.HasBeenShownBefore())
                yield return CoroutineManager.Invoke(GdprManager.AskConsentIEnumerator(forced: false));
        }
        Initializer.PostPrivacyInitializeSystems();
    }

    static IEnumerator AskAgain()
    {
        if (TCFManager.HasBeenShownBefore())
            yield return CoroutineManager.Invoke(TCFManager.AskConsent(isRevisiting: true));
        else if (GdprManager.HasBeenShownBefore())
            yield return CoroutineManager.Invoke(GdprManager.AskConsentIEnumerator(forced: true));
        else
            OpenPrivacyPolicyURL();
    }
}
