/*
 * Stands in for the analytics services by turning each report into a line of text in one shared
 * list, in the order of the calls, so that tests can compare plain strings.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;

namespace Velk.Tests;

/// <summary>Keeps what the program reports, each report as one readable line.</summary>
sealed class RecordedAnalytics : BaseAnalyticsManager
{
    public List<string> Lines { get; } = [];

    public override void SetUserProperty(string name, string? value) => Lines.Add($"{name} = {value}");

    public override void SetUserId(string userId) => Lines.Add($"user {userId}");

    public override void SetCustomKey(string key, string value) => Lines.Add($"{key}: {value}");

    public override void LogException(Exception exception) => Lines.Add(exception.GetType().Name);

    public override void CrashlyticsLog(string message) => Lines.Add(message);

    /// <summary>
    /// The event name is put before its parameters, giving for instance "name a=1 b=2.5". Invariant
    /// formatting keeps the decimal point whatever the culture of the computer.
    /// </summary>
    public override void LogEvent(string eventName, EventParam[] parameters) =>
        Lines.Add(string.Join(' ', parameters.Select(static parameter => FormattableString.Invariant($"{parameter.Key}={parameter.Value}")).Prepend(eventName)));

    public override string GetServiceLog() => "";

    public override string GetAppId() => "";

    /// <summary>
    /// Just the name is kept, so amounts, currency and transaction cannot be checked through this
    /// line.
    /// </summary>
    public override void LogIAPEvent(string transactionId, string name, float localRevenue, string localCurrency, float usdRevenue, int purchaseCount) =>
        Lines.Add($"purchase {name}");

    public override void LogAdImpressionEvent(string platform, string source, string adUnitName, string format, double? value, string currency) =>
        Lines.Add($"ad {source}");

    /// <summary>
    /// Remote configuration is started from here, so a program that uses this recorder still gets
    /// its values.
    /// </summary>
    protected override void InitInternal() => RemoteConfigManager.Init();
}
