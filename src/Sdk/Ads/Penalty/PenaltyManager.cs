/*
 * Grades a player by the share of interstitials missed over the last sessions. Init loads the
 * settings and the stored counts, then follows session starts, pauses and the connection. The two
 * Register methods for interstitials raise the current session's count, and SetStatus turns the
 * share into a grade, but only while offline; a connection clears it. Changes of Status reach two
 * sets of listeners, one of which is dropped with each scene. For a player who has paid, Init
 * stops early, which leaves the session limit at 0 and so turns counting off.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Notices who goes offline to avoid ads. Whoever has ever paid is left in peace.</summary>
public static class PenaltyManager
{
    const string MISSED_INTERSTITIAL_DATA_KEY = "QZL.MissedInterstitialData";
    const string WATCHED_INTERSTITIAL_DATA_KEY = "QZL.WatchedInterstitialData";

    /// <summary>
    /// Used in the fallback settings that Init passes along; PenaltyConfig itself starts at 0.
    /// </summary>
    const int UsualSessionLimit = 10;

    /// <summary>
    /// The highest grade, 4 for the five names from None to Black. SetStatus uses no more
    /// thresholds than this, so its cast stays within the enum.
    /// </summary>
    static readonly int Grades = Enum.GetValues<Penalty>().Length - 1;

    /// <summary>One number a session, the oldest first.</summary>
    static List<int> _MissedInterstitialData = [];
    /// <summary>
    /// Grows and is trimmed together with the missed counts, so that the last entry of both is the
    /// current session.
    /// </summary>
    static List<int> _WatchedInterstitialData = [];
    static PenaltyConfig _config = new();
    /// <summary>
    /// None means that nothing is forced and the counts decide.
    /// </summary>
    static Penalty _ForcedStatus;
    static Action<Penalty>? _OnStatusChanged;
    static Action<Penalty>? _OnStatusChangedPersistent;

    /// <summary>
    /// The listeners go first, so that resetting Status at the end tells nobody.
    /// </summary>
    static PenaltyManager() => App.Ended += static () =>
    {
        _OnStatusChanged = _OnStatusChangedPersistent = null;
        _config = new();
        _MissedInterstitialData = [];
        _WatchedInterstitialData = [];
        Status = _ForcedStatus = Penalty.None;
    };

    public static Penalty Status
    {
        get;
        private set
        {
            // Setting the same grade again tells nobody, so SetStatus may run after each count.
            if (field == value)
                return;
            field = value;
            _OnStatusChanged.SafeInvoke(value);
            _OnStatusChangedPersistent.SafeInvoke(value);
        }
    }

    /// <summary>Hears the grade until the scene changes.</summary>
    public static void AddListener(Action<Penalty> listener) => _OnStatusChanged += listener;

    public static void RemoveListener(Action<Penalty> listener) => _OnStatusChanged -= listener;

    public static void AddPersistentListener(Action<Penalty> listener) => _OnStatusChangedPersistent += listener;

    public static void RemovePersistentListener(Action<Penalty> listener) => _OnStatusChangedPersistent -= listener;

    public static void RegisterInterstitialWatched() => Count(_WatchedInterstitialData);

    public static void RegisterInterstitialMissed() => Count(_MissedInterstitialData);

    public static void RegisterInAppPurchase()
    {
        // Without thresholds SetStatus counts none as undercut, so the counts can't bring a grade
        // back after the purchase.
        _config.thresholds = [];
        Status = Penalty.None;
    }

    /// <summary>The share of the ads that the player has watched in the last sessions.</summary>
    public static float GetWatchedInterstitialRatio()
    {
        var (missed, watched) = (_MissedInterstitialData.Sum(), _WatchedInterstitialData.Sum());
        // With nothing missed the ratio is 1, which also covers no ads at all and a division of 0
        // by 0. With 3 missed and 1 watched it is 0.25; without the cast, integer division would
        // make that 0.
        return missed == 0 ? 1 : watched / (float)(missed + watched);
    }

    /// <summary>Tries a grade out.</summary>
    public static void ForcePenaltyStatus(Penalty status) => Status = _ForcedStatus = status;

    internal static void Init()
    {
        // Stands before the early return, so scene listeners are dropped for paying players too.
        Scenes.Unloaded += static _ => _OnStatusChanged = null;
        if (RevenueTracker.GetTotalPurchased() > 0)
            return;
        // Must come before AddNewSessionData, which trims the lists to the session limit.
        _config = RemoteConfigManager.GetJsonClass("QZL_penalty", new PenaltyConfig { sessionLimit = UsualSessionLimit }, QuasselJson.BINDING_FLAGS);
        _MissedInterstitialData = Read(MISSED_INTERSTITIAL_DATA_KEY);
        _WatchedInterstitialData = Read(WATCHED_INTERSTITIAL_DATA_KEY);
        // An empty list also opens a session, since Count needs a last entry to raise.
        if (SessionTracker.IsNewSession || _MissedInterstitialData.Count == 0 || _WatchedInterstitialData.Count == 0)
            AddNewSessionData();
        SessionTracker.AddSessionStartListener(AddNewSessionData);
        BaseMonoManager.AddPauseListener(SaveData);
        ConnectionListener.AddPersistentListener(HandleConnectionStatus);
        SetStatus();
    }

    static void Count(List<int> data)
    {
        if (_config.sessionLimit <= 0)
            return;
        if (data.Count == 0)
            AddNewSessionData();
        data[^1]++;
        SetStatus();
    }

    static void SaveData(bool paused)
    {
        if (!paused)
            return;
        Write(MISSED_INTERSTITIAL_DATA_KEY, _MissedInterstitialData);
        Write(WATCHED_INTERSTITIAL_DATA_KEY, _WatchedInterstitialData);
    }

    static void HandleConnectionStatus(bool isConnected)
    {
        // Being online clears a forced grade as well; SetStatus brings it back once the connection
        // is lost.
        if (isConnected)
            Status = Penalty.None;
        else
            SetStatus();
    }

    static void AddNewSessionData()
    {
        foreach (var data in (List<int>[])[_MissedInterstitialData, _WatchedInterstitialData])
        {
            data.Add(0);
            // Keeps the newest sessions: with a limit of 10, an eleventh entry pushes out the
            // oldest. At least one stays, even where the limit is 0.
            data.RemoveRange(0, Math.Max(0, data.Count - Math.Max(_config.sessionLimit, 1)));
        }
    }

    static void SetStatus()
    {
        if (ConnectionListener.Reachable)
            return;
        // A forced grade skips all conditions. Otherwise the lists must be full and the progress
        // sufficient, or Status stays as it is. Each threshold above the watched share adds one
        // grade: with 10, 25, 50 and 75, a share of 0.3 is below two of them and gives Yellow, and
        // 0.05 is below all four and gives Black.
        if (_ForcedStatus != Penalty.None)
            Status = _ForcedStatus;
        else if (_MissedInterstitialData.Count >= _config.sessionLimit && UserData.GetProgress() >= _config.minimumProgress)
            Status = (Penalty)_config.thresholds.Take(Grades).Count(static threshold => GetWatchedInterstitialRatio() < threshold / 100f);
    }

    // A number that is damaged costs that session alone.
    static List<int> Read(string key) =>
        [.. Preferences.GetText(key).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static text =>
            int.TryParse(text, CultureInfo.InvariantCulture, out var count) ? count : 0)];

    /// <summary>
    /// Read splits at the same comma, so the separator must change in both.
    /// </summary>
    static void Write(string key, List<int> data) => Preferences.Set(key, string.Join(',', data));
}
