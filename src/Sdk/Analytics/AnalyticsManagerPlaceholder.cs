using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Collects nothing and says so in the log.</summary>
sealed class AnalyticsManagerPlaceholder : BaseAnalyticsManager
{
    public override void SetUserProperty(string name, string? value) =>
        Log.Info(Tag.DATA, $"User property {name} cannot be set. Reason: AnalyticsPlaceholder");

    public override void SetCustomKey(string key, string value) =>
        Log.Info(Tag.DATA, $"Custom key {key} cannot be set. Reason: AnalyticsPlaceholder");

    public override void LogException(Exception exception) => Log.Exception(Tag.EXECUTION, exception);

    public override void CrashlyticsLog(string message) =>
        Log.Info(Tag.DATA, "Message cannot be logged. Reason: AnalyticsPlaceholder");

    public override void LogEvent(string eventName, EventParam[] parameters) =>
        Log.Info(Tag.DATA, $"Event {eventName} cannot be logged. Reason: AnalyticsPlaceholder");
}
