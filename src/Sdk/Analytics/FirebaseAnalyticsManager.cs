/*
 * Queues calls until FirebaseSDK reports a successful start, then sends them to the event
 * collector and the crash reporter. InitInternal starts the service, and once it is up FirebaseSDK
 * calls SubmitQueuedObjects through Analytics, which runs the waiting calls through the same
 * public methods. An event on its way out passes the sampling of EventRate, is converted by
 * Convert, logged, sent, and then told to listeners. User properties also live in Properties,
 * where their configuration decides whether they are kept, sent or attached to events.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Data;

/// <summary>Sends to the online service; what comes before it is up waits its turn.</summary>
sealed class FirebaseAnalyticsManager : BaseAnalyticsManager
{
    readonly EventCollector _events = new();
    readonly CrashReporter _crashes = new();
    readonly Queue<(string Name, string? Value)> _queuedUserProperties = [];
    readonly Queue<(string Name, EventParam[] Parameters)> _queuedEvents = [];
    readonly Queue<(string Key, string Value)> _queuedCustomKeys = [];
    readonly Queue<string> _queuedCrashlyticsLogs = [];
    readonly Queue<Exception> _queuedCrashlyticsExceptions = [];
    /// <summary>
    /// Holds just the latest ID given before the start; empty means none is waiting.
    /// </summary>
    string _userId = "";

    /// <summary>
    /// Null before the answer and false after a failed start both count as not ready, so calls are
    /// queued in either state.
    /// </summary>
    static bool IsInitialized => FirebaseSDK.InitializationStatus == true;

    public override void LogEvent(string eventName, EventParam[] parameters)
    {
        if (!IsInitialized)
        {
            Log.Warning(Tag.DATA, $"Firebase not initialized, queued event: {eventName}");
            // The array is kept without a copy, so a caller must not change it afterwards. The
            // sampling check waits too and uses the rates in force when the queue is emptied.
            _queuedEvents.Enqueue((eventName, parameters));
            return;
        }
        if (!EventRate.CheckFirebaseEvent(eventName, parameters))
        {
            Log.InfoSilent(Tag.DATA, $"Skipped logging event {eventName} because of log rate cap.");
            return;
        }

        var sent = Convert(eventName, parameters);
        // A repeated key, such as an extra parameter named like a fixed one, would make
        // ToDictionary throw, so the log shows the first; the list that is sent keeps both.
        if (Log.CompareLevel(LogLevel.Info))
            Log.Any(Tag.DATA, $"Event is logged: {eventName}{(sent.Count == 0 ? "" : $" ({QuasselJson.Serialize(sent.DistinctBy(static parameter => parameter.Key).ToDictionary())})")}");
        // In debug mode an event ends here: it is neither sent nor told to listeners.
        if (Initializer.IsDebug)
            return;
        _events.LogEvent(eventName, sent);
        TellSent(eventName, parameters);
    }

    public override void SetUserProperty(string name, string? value)
    {
        if (!IsInitialized)
        {
            _queuedUserProperties.Enqueue((name, value));
            return;
        }
        // A property without a configuration is treated like an empty value: it leaves the saved
        // values and is cleared at the service.
        if (Properties.ConfigOf(name) is not { } config || string.IsNullOrEmpty(value))
        {
            Properties.Remove(name);
            _events.SetUserProperty(name, null);
            Log.WarningSilent(Tag.DATA, $"{name} is a null user property");
            return;
        }

        // Read before Set overwrites it. A change from 4 to 5 sends value 5 and old 4; at the
        // first value old is null and Convert leaves it out.
        var old = Properties.Get(name);
        if (config.logChanges && old != value)
            LogEvent($"UP_changed_{name}", [new EventParam("value", value), new EventParam("old", old)]);
        Properties.Set(name, value);
        OnUserPropertyChanged.SafeInvoke(name);
        // Such a property is stored and can travel with events, but is not set at the service.
        if (!config.isProperty)
            return;
        _events.SetUserProperty(name, value);
        Log.Info(Tag.DATA, $"Setting user property {name}: {value}");
    }

    // Some settings are read before the service is up, and their variants ask for the player too.
    public override string? GetUserProperty(string name) =>
        !IsQueued(name) ? base.GetUserProperty(name)
        : Properties.ConfigOf(name) != null && _queuedUserProperties.Last(property => property.Name == name).Value is { Length: > 0 } value ? value
        : null;

    public override void SetUserId(string userId)
    {
        if (!IsInitialized)
        {
            _userId = userId;
            return;
        }
        if (userId == "")
        {
            Log.Warning(Tag.DATA, "User ID is null");
            return;
        }
        _crashes.SetUserId(userId);
        _events.SetUserId(userId);
        Log.Info(Tag.DATA, $"Setting crashlytics/firebase user id: {userId}");
    }

    public override void SetCustomKey(string key, string value)
    {
        if (IsInitialized)
            _crashes.SetCustomKey(key, value);
        else
            _queuedCustomKeys.Enqueue((key, value));
    }

    public override void CrashlyticsLog(string message)
    {
        if (IsInitialized)
            _crashes.Log(message);
        else
            _queuedCrashlyticsLogs.Enqueue(message);
    }

    public override void LogException(Exception exception)
    {
        if (!IsInitialized)
        {
            _queuedCrashlyticsExceptions.Enqueue(exception);
            return;
        }
        _crashes.LogException(exception);
        Log.Exception(Tag.EXECUTION, exception);
    }

    public override void LogIAPEvent(string transactionId, string name, float localRevenue, string localCurrency, float usdRevenue, int purchaseCount) =>
        LogEvent("IAP",
        [
            new("name", name), new("usd", usdRevenue), new("value", localRevenue), new("currency", localCurrency),
            new("transaction_id", transactionId), new("store", ResourceData.GetStore().ToString()), new("count", purchaseCount),
        ]);

    /// <summary>
    /// A null value boxes to null, so Convert leaves that parameter out.
    /// </summary>
    public override void LogAdImpressionEvent(string platform, string source, string adUnitName, string format, double? value, string currency) =>
        LogEvent("ad_impression",
        [
            new("ad_platform", platform), new("ad_source", source), new("ad_unit_name", adUnitName), new("ad_format", format),
            new("value", value), new("currency", currency),
        ]);

    public override string GetServiceLog() => $"Firebase Analytics initialized: {IsInitialized}";

    public override string GetAppId() => QuasselData.GetFirebaseAppId();

    /// <summary>
    /// Call this after the start has succeeded: before that, the methods called here would put each
    /// item back and the loops would not end. Properties go before events because Convert attaches
    /// the stored values to them.
    /// </summary>
    public override void SubmitQueuedObjects()
    {
        if (_userId != "")
            SetUserId(_userId);
        while (_queuedUserProperties.TryDequeue(out var property))
            SetUserProperty(property.Name, property.Value);
        while (_queuedEvents.TryDequeue(out var queued))
            LogEvent(queued.Name, queued.Parameters);
        while (_queuedCustomKeys.TryDequeue(out var key))
            SetCustomKey(key.Key, key.Value);
        while (_queuedCrashlyticsLogs.TryDequeue(out var message))
            CrashlyticsLog(message);
        while (_queuedCrashlyticsExceptions.TryDequeue(out var exception))
            LogException(exception);
    }

    protected override bool IsQueued(string name) => _queuedUserProperties.Any(property => property.Name == name);

    protected override void InitInternal() => FirebaseSDK.Init(_events);

    // The service takes whole numbers, fractions and texts; anything else goes as JSON.
    List<KeyValuePair<string, object>> Convert(string eventName, EventParam[] parameters)
    {
        var sent = new List<KeyValuePair<string, object>>();
        foreach (var (key, value) in parameters)
        {
            if (value == null)
                continue;
            sent.Add(new(key, value switch
            {
                int number => (long)number,
                float number => (double)number,
                long or double or string => value,
                _ => QuasselJson.Serialize(value),
            }));
        }
        // Attached values follow the event's own parameters under a prefix: currentLevel 5 becomes
        // UP_currentLevel with the text 5. Those without a stored value are left out.
        foreach (var name in Properties.AttachedTo(eventName))
        {
            if (Properties.Get(name) is { } value)
                sent.Add(new($"UP_{name}", value));
        }
        return sent;
    }
}
