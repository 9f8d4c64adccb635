/*
 * Waits for an interstitial or rewarded interstitial to be dismissed and then, if the player has
 * denied tracking and the configured limits allow it, opens a reminder with two callbacks. Init
 * decides whether to listen at all, and CanShowPopup checks again after each such ad. Choosing the
 * settings leads to GoToSettings, which listens for the return to the program and looks at the
 * status again. Preferences carry the last reminder's level, that one was shown and that
 * acceptance was reported from one run to the next.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Reminds whoever declined to be recognised that the system's settings can allow it: after an ad, and not too often.</summary>
public static class NativeConsentBeggar
{
    const string LAST_POPUP_LEVEL_KEY = "QZL.TrackingPopup.LastLevel";
    const string POPUP_SHOWN_KEY = "QZL.TrackingPopup.Shown";
    const string EVENT_SENT_KEY = "QZL.TrackingPopup.EventSent";

    static PopupSettings _config = new();

    static NativeConsentBeggar() => App.Ended += static () =>
    {
        Instance = null;
        _config = new PopupSettings();
    };

    /// <summary>
    /// Report sends these numbers to analytics, so changing one changes what the collected events
    /// mean.
    /// </summary>
    enum TrackingPopupStatus
    {
        AskLater = -1,
        Shown = 0,
        GoToSettings = 1,
        ATTEnabled = 2,
    }

    /// <summary>Who shows the reminder; tests put one in its place that answers.</summary>
    internal static BaseNativeConsentBeggar? Instance { get; set; }

    internal static void Init()
    {
        if (NativeConsentManager.AuthorizationStatus == AuthorizationStatus.Authorized)
        {
            // Passes only if a reminder was shown and its success is still unreported, so a
            // permission granted while the program was closed is counted at the next start.
            if (Preferences.GetInt(POPUP_SHOWN_KEY) != 1 || Preferences.GetInt(EVENT_SENT_KEY) == 1)
                return;
            ReportAccepted();
        }
        ReadConfig();
        if (_config.startLevel >= 0)
        {
            AdCallbacks.AddPersistentInterstitialAdDismissedListener(ShowEnableTrackingPopup);
            AdCallbacks.AddPersistentRewardedInterAdDismissedListener(ShowEnableTrackingPopup);
        }
        RemoteConfigManager.AddFetchListener(ReadConfig);
    }

    static void ReadConfig() => _config = RemoteConfigManager.GetJsonClass(RC.QZL_tracking_enable_popup, new PopupSettings());

    /// <summary>
    /// With startLevel 10, stopLevel 50, interval 5 and the last reminder at level 12, level 16 is
    /// too early, 17 passes and 50 no longer does, because stopLevel is exclusive.
    /// </summary>
    static bool CanShowPopup()
    {
        var progress = UserData.GetProgress();
        return NativeConsentManager.AuthorizationStatus == AuthorizationStatus.Denied
            && NativeConsentManager.IsConsentPopupShownBefore()
            && _config.startLevel >= 0
            && progress >= _config.startLevel
            && progress < _config.stopLevel
            && progress - Preferences.GetInt(LAST_POPUP_LEVEL_KEY) >= _config.interval
            && Analytics.GetImpressionCount(AdType.Inter) >= _config.startInterCount;
    }

    static void ShowEnableTrackingPopup()
    {
        if (!CanShowPopup())
            return;
        // Written before the popup opens, so the interval runs from the showing, whatever the
        // player answers.
        Preferences.Set(LAST_POPUP_LEVEL_KEY, UserData.GetProgress());
        Preferences.Set(POPUP_SHOWN_KEY, 1);
        Report(TrackingPopupStatus.Shown);
        (Instance ??= ReflectionHelper.GetServiceInstance<BaseNativeConsentBeggar>()).ShowEnableTrackingPopup(
            InternalLocalization.GetText("EnableTrackingTitle").ToUpperInvariant(),
            InternalLocalization.GetText("EnableTrackingText"),
            GoToSettings,
            static () => Report(TrackingPopupStatus.AskLater));
    }

    static void GoToSettings()
    {
        Report(TrackingPopupStatus.GoToSettings);
        AppPauseTracker.NotifyPause(PauseReason.SettingsOpened);
        BaseMonoManager.AddPauseListener(TrackAuthorizationStatus);
    }

    /// <summary>Who comes back to the program has left the settings.</summary>
    static void TrackAuthorizationStatus(bool isPaused)
    {
        // Leaving for the settings may itself arrive here as a pause; the listener stays until the
        // resume.
        if (isPaused)
            return;
        BaseMonoManager.RemovePauseListener(TrackAuthorizationStatus);
        AppPauseTracker.NotifyResume(PauseReason.SettingsOpened);
        // Without the permission the ad listeners remain, and the reminder can return after the
        // interval.
        if (NativeConsentManager.AuthorizationStatus != AuthorizationStatus.Authorized)
            return;
        ReportAccepted();
        AdCallbacks.RemovePersistentInterstitialAdDismissedListener(ShowEnableTrackingPopup);
        AdCallbacks.RemovePersistentRewardedInterAdDismissedListener(ShowEnableTrackingPopup);
    }

    static void ReportAccepted()
    {
        Analytics.LogEvent("tracking_popup_accepted");
        Preferences.Set(EVENT_SENT_KEY, 1);
    }

    static void Report(TrackingPopupStatus status) => Analytics.LogEvent("tracking_enable_popup", [new("status", (int)status)]);
}
