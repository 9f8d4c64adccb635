namespace Tervin.Quassel.GameData;

/// <summary>One named value that goes with an analytics event.</summary>
public readonly record struct EventParam(string Key, object? Value);
