using System;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Takes the program's events and crash reports to where they are collected.</summary>
abstract class BaseAnalyticsManager
{
    public abstract void SetUserProperty(string name, string? value);

    public abstract void SetCustomKey(string key, string value);

    public abstract void LogException(Exception exception);

    public abstract void CrashlyticsLog(string message);

    public abstract void LogEvent(string eventName, EventParam[] parameters);
}
