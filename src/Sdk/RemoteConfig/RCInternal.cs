/*
 * Ties one key name to the typed getters of RemoteConfigManager, so that a caller holds a key
 * object and never handles its text. Each getter passes on the name with a neutral default: false,
 * zero or null. Another default needs the manager's own overloads, which take the key object and
 * read its name through ToString.
 */
using System.Collections.Generic;
using System.Reflection;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>The key of one remote value.</summary>
public class RCInternal(string value, string category, bool isUsed)
{
    const BindingFlags AllMembers = QuasselJson.BINDING_FLAGS;

    public bool IsUsed() => isUsed;

    public string GetCategory() => category;

    public bool GetBoolValue() => RemoteConfigManager.GetBoolValue(value, false);

    public int GetIntValue() => RemoteConfigManager.GetIntValue(value, 0);

    public float GetFloatValue() => RemoteConfigManager.GetFloatValue(value, 0);

    public string? GetStringValue() => RemoteConfigManager.GetStringValue(value, null);

    public T[]? GetJsonArray<T>() => RemoteConfigManager.GetJsonArray<T>(value, null);

    public JsonObject[]? GetJsonArray() => RemoteConfigManager.GetJsonArray(value, null);

    public Dictionary<string, T>? GetJsonDictionary<T>() => RemoteConfigManager.GetJsonDictionary<T>(value, null);

    public Dictionary<string, JsonObject>? GetJsonDictionary() => RemoteConfigManager.GetJsonDictionary(value, null);

    /// <summary>
    /// The default is null for a class, but a zeroed value for a struct.
    /// </summary>
    public T? GetJsonClass<T>() => RemoteConfigManager.GetJsonClass<T?>(value, default, AllMembers);

    public override string ToString() => value;
}
