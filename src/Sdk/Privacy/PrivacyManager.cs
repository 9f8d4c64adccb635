using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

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

    /// <summary>Seconds after the start before which a question that is still being prepared isn't asked.</summary>
    const float TimeToWait = 5;

    static bool _consentFlowRunning;
    static float _initTime;
    static int _requiredProgress;
    static Routine? _autoAskCoroutine;

    static PrivacyManager() => App.Ended += static () => (IsFirstRequest, _consentFlowRunning, _autoAskCoroutine) = (true, false, null);

    /// <summary>Whether this run has not asked yet.</summary>
    public static bool IsFirstRequest { get; private set; } = true;

    public static AuthorizationStatus AuthorizationStatus => NativeConsentManager.AuthorizationStatus;

    /// <summary>Whether the player has given an answer that can be changed, or has a policy to read.</summary>
    public static bool HasPrivacyView => HasAnswered || HasPrivacyPolicy;

    public static bool HasPrivacyPolicy => QuasselData.Instance.PrivacyPolicy != "";

    static bool HasAnswered => TCFManager.HasBeenShownBefore() || GdprManager.HasBeenShownBefore();

    /// <summary>Lets the player change an answer; without one there is only the policy to read.</summary>
    /// <param name="whenMissing">Hears that the question cannot be had now, as without a network.</param>
    public static void ReopenPrivacyView(Action? whenMissing = null) => CoroutineManager.Invoke(AskConsentIEnumerator(isRevisiting: true, whenMissing));

    public static void OpenPrivacyPolicyURL() => Computer.OpenUrl(QuasselData.Instance.PrivacyPolicy);

    /// <summary>The number that advertisers last knew this player by; empty when there is none.</summary>
    public static string GetIDFA() => Preferences.GetText(LAST_IDFA_KEY);

    internal static void SetIDFA(string value) => Preferences.Set(LAST_IDFA_KEY, value);

    internal static void Init()
    {
        _initTime = (float)Clock.RealTime;
        // Which law holds depends on the country.
        GeoLocation.RequestCountryCodeAsync(null, CountryTimeLimit);
        NativeConsentManager.Init();
        GdprManager.Init();
        TCFManager.Init();
        _requiredProgress = RemoteConfigManager.GetIntValue("QZL_privacy_required_progress", ProgressWithoutAnswer);
        Log.Info(Tag.PRIVACY, "Required progress:" + _requiredProgress);
        UserData.AddProgressListener(OnUserProgress);
        Scenes.Unloaded += OnSceneUnloaded;
    }

    /// <summary>Whether a question must still be answered before the game may begin.</summary>
    internal static bool LoaderHoldRequired()
    {
        if (AuthorizationStatus == AuthorizationStatus.Denied)
            return false;
        return NativeConsentManager.LoaderHoldRequired()
            || (ConnectionListener.Reachable && (GdprManager.LoaderHoldRequired() || TCFManager.LoaderHoldRequired()));
    }

    internal static Routine AskConsentAsync() => CoroutineManager.Invoke(AskConsentIEnumerator(isRevisiting: false));

    static void OnSceneUnloaded(Scene scene)
    {
        if (scene.BuildIndex != DeveloperData.Instance.LoadingScenes - 1)
            return;
        Scenes.Unloaded -= OnSceneUnloaded;
        var left = TimeToWait - ((float)Clock.RealTime - _initTime);
        if (left < 0 || !LoaderHoldRequired())
            AskFirst();
        else
            _autoAskCoroutine = CoroutineManager.InvokeAfterSecondsRealtime(AskFirst, left);
    }

    /// <summary>Asks unless the loading screen has done so.</summary>
    static void AskFirst()
    {
        _autoAskCoroutine = null;
        if (IsFirstRequest)
            AskConsentAsync();
    }

    static void OnUserProgress(int progress)
    {
        Log.Info(Tag.PRIVACY, "User progress:" + progress);
        if (progress < _requiredProgress)
            return;
        UserData.RemoveProgressListener(OnUserProgress);
        Log.Info(Tag.PRIVACY, "Has TCF been shown before: " + TCFManager.HasBeenShownBefore());
        Log.Info(Tag.PRIVACY, "Has GDPR been shown before: " + GdprManager.HasBeenShownBefore());
        if (HasAnswered)
            return;
        Log.Info(Tag.PRIVACY, "Showing level based privacy consent");
        IsFirstRequest = true;
        AskConsentAsync();
    }

    static IEnumerator AskConsentIEnumerator(bool isRevisiting, Action? whenMissing = null)
    {
        if (_consentFlowRunning)
            yield break;
        _consentFlowRunning = true;
        try
        {
            if (IsFirstRequest)
            {
                if (isRevisiting)
                    Log.Warning(Tag.PRIVACY, "AskConsent called with isRevisiting = true, but it's actually the first request, first request flow will be applied");
                IsFirstRequest = false;
                Scenes.Unloaded -= OnSceneUnloaded;
                CoroutineManager.Stop(_autoAskCoroutine);
                _autoAskCoroutine = null;
                yield return CoroutineManager.Invoke(AskForTheFirstTime());
                Initializer.PostPrivacyInitializeSystems();
            }
            else if (isRevisiting)
            {
                yield return CoroutineManager.Invoke(AskAgain(whenMissing));
            }
            else
            {
                Log.Error(Tag.PRIVACY, "AskConsent called with isRevisiting = false, but it's not the first request");
            }
        }
        finally
        {
            _consentFlowRunning = false;
        }
    }

    static IEnumerator AskForTheFirstTime()
    {
        if (ResourceData.IsAdsAvailable())
        {
            yield return TCFManager.AskConsentAsync(forced: false);
            if (TCFManager.Status == TCFStatus.NotNeeded)
                yield return GdprManager.AskConsentAsync(forced: false);
        }
        else if (ResourceData.IsAnalyticsAvailable())
        {
            yield return PrivacyNoticeManager.AskConsentAsync(forced: false);
        }
    }

    static IEnumerator AskAgain(Action? whenMissing)
    {
        if (ResourceData.IsAdsAvailable() && TCFManager.HasBeenShownBefore())
        {
            yield return TCFManager.AskConsentAsync(forced: true);
            if (TCFManager.Status != TCFStatus.Completed)
                whenMissing.SafeInvoke();
        }
        else if (ResourceData.IsAdsAvailable() && GdprManager.HasBeenShownBefore())
        {
            yield return GdprManager.AskConsentAsync(forced: true);
        }
        else
        {
            OpenPrivacyPolicyURL();
        }
    }
}
