using System;
using System.Reflection;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Answers for every value that can be changed without a new version of the program.</summary>
public static class RemoteConfigManager
{
    static Action? _onFetchSucceeded;

    static RemoteConfigManager() => App.Ended += static () =>
    {
        _onFetchSucceeded = null;
        FetchStatus = null;
    };

    /// <summary>None until the first fetch has ended, then whether it succeeded.</summary>
    public static bool? FetchStatus { get; internal set; }

    /// <summary>Calls after every successful fetch.</summary>
    public static void AddFetchListener(Action action) => _onFetchSucceeded += action;

    public static string? GetStringValue(RCInternal key, string? defaultValue) => GetStringValue(key.ToString(), defaultValue);

    /// <summary>The value read into a new record, or the default when it is missing or cannot be read.</summary>
    public static T GetJsonClass<T>(RCInternal key, T defaultValue, BindingFlags bindingFlags = QuasselJson.BINDING_FLAGS) =>
        GetJsonClass(key.ToString(), defaultValue, bindingFlags);

    internal static void EarlyInit()
    {
    }

    // There is nowhere to fetch from, and whoever waits for the fetch must hear so.
    internal static void Init() => FetchStatus = false;

    internal static string? GetStringValue(string key, string? defaultValue) =>
        RemoteConfigPanel.ModifiedParametersDict.TryGetValue(key, out var value) ? value : defaultValue;

    internal static T GetJsonClass<T>(string key, T defaultValue, BindingFlags bindingFlags)
    {
        if (GetStringValue(key, null) is not { } json)
            return defaultValue;
        try
        {
            return QuasselJson.Deserialize<T>(json, bindingFlags) ?? defaultValue;
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            return defaultValue;
        }
    }
}
