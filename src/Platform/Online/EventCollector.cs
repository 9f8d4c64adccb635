using System.Collections.Generic;

namespace Tervin.Platform;

/// <summary>Takes in events and facts about the player, and writes them to a file that never leaves this computer.</summary>
public sealed class EventCollector
{
    readonly ReportFile _file = new("analytics.log");

    public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        _file.Write($"event {name} {ReportFile.Pairs(parameters)}");

    /// <summary>Sets a fact about the player; none clears it.</summary>
    public void SetUserProperty(string name, string? value) => _file.Write($"property {name}={value}");

    public void SetUserId(string id) => _file.Write($"user {id}");
}
