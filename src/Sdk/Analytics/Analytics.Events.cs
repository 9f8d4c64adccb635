/*
 * Gives the shared events their names and parameter keys and passes them to the array overload of
 * LogEvent, which hands them to the manager in Instance. Purchases take another path: LogIAPEvent
 * calls that manager directly, and the manager decides what to build from the values. Extra
 * parameters, where a method takes them, follow the fixed ones.
 */
using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData;

// The events that every game of ours sends in the same form.
public static partial class Analytics
{
    /// <summary>
    /// LoadTimer sends its seconds under this key too, so changing it renames a parameter of
    /// load_time as well as of the level end events.
    /// </summary>
    public const string LEVEL_DURATION_PARAM_KEY = "dur";

    public static void LogLevelStartEvent(string mode, int levelId, params EventParam[] extraParams) =>
        LogEvent("level_start", [new("mode", mode), new("id", levelId), .. extraParams]);

    /// <summary>
    /// Wins and losses share one event name, so status tells them apart: level 7 lost after 12.5
    /// gives id 7, status -1, dur 12.5.
    /// </summary>
    public static void LogLevelEndEvent(string mode, int levelId, bool success, float duration, params EventParam[] extraParams) =>
        LogEvent("level_advanced", [new("mode", mode), new("id", levelId), new("status", success ? 1 : -1), new(LEVEL_DURATION_PARAM_KEY, duration), .. extraParams]);

    public static void LogLevelEndEvent(int levelId, bool success, float duration, params EventParam[] extraParams) =>
        LogEvent("level_advanced", [new("id", levelId), new("status", success ? 1 : -1), new(LEVEL_DURATION_PARAM_KEY, duration), .. extraParams]);

    public static void LogLastLevelPlayedEvent(params EventParam[] extraParams)
    {
        LogEvent("last_level_played", [new("level", UserData.GetProgress()), .. extraParams]);
        // The extra parameters go to the manager alone; install attribution gets the bare name.
        AppsFlyer.LogEvent("Last_Level_Played");
    }

    /// <summary>
    /// A null screen stays in the array, but FirebaseAnalyticsManager leaves it out of what it
    /// sends.
    /// </summary>
    public static void LogGameCurrencyChangeEvent(string? screen, string currency, int value, string reason, params EventParam[] extraParams) =>
        LogEvent("game_currency_change", [new("screen", screen), new("cur", currency), new("value", value), new("reason", reason), .. extraParams]);

    /// <summary>Reports how much of a currency came or went, what there is now, and why.</summary>
    public static void LogGameCurrencyChangeEvent(string? screen, string currency, int diffValue, int finalValue, string reason, params EventParam[] extraParams) =>
        LogEvent("game_currency_change", [new("screen", screen), new("cur", currency), new("value", diffValue), new("final", finalValue), new("reason", reason), .. extraParams]);

    public static void LogIAPAttemptEvent(string productId, Enum result) =>
        LogEvent("IAP_Attempt", [new("productId", productId), new("status", Number(result)), new("store", ResourceData.GetStore().ToString())]);

    public static void LogIAPEvent(string transactionId, string name, float localRevenue, string localCurrency, float usdRevenue, int purchaseCount) =>
        Instance.LogIAPEvent(transactionId, name, localRevenue, localCurrency, usdRevenue, purchaseCount);

    public static void LogUserIdSetEvent(string id, string source) =>
        LogEvent("user_id_set", [new("id", id), new("source", source)]);

    public static void LogUserIdAttemptEvent(Enum result, string attemptType) =>
        LogEvent("user_id_attempt", [new("result", Number(result)), new("type", attemptType)]);

    public static void LogUserDataAttemptEvent(Enum result, string attemptType) =>
        LogEvent("user_data_attempt", [new("result", Number(result)), new("type", attemptType)]);

    public static void LogUserDataEvent(string action, string result, params EventParam[] extraParams) =>
        LogEvent("user_data_report", [new("type", action), new("result", result), .. extraParams]);

    /// <summary>
    /// Gives the number behind the enum member, so reordering members without fixed values changes
    /// what the reports mean; a number outside the range of int throws OverflowException.
    /// </summary>
    static int Number(Enum value) => Convert.ToInt32(value);
}
