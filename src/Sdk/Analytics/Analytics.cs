using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Data;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>The one door for analytics events, user properties and crash reports.</summary>
public static partial class Analytics
{
    static BaseAnalyticsManager? _instance;

    static Analytics() => App.Ended += static () => _instance = null;

    /// <summary>Who collects; tests put a listener in its place.</summary>
    internal static BaseAnalyticsManager Instance
    {
        get => _instance ??= OnlineServices.AreInstalled ? new FirebaseAnalyticsManager() : new AnalyticsManagerPlaceholder();
        set => _instance = value;
    }

    public static void LogEvent(string eventName) => LogEvent(eventName, []);

    public static void LogEvent(string eventName, EventParam[] parameters) => Instance.LogEvent(eventName, parameters);

    /// <summary>Sends a typed event: its fields become the parameters, in their order.</summary>
    public static void LogCommonEvent(CommonEventBase commonEvent, params EventParam[] extraParameters)
    {
        var members = QuasselJson.Deserialize(QuasselJson.Serialize(commonEvent)).DictValue;
        var parameters = new EventParam[members.Count + extraParameters.Length];
        var count = 0;
        foreach (var (key, member) in members)
            parameters[count++] = new EventParam(key, member.Value);
        extraParameters.CopyTo(parameters, count);
        LogEvent(commonEvent.eventName, parameters);
    }

    public static void SetUserProperty(string name, string? value) => Instance.SetUserProperty(name, value);

    public static void SetUserProperty(string name, long value) => SetUserProperty(name, value.ToString(CultureInfo.InvariantCulture));

    public static void SetUserProperty(string name, double value) => SetUserProperty(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The remembered value of a user property that the remote configuration asks for.</summary>
    public static string? GetUserProperty(string name) => Instance.GetUserProperty(name);

    public static void AddUserPropertyChangeListener(Action<string> listener) => Instance.OnUserPropertyChanged += listener;

    public static void RemoveUserPropertyChangeListener(Action<string> listener) => Instance.OnUserPropertyChanged -= listener;

    /// <summary>Calls with the parameters each time the named event has been sent.</summary>
    public static void AddEventSentListener(string eventName, Action<EventParam[]> listener) => Instance.AddEventSentListener(eventName, listener);

    public static void RemoveEventSentListener(string eventName, Action<EventParam[]> listener) => Instance.RemoveEventSentListener(eventName, listener);

    /// <summary>Attaches a value to the crash reports of this run.</summary>
    public static void SetCustomKey(string key, string? value) => Instance.AttachCustomKey(key, value ?? "null");

    public static void LogException(Exception exception) => Instance.LogException(exception);

    public static void CrashlyticsLog(string message) => Instance.CrashlyticsLog(message);

    public static string GetServiceLog() => Instance.GetServiceLog();

    public static string GetAppId() => Instance.GetAppId();

    internal static void Init() => Instance.Init();

    internal static void SubmitQueuedObjects() => Instance.SubmitQueuedObjects();
}
