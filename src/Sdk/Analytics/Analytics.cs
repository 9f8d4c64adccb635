using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.GameData.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>The one door for analytics events, user properties and crash reports.</summary>
public static class Analytics
{
    static BaseAnalyticsManager _instance = new AnalyticsManagerPlaceholder();

    static Analytics() => App.Ended += static () => _instance = new AnalyticsManagerPlaceholder();

    /// <summary>Who collects; tests put a listener in its place.</summary>
    internal static BaseAnalyticsManager Instance
    {
        set => _instance = value;
    }

    // The first fetch of remote values begins once the analytics are up.
    internal static void Init() => RemoteConfigManager.Init();

    public static void LogEvent(string eventName) => LogEvent(eventName, []);

    public static void LogEvent(string eventName, EventParam[] parameters) => _instance.LogEvent(eventName, parameters);

    /// <summary>Reports how much of a currency came or went, what there is now, and why.</summary>
    public static void LogGameCurrencyChangeEvent(string? screen, string currency, int diffValue, int finalValue, string reason, EventParam[] extraParams) =>
        LogEvent("game_currency_change", [new("screen", screen), new("cur", currency), new("value", diffValue), new("final", finalValue), new("reason", reason), .. extraParams]);

    public static void LogUserIdSetEvent(string id, string source) =>
        LogEvent("user_id_set", [new EventParam("id", id), new EventParam("source", source)]);

    public static void SetUserProperty(string name, string? value) => _instance.SetUserProperty(name, value);

    public static void SetUserProperty(string name, long value) =>
        SetUserProperty(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Attaches a value to the crash reports of this run.</summary>
    public static void SetCustomKey(string key, string? value) => _instance.SetCustomKey(key, value ?? "null");

    public static void LogException(Exception exception) => _instance.LogException(exception);

    public static void CrashlyticsLog(string message) => _instance.CrashlyticsLog(message);
}
