/*
 * Loads a consent form and shows it, with the shared Status recording how far that has come. Init
 * starts the load once the country request calls back; AskConsentAsync starts it if no platform
 * exists yet, then runs the automatic or the forced coroutine. Events of the platform are queued
 * for the main thread, where the handlers change Status, and the coroutines watch it to know when
 * to go on. The stored show count tells later runs that a form has been closed.
 */
using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks the question of the advertising industry, where the law wants it, through a platform made for that.</summary>
public static class TCFManager
{
    const string SHOW_COUNT_KEY = "QZL.TCF.ShowCount";
    const float MAX_FORCED_WAIT_TIME = 3;
    const int CountryTimeLimit = 4;

    /// <summary>
    /// Null until a load begins. LoadCMP leaves it null when offline, so that the next request
    /// tries again.
    /// </summary>
    static BaseCMP? _CMP;
    static Action? _onConsentChanged;
    static Action? _onCMPLoaded;
    /// <summary>
    /// Limits the report of a failed load to one per run, as forced requests may load repeatedly.
    /// </summary>
    static bool _isFailEventSent;

    static TCFManager() => App.Ended += static () =>
    {
        Status = TCFStatus.None;
        _CMP = null;
        _onConsentChanged = _onCMPLoaded = null;
        _isFailEventSent = false;
    };

    public static TCFStatus Status { get; private set; } = TCFStatus.None;

    static int ShowCount => Preferences.GetInt(SHOW_COUNT_KEY);

    /// <summary>Whether the form has ever been answered.</summary>
    public static bool HasBeenShownBefore() => ShowCount > 0;

    /// <summary>Hears when a player has given another answer than before.</summary>
    public static void AddConsentChangeListener(Action listener) => _onConsentChanged += listener;

    public static void RemoveConsentChangeListener(Action listener) => _onConsentChanged -= listener;

    /// <summary>Calls when there is a form to show, at once if it is there.</summary>
    public static void AddCMPLoadedListener(Action listener)
    {
        if (_CMP is { isLoaded: true })
            listener.SafeInvoke();
        else
            _onCMPLoaded += listener;
    }

    public static void RemoveCMPLoadedListener(Action listener) => _onCMPLoaded -= listener;

    internal static void Init() => GeoLocation.RequestCountryCodeAsync(static _ => LoadCMP(), CountryTimeLimit);

    /// <summary>
    /// The pattern joins both states before the &amp;&amp; applies: loading is held during None or
    /// Loading, and in either case only if no form was ever closed.
    /// </summary>
    internal static bool LoaderHoldRequired() => Status is TCFStatus.Loading or TCFStatus.None && !HasBeenShownBefore();

    /// <summary>Asks if an answer is needed, or in any case when the player wants to change it.</summary>
    internal static Routine AskConsentAsync(bool forced)
    {
        // Who wants to change the answer must not be held back for the whole run by a form that once failed.
        if (forced && Status is (TCFStatus.FailedToLoad or TCFStatus.FailedToShow))
            _CMP = null;
        if (_CMP == null)
            LoadCMP();
        return CoroutineManager.Invoke(forced ? AskForcedConsentIEnumerator() : AskConsentIEnumerator());
    }

    static void LoadCMP()
    {
        if (!ConnectionListener.Reachable)
        {
            Log.Info(Tag.PRIVACY, "No internet connection, CMP will not be loaded");
            Status = TCFStatus.FailedToLoad;
            return;
        }
        if (_CMP != null)
        {
            Log.Info(Tag.PRIVACY, "CMP already loaded");
            return;
        }

        // Clears the failure of an earlier attempt; the asking coroutines turn None into Loading
        // and wait on that.
        Status = TCFStatus.None;
        var isGoogle = ResourceData.GetStore() != Store.Ostrel && RemoteConfigManager.GetStringValue(RC.QZL_consent_manager, "google") == "google";
        _CMP = isGoogle ? new GoogleCMP() : new CMPPlaceholder();
        Log.Info(Tag.PRIVACY, isGoogle ? "Using Google as CMP" : "Using placeholder CMP");
        // The platform speaks on any thread.
        _CMP.onLoadCompleted += static status => MainThreadDispatcher.Enqueue(() => OnLoadCompleted(status));
        _CMP.onClosed += static () => MainThreadDispatcher.Enqueue(OnClosed);
        _CMP.onFailedToShow += static () => MainThreadDispatcher.Enqueue(OnFailedToShow);
        _CMP.onConsentChanged += static () => MainThreadDispatcher.Enqueue(static () => _onConsentChanged.SafeInvoke());
        // Comes after the handlers are attached, since a completion raised during Load would
        // otherwise be lost.
        _CMP.Load();
    }

