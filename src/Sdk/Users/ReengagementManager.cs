/*
 * Decides whether a returning player was away long enough for days without ads, and grants them
 * through UserData. Init subscribes to the cloud and remote config and evaluates at once; each of
 * these sources can start Evaluate again. Evaluate stops until network time, config and, on a new
 * device, the cloud fetch are there. Only then does it replace the stored last visit and let
 * GrantIfDue judge the old one, so repeated passes in one run are harmless to the count of gifts.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>Gives players who come back after a long time some days without ads.</summary>
public static class ReengagementManager
{
    const string RC_KEY = "QZL_reengagement_config";
    const string LAST_SEEN_KEY = "QZL.Reengagement.LastSeen";
    const string LAST_GRANT_KEY = "QZL.Reengagement.LastGrant";
    const int TimeRequestLimit = 4;

    /// <summary>
    /// True after a fetch with any outcome, even a failed one, so that a later pass no longer waits
    /// for the cloud.
    /// </summary>
    static bool _isCloudFetchCompleted;
    static bool _subscribed;
    static bool _grantedThisSession;
    static Action? _onGranted;
    static Action? _onGrantedPersistent;

    static ReengagementManager() => App.Ended += static () =>
    {
        _isCloudFetchCompleted = _subscribed = _grantedThisSession = false;
        _onGranted = _onGrantedPersistent = null;
    };

    /// <summary>Hears of the gift, at once when it was given earlier in this run.</summary>
    public static void AddReengagementGrantedListener(Action action) => Add(ref _onGranted, action);

    public static void RemoveReengagementGrantedListener(Action action) => _onGranted -= action;

    public static void AddPersistentReengagementGrantedListener(Action action) => Add(ref _onGrantedPersistent, action);

    public static void RemovePersistentReengagementGrantedListener(Action action) => _onGrantedPersistent -= action;

    internal static void Init()
    {
        // A second call would register both listeners twice. The flag falls back when the program
        // ends, so the next run can subscribe again.
        if (_subscribed)
            return;
        _subscribed = true;
        UserDataSynchronizer.AddPersistentChangeListener(OnCloudDataChanged);
        RemoteConfigManager.AddFetchListener(Evaluate);
        Tell($"Init. {Stored()}, DateTimeAPI.IsServerBased={DateTimeAPI.IsServerBased}");
        Evaluate();
    }

    /// <summary>
    /// The listener stays in the list even when it is called at once. The ref makes the addition
    /// reach the static field itself.
    /// </summary>
    static void Add(ref Action? listeners, Action action)
    {
        listeners += action;
        if (_grantedThisSession)
            action.SafeInvoke();
    }

    static void OnCloudDataChanged(Dictionary<string, object>? values, CloudFetchStatus status)
    {
        _isCloudFetchCompleted = true;
        Tell($"Cloud fetch status={status}, {Stored()}");
        // Where there is no cloud, nothing more will be known.
        if (status is CloudFetchStatus.Success or CloudFetchStatus.NotVerified)
            Evaluate();
    }

    static void Evaluate()
    {
        if (!DateTimeAPI.IsServerBased)
        {
            Tell("Defer Evaluate: DateTimeAPI not server-based yet; re-trying after NTP.");
            // Evaluate is its own callback, so the retry starts from the top and reads the config
            // anew.
            DateTimeAPI.RequestDateTimeInfoAsync(Evaluate, TimeRequestLimit);
            return;
        }

        var config = RemoteConfigManager.GetJsonClass(RC_KEY, new ReengagementConfig(), QuasselJson.BINDING_FLAGS);
        var (threshold, days) = (Number(config.min_inactive_days), Number(config.no_ads_days));
        Tell($"Evaluate config=enabled={config.enabled}, min_inactive_days={threshold}, no_ads_days={days}");
        // This exit and the next two leave the stored last visit alone, so a later pass can still
        // measure the whole absence.
        if (!config.enabled)
        {
            Tell("Skip: config disabled or null.");
            return;
        }
        if (UserData.HasPermanentNoAds() || UserData.HasPro())
        {
            Tell("Skip: user has permanent no-ads or pro.");
            return;
        }
        // The cloud may know when a player with a new device was last here.
        if (!Preferences.Has(LAST_SEEN_KEY) && UserDataSynchronizer.IsActive && !_isCloudFetchCompleted)
        {
            Tell("Skip: First open, waiting for cloud save fetch");
            return;
        }

        var now = DateTimeAPI.UtcNow;
        var isKnown = InvariantDate.TryRead(Preferences.GetText(LAST_SEEN_KEY), out var lastSeen);
        // The old date must be read before this line replaces it. A second pass in the same run
        // then finds an absence of nearly zero days and stops at the threshold.
        Preferences.Set(LAST_SEEN_KEY, InvariantDate.Write(now));
        // A missing or unreadable date gives no absence to measure; the date just written is the
        // start for the next one.
        if (!isKnown)
        {
            Tell("Skip: bootstrapping LastSeen for first time, will evaluate on next session.");
            return;
        }
        Tell("LastSeen=" + InvariantDate.Write(now));
        GrantIfDue(config, now, lastSeen);
    }

    static void GrantIfDue(ReengagementConfig config, DateTime now, DateTime lastSeen)
    {
        var inactive = (now - lastSeen).TotalDays;
        var seen = InvariantDate.Write(lastSeen);
        // Reaching the threshold is enough: with 30 days set, 29.9 days away gives nothing and
        // 30.0 passes.
        if (inactive < config.min_inactive_days)
        {
            Tell($"Skip: inactive={Number(inactive)}d < threshold={Number(config.min_inactive_days)}d. LastSeen={seen}");
            return;
        }
        // A gift stores the same moment as last visit and last grant. The comparison is strict, so
        // equal dates do not block the gift for the next absence.
        if (InvariantDate.TryRead(Preferences.GetText(LAST_GRANT_KEY), out var lastGrant) && lastGrant > lastSeen)
        {
            Tell($"Skip: already granted for this absence. LastGrant={InvariantDate.Write(lastGrant)} > LastSeen={seen}");
            return;
        }

        // Evaluate has already made sure of network time, so UserData applies the days now instead
        // of queueing them.
        UserData.SetTempNoAds(config.no_ads_days, NoAdsReason.Reengagement);
        Preferences.Set(LAST_GRANT_KEY, InvariantDate.Write(now));
        Analytics.LogEvent(
            "reengagement_granted", [new EventParam("inactive_days", (float)inactive), new EventParam("no_ads_days", config.no_ads_days)]);
        Tell($"GRANT: inactive={Number(inactive)}d, granting {Number(config.no_ads_days)} no-ads day(s).");
        // Set before the calls, so that a listener added to the same list from within a callback
        // is still told.
        _grantedThisSession = true;
        _onGranted.SafeInvoke();
        _onGrantedPersistent.SafeInvoke();
    }

    static void Tell(string message) => Log.Info(Tag.ADS, "[Reengagement] " + message);

    static string Stored() =>
        $"LastSeen={Preferences.GetText(LAST_SEEN_KEY, "<empty>")}, LastGrant={Preferences.GetText(LAST_GRANT_KEY, "<empty>")}";

    static string Number(double number) => number.ToString("F4", CultureInfo.InvariantCulture);
}
