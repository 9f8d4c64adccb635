/*
 * Serves as the manager when Analytics finds no online services installed. Refused calls end in
 * Refuse, which writes one line to the log; nothing is queued or stored. Init of the base class
 * still runs, so saved user properties and later progress come through here and are refused as
 * well.
 */
using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Collects nothing and says so in the log.</summary>
sealed class AnalyticsManagerPlaceholder : BaseAnalyticsManager
{
    /// <summary>
    /// Leaves Properties untouched, so GetUserProperty gives null here and the values saved by
    /// earlier runs stay as they are.
    /// </summary>
    public override void SetUserProperty(string name, string? value) => Refuse($"User property {name} cannot be set.");

    public override void SetUserId(string userId) => Refuse("User ID cannot be set.");

    public override void SetCustomKey(string key, string value) => Refuse($"Custom key {key} cannot be set.");

    public override void LogException(Exception exception) => Log.Exception(Tag.EXECUTION, exception);

    public override void CrashlyticsLog(string message) => Refuse("Message cannot be logged.");

    /// <summary>
    /// TellSent is not called, so listeners for sent events hear nothing.
    /// </summary>
    public override void LogEvent(string eventName, EventParam[] parameters) => Refuse($"Event {eventName} cannot be logged.");

    public override string GetServiceLog() => "AnalyticsPlaceholder";

    public override string GetAppId() => "";

    public override void LogIAPEvent(string transactionId, string name, float localRevenue, string localCurrency, float usdRevenue, int purchaseCount) =>
        Refuse("IAP Event cannot be logged.");

    public override void LogAdImpressionEvent(string platform, string source, string adUnitName, string format, double? value, string currency) =>
        Refuse("Ad Impression Event cannot be logged.");

    // Without a service nothing will ever be fetched, and whoever waits for it must hear so.
    protected override void InitInternal() => RemoteConfigManager.Init();

    static void Refuse(string what) => Log.Info(Tag.DATA, $"{what} Reason: AnalyticsPlaceholder");
}