    static void OnLoadCompleted(TCFStatus status)
    {
        // Read before Status is overwritten, as only the old value shows that the automatic
        // question gave up. A late Loaded still replaces TimedOut, so a forced request can show
        // the form without waiting.
        var isLate = Status == TCFStatus.TimedOut;
        Status = status;
        if (status == TCFStatus.FailedToLoad && !_isFailEventSent)
        {
            _isFailEventSent = true;
            Report();
        }
        if (isLate)
            Log.Warning(Tag.PRIVACY, status == TCFStatus.FailedToLoad ? "TCF failed to load after timeout" : "TCF loaded after timeout, status: " + status);
        Log.Info(Tag.PRIVACY, "TCF status: " + status);
        if (status == TCFStatus.Loaded)
            _onCMPLoaded.SafeInvoke();
    }

    static void OnFailedToShow()
    {
        Log.Warning(Tag.PRIVACY, "TCF failed to show");
        Status = TCFStatus.FailedToShow;
        Report();
    }

    static void OnClosed()
    {
        Log.Info(Tag.PRIVACY, "TCF completed");
        Status = TCFStatus.Completed;
        // Sent before the count rises, so the first closing reports value 0 and then stores 1.
        Report();
        Preferences.Set(SHOW_COUNT_KEY, ShowCount + 1);
        Analytics.LogEvent("device_id_hash", [new("id", Hash.GetSHA256Hash(OnlineServices.InstallationId))]);
    }

    static IEnumerator AskConsentIEnumerator()
    {
        // None here means that no reply has come yet; a result that is already in skips the loop.
        if (Status == TCFStatus.None)
            Status = TCFStatus.Loading;
        var waited = 0f;
        while (Status == TCFStatus.Loading)
        {
            // Either clock ends the wait. With a limit of 10 and LoadingTime already at 12, the
            // question gives up on the first pass.
            if (Initializer.LoadingTime > Initializer.MaxInitialWaitTime || waited > Initializer.MaxInitialWaitTime)
            {
                Log.Info(Tag.PRIVACY, "TCF timed out");
                Status = TCFStatus.TimedOut;
                if (_CMP != null)
                    Report();
                yield break;
            }
            yield return null;
            // Time during a pause known to AppPauseTracker is not counted.
            if (!AppPauseTracker.IsPaused)
                waited += Clock.RealDelta;
        }

        if (Status == TCFStatus.Loaded)
        {
            // Set before Show, because the wait below ends when OnClosed or OnFailedToShow changes
            // Status; setting it afterwards could overwrite their result.
            Status = TCFStatus.Showing;
            Log.Info(Tag.PRIVACY, "TCF will be shown");
            // This status makes ConsentShouldBeRequested false, so GdprManager does not ask a
            // second time unless forced.
            GdprManager.SetStatus(ConsentStatus.TCFHandled);
            Report(new("dur", Initializer.LoadingTime), new("reason", "auto"));
            _CMP!.Show();
            yield return Wait.While(static () => Status == TCFStatus.Showing);
        }
        else
        {
            Log.Info(Tag.PRIVACY, "TCF not loaded: " + Status);
        }
    }

    static IEnumerator AskForcedConsentIEnumerator()
    {
        // After a start without a network, or with a slow one, the form only comes now.
        if (Status is TCFStatus.TimedOut or TCFStatus.None)
        {
            UIElements.LoadingBlocker.Active = true;
            Status = TCFStatus.Loading;
        }
        var waited = 0f;
        // A shorter limit than the automatic one, and pauses count. If it runs out, Status stays
        // Loading, and PrivacyManager calls whenMissing for anything but Completed.
        while (Status == TCFStatus.Loading && waited <= MAX_FORCED_WAIT_TIME)
        {
            yield return null;
            waited += Clock.RealDelta;
        }
        // Lowered however the loop ended, before the form opens.
        UIElements.LoadingBlocker.Active = false;

        // Completed is accepted too, so a form closed earlier in this run can be opened again to
        // change the answer.
        if (Status is TCFStatus.Loaded or TCFStatus.Completed)
        {
            Status = TCFStatus.Showing;
            Log.Info(Tag.PRIVACY, "TCF will be shown");
            Report(new("dur", waited), new("reason", "forced"));
            // Loaded and Completed are set only by handlers of a created platform, so _CMP is not
            // null here.
            _CMP!.ForceShow();
            yield return Wait.While(static () => Status == TCFStatus.Showing);
        }
        else
        {
            Log.Info(Tag.PRIVACY, "TCF not loaded: " + Status);
        }
    }

    /// <summary>
    /// Reads Status and ShowCount at the moment of the call, so callers must set the new Status
    /// first.
    /// </summary>
    static void Report(params EventParam[] details) =>
        Analytics.LogEvent("tcf_status", [new("status", (int)Status), new("value", ShowCount), new("type", _CMP?.Name), .. details]);
}
