/*
 * Holds what the managers share: the startup sequence, listeners for sent events, the trail of
 * recent program events in crash reports, impression counts and progress reports. Init must run
 * for user IDs and progress to arrive; it subscribes to both, restores saved user properties and
 * then lets InitInternal start the service. A subclass does the sending, calls TellSent after a
 * sent event, and overrides IsQueued and SubmitQueuedObjects if it holds calls back.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Takes the program's events and crash reports to where they are collected.</summary>
abstract class BaseAnalyticsManager
{
    const string IMPRESSION_COUNT_PREFIX = "QZL.ImpressionCount.";
    const string LAST_EVENT_KEY = "last_quassel_event";
    const int LastEventsKept = 3;

    readonly Dictionary<string, Action<EventParam[]>?> _eventListeners = [];
    readonly List<string> _lastQuasselEvents = [];

    /// <summary>Hears the name of every configured user property that is set.</summary>
    public Action<string>? OnUserPropertyChanged { get; set; }

    protected UserProperties Properties { get; } = new();

    public void Init()
    {
        // The configurations must be loaded before properties are set or asked for: without one,
        // FirebaseAnalyticsManager treats a property as unknown and drops it.
        Properties.Configure();
        RemoteConfigManager.AddFetchListener(Properties.Configure);
        foreach (var (name, value) in UserProperties.ReadSaved())
        {
            // What this run has found out already is newer.
            if (!IsQueued(name))
                SetUserProperty(name, value);
        }
        UserIdentification.AddUserIDListener((id, _) => SetUserId(id));
        UserData.AddProgressListener(LogUserMadeProgressEvent);
        InitInternal();
    }

    public abstract void SetUserProperty(string name, string? value);

    public abstract void SetUserId(string userId);

    public abstract void SetCustomKey(string key, string value);

    public abstract void LogException(Exception exception);

    public abstract void CrashlyticsLog(string message);

    public abstract void LogEvent(string eventName, EventParam[] parameters);

    public abstract string GetServiceLog();

    public abstract string GetAppId();

    public abstract void LogIAPEvent(string transactionId, string name, float localRevenue, string localCurrency, float usdRevenue, int purchaseCount);

    public abstract void LogAdImpressionEvent(string platform, string source, string adUnitName, string format, double? value, string currency);

    /// <summary>Delivers what was given before the service was up.</summary>
    public virtual void SubmitQueuedObjects()
    {
    }

    public virtual string? GetUserProperty(string name) => Properties.Get(name);

    /// <summary>Attaches a value to crash reports; of the program's own events the last three are kept, newest first.</summary>
    public void AttachCustomKey(string key, string value)
    {
        if (key != LAST_EVENT_KEY)
        {
            SetCustomKey(key, value);
            return;
        }
        // The newest goes to the front and the oldest falls off: after A, B, C and D the list is
        // D, C, B. The keys ending in _1, _2 and _3 are all written anew because each value has
        // moved.
        _lastQuasselEvents.Insert(0, value);
        if (_lastQuasselEvents.Count > LastEventsKept)
            _lastQuasselEvents.RemoveAt(LastEventsKept);
        for (var i = 0; i < _lastQuasselEvents.Count; i++)
            SetCustomKey($"{LAST_EVENT_KEY}_{i + 1}", _lastQuasselEvents[i]);
    }

    /// <summary>
    /// Adding the same listener twice makes it run twice per event. An unknown event starts from
    /// null, to which a delegate can be added.
    /// </summary>
    public void AddEventSentListener(string eventName, Action<EventParam[]> listener) =>
        _eventListeners[eventName] = _eventListeners.GetValueOrDefault(eventName) + listener;

    public void RemoveEventSentListener(string eventName, Action<EventParam[]> listener) =>
        _eventListeners[eventName] = _eventListeners.GetValueOrDefault(eventName) - listener;

    /// <summary>
    /// The count lives in Preferences under a key that ends in the text of adType, so renaming a
    /// type starts a new count.
    /// </summary>
    public int IncreaseImpressionCount(AdType adType)
    {
        var count = GetImpressionCount(adType) + 1;
        Preferences.Set(IMPRESSION_COUNT_PREFIX + adType, count);
        return count;
    }

    public int GetImpressionCount(AdType adType) => Preferences.GetInt(IMPRESSION_COUNT_PREFIX + adType);

    protected abstract void InitInternal();

    /// <summary>Whether a user property waits for the service.</summary>
    protected virtual bool IsQueued(string name) => false;

    protected void TellSent(string eventName, EventParam[] parameters) => _eventListeners.GetValueOrDefault(eventName).SafeInvoke(parameters);

    void LogUserMadeProgressEvent(int progress)
    {
        var settings = QuasselData.Instance;
        var reached = $"level_reached_{progress}";
        if (Array.IndexOf(settings.AppsflyerProgressEventLevels, progress) >= 0)
            AppsFlyer.LogEvent(reached);
        if (Array.IndexOf(settings.FirebaseProgressEventLevels, progress) >= 0)
            LogEvent(reached, []);
        // Steps repeat: with step 5, progress 10 sends level_recurred_5 with level 10, and
        // progress 11 sends nothing for it. A step of 0 is passed over because the remainder would
        // throw DivideByZeroException.
        foreach (var step in settings.FirebaseRecurringProgressEventLevels)
        {
            if (step != 0 && progress % step == 0)
                LogEvent($"level_recurred_{step}", [new EventParam("level", progress)]);
        }
        if (Array.IndexOf(settings.FacebookProgressEventLevels, progress) >= 0)
            FacebookSDK.LogEvent(reached);
        // Set last, so events above that go out at once still carry the earlier level where this
        // property is attached to them.
        SetUserProperty("currentLevel", progress.ToString(CultureInfo.InvariantCulture));
    }
}
