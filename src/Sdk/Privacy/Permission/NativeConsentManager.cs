/*
 * Puts the system's tracking question to the player and passes the answer to the registered
 * listeners. Init first registers two of its own, one fetching the advertising id and one starting
 * the loading process, and only then asks, directly or after a preparing popup. Where no prompt is
 * required, listeners are called as they are added and Init stops there. Instance stands for the
 * system throughout; it is created on first use and dropped when the app ends.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>The system's own question whether the player may be recognised. The loading screen waits for its answer.</summary>
public static class NativeConsentManager
{
    const string ATT_STATUS_CHANGED_EVENT_KEY = "att_status_changed";

    static BaseNativeConsent? _instance;
    static Action<AuthorizationStatus>? _authorizationStatusChanged;
    static string _preATTPopupName = "";

    static NativeConsentManager() => App.Ended += static () =>
    {
        _instance = null;
        _authorizationStatusChanged = null;
        _preATTPopupName = "";
    };

    public static AuthorizationStatus AuthorizationStatus => Instance.AuthorizationStatus;

    /// <summary>Who asks; tests put a system in its place that does.</summary>
    internal static BaseNativeConsent Instance
    {
        get => _instance ??= ReflectionHelper.GetServiceInstance<BaseNativeConsent>();
        set => _instance = value;
    }

    public static bool IsConsentPopupShownBefore() => Instance.IsPopupShownBefore;

    /// <summary>Calls with the answer: when the player gives it, or at once where nobody is asked.</summary>
    public static void AddAuthorizationStatusChangedListener(Action<AuthorizationStatus> listener)
    {
        // A required prompt means the listener is kept until InvokeAuthorizationStatusChanged
        // runs. Otherwise it is called before this method returns, and on the Ostrel store it
        // hears Authorized whatever the system reports.
        if (Instance.PromptRequired)
            _authorizationStatusChanged += listener;
        else
            listener(ResourceData.GetStore() == Store.Ostrel ? AuthorizationStatus.Authorized : AuthorizationStatus);
    }

    public static void RemoveAuthorizationStatusChangedListener(Action<AuthorizationStatus> listener) => _authorizationStatusChanged -= listener;

    public static void UpdateConversionValue(int value) => Instance.UpdateConversionValue(value);

    public static void OpenSettingsIfDeclined()
    {
        if (AuthorizationStatus != AuthorizationStatus.Authorized)
            Instance.OpenSettings();
    }

    internal static void Init()
    {
        // Both listeners must be in place before the question is put, or an immediate answer would
        // reach nobody. They run in this order, so the id is requested before loading starts.
        AddAuthorizationStatusChangedListener(static _ => Instance.GetAdIdAsync(HandleAdvertisingIdentifierCallback));
        AddAuthorizationStatusChangedListener(static _ => Initializer.StartLoadingProcess());
        if (!Instance.PromptRequired)
            return;
        if (DeveloperData.Instance.PreATTPopupActive && !NativeData.IsRunningOnMac)
            ShowPreATTPopup(AskSystem);
        else
            AskSystem();
    }

    /// <summary>Whether the game has to wait for the answer.</summary>
    internal static bool LoaderHoldRequired() =>
        AuthorizationStatus == AuthorizationStatus.NotDetermined && !Instance.FlowCompleted && ResourceData.GetStore() != Store.Ostrel;

    static void AskSystem() => Instance.NativeConsentOptIn(InvokeAuthorizationStatusChanged);

    static void InvokeAuthorizationStatusChanged(AuthorizationStatus status)
    {
        // The popupId is empty when the system was asked without a preparing popup.
        Analytics.LogEvent(ATT_STATUS_CHANGED_EVENT_KEY, [new("status", status.ToString()), new("popupId", _preATTPopupName)]);
        _authorizationStatusChanged?.Invoke(status);
    }

    /// <summary>Says in our own words why the system is about to ask, and calls when that has been read.</summary>
    static void ShowPreATTPopup(Action callback)
    {
        // The custom list wins only if it has entries; null and empty both fall back to the
        // built-in popups.
        var popups = DeveloperData.Instance.CustomPreATTPopups is { Length: > 0 } custom ? custom : ResourceData.Instance.PreATTPopups;
        // With nothing to show, the callback must still run, or the system would not be asked and
        // loading would keep waiting.
        if (popups.Length == 0)
        {
            callback();
            return;
        }

        var template = popups[Random.Shared.Next(popups.Length)];
        // Stored before the callback is set, because PreATTEmptyPopup calls back inside its setter
        // and the status event reads this name.
        _preATTPopupName = template.Name;
        var popup = UIElements.Open(template, template.Name);
        popup.Get<IPreATTPopup>()?.SetPopupCallback(() =>
        {
            callback.SafeInvoke();
            popup.Destroy();
        });
        Analytics.LogEvent("pre_att_shown", [new("popupId", _preATTPopupName)]);
    }

    static void HandleAdvertisingIdentifierCallback(string advertisingId, bool trackingEnabled, string errorMsg)
    {
        Log.InfoSilent(Tag.ADS, $"Advertising ID fetch: advertisingId: \"{advertisingId}\" | trackingEnabled: {trackingEnabled} | errorMsg: \"{errorMsg}\"");
        // A missing id leaves the last stored one untouched.
        if (!string.IsNullOrEmpty(advertisingId))
            PrivacyManager.SetIDFA(advertisingId);
    }
}
