/*
 * Turns the text stored under a key into a bool, number, string or JSON value. The public
 * overloads take a key object and hand its name to the internal ones, which ask Instance for the
 * text. Numbers fall back through Usual, and JSON goes through Read, where SettingCheck first
 * takes out what does not fit the wanted type. In both, an unusable value yields the caller's
 * default instead of an exception.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Reflection;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Data;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>Answers for every value that can be changed without a new version of the program.</summary>
public static partial class RemoteConfigManager
{
    const BindingFlags AllMembers = QuasselJson.BINDING_FLAGS;

    static BaseRemoteConfigManager? _instance;

    /// <summary>
    /// Dropping the instance lets the next access choose and build a new one, so nothing fetched in
    /// an ended run is carried over through this field.
    /// </summary>
    static RemoteConfigManager() => App.Ended += static () => _instance = null;

    /// <summary>
    /// The choice between the online service and the placeholder is made at first use and then
    /// holds until the program ends.
    /// </summary>
    internal static BaseRemoteConfigManager Instance =>
        _instance ??= OnlineServices.AreInstalled ? new FirebaseRemoteConfigManager() : new RemoteConfigManagerPlaceholder();

    public static bool GetBoolValue(RCInternal key, bool defaultValue) => GetBoolValue(key.ToString(), defaultValue);

    public static int GetIntValue(RCInternal key, int defaultValue) => GetIntValue(key.ToString(), defaultValue);

    public static float GetFloatValue(RCInternal key, float defaultValue) => GetFloatValue(key.ToString(), defaultValue);

    public static string? GetStringValue(RCInternal key, string? defaultValue) => GetStringValue(key.ToString(), defaultValue);

    public static T[]? GetJsonArray<T>(RCInternal key, T[]? defaultValue) => GetJsonArray(key.ToString(), defaultValue);

    public static JsonObject[]? GetJsonArray(RCInternal key, JsonObject[]? defaultValue) => GetJsonArray(key.ToString(), defaultValue);

    public static Dictionary<string, T>? GetJsonDictionary<T>(RCInternal key, Dictionary<string, T>? defaultValue) =>
        GetJsonDictionary(key.ToString(), defaultValue);

    public static Dictionary<string, JsonObject>? GetJsonDictionary(RCInternal key, Dictionary<string, JsonObject>? defaultValue) =>
        GetJsonDictionary(key.ToString(), defaultValue);

    public static T GetJsonClass<T>(RCInternal key, T defaultValue, BindingFlags bindingFlags = AllMembers) =>
        GetJsonClass(key.ToString(), defaultValue, bindingFlags);

    internal static bool GetBoolValue(string key, bool defaultValue)
    {
        // The default counts for a missing value alone. Other text is an answer: " On " is trimmed
        // and gives true, while "yes" gives false even if the default is true.
        if (Instance.GetValue(key) is not { } text)
            return defaultValue;
        var value = text.AsSpan().Trim();
        return value.Equals("true", StringComparison.OrdinalIgnoreCase) || value.Equals("on", StringComparison.OrdinalIgnoreCase) || value is "1";
    }

    /// <summary>
    /// Spaces around the number and a leading sign are accepted. "1.5" and "3000000000" fail to
    /// parse, the second because it overflows, and so end in the default.
    /// </summary>
    internal static int GetIntValue(string key, int defaultValue) =>
        int.TryParse(Instance.GetValue(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : Usual(key, defaultValue);

    /// <summary>
    /// The invariant culture makes the point the decimal mark whatever the player's language.
    /// Exponents count too, so "1e3" is 1000.
    /// </summary>
    internal static float GetFloatValue(string key, float defaultValue) =>
        float.TryParse(Instance.GetValue(key), NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : Usual(key, defaultValue);

    /// <summary>
    /// An empty text is returned as it is; null alone brings the default.
    /// </summary>
    internal static string? GetStringValue(string key, string? defaultValue) => Instance.GetValue(key) ?? defaultValue;

    internal static T[]? GetJsonArray<T>(string key, T[]? defaultValue) => Read(key, defaultValue, "<GetJsonArray>", AllMembers);

    internal static JsonObject[]? GetJsonArray(string key, JsonObject[]? defaultValue) => Read(key, defaultValue, "<GetJsonArray>", AllMembers);

    internal static Dictionary<string, T>? GetJsonDictionary<T>(string key, Dictionary<string, T>? defaultValue) =>
        Read(key, defaultValue, "<GetJsonDictionary>", AllMembers);

    internal static Dictionary<string, JsonObject>? GetJsonDictionary(string key, Dictionary<string, JsonObject>? defaultValue) =>
        Read(key, defaultValue, "<GetJsonDictionary>", AllMembers);

    /// <summary>The value read into a new record, or the default when it is missing or cannot be read.</summary>
    internal static T GetJsonClass<T>(string key, T defaultValue, BindingFlags bindingFlags) => Read(key, defaultValue, "<GetJsonClass>", bindingFlags);

    /// <summary>
    /// Called once parsing has failed. A missing or empty value is taken as not set and passes in
    /// silence; other text earns a warning.
    /// </summary>
    static T Usual<T>(string key, T defaultValue)
    {
        if (!string.IsNullOrEmpty(Instance.GetValue(key)))
            new SettingCheck(key).Tell();
        return defaultValue;
    }

    static T Read<T>(string key, T defaultValue, string getter, BindingFlags bindingFlags)
    {
        if (Instance.GetValue(key) is not { } json)
            return defaultValue;
        // Whoever wrote the value may have written anything: play goes on with what the program brought.
        var check = new SettingCheck(key);
        try
        {
            var tree = QuasselJson.Deserialize(json);
            // Mend changes the tree in place, so the conversion below sees what is left. When it
            // returns false it has already warned, hence no Tell here. A JSON null skips the check
            // and goes straight to conversion.
            if (tree.Value != null && !check.Mend(tree, typeof(T)))
                return defaultValue;
            if (QuasselJson.ConvertTo<T>(tree, bindingFlags) is { } value)
                return value;
        }
        catch (Exception)
        {
            check.Tell();
            return defaultValue;
        }
        // Reached when the conversion gave null without throwing. The getter's name goes into the
        // log to show which kind of read it was.
        Analytics.CrashlyticsLog($"{getter} Deserialized value is null: {key}: {json}");
        return defaultValue;
    }
}
