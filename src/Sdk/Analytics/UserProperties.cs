using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>The facts about the player that the remote configuration asks for, kept between runs.</summary>
sealed class UserProperties
{
    const string USER_PROPERTIES_KEY = "QZL.UserProperties";

    readonly Dictionary<string, string> _values = [];
    readonly Dictionary<string, List<string>> _attached = [];
    Dictionary<string, UserPropertyConfig> _configs = [];

    /// <summary>What was kept from earlier runs.</summary>
    public static Dictionary<string, string> ReadSaved() =>
        QuasselJson.DeserializeOrDefault<Dictionary<string, string>>(Preferences.GetText(USER_PROPERTIES_KEY)) ?? [];

    public void Configure() => _configs = RemoteConfigManager.GetJsonDictionary<UserPropertyConfig>("QZL_user_property_configs", null) ?? [];

    public UserPropertyConfig? ConfigOf(string name) => _configs.GetValueOrDefault(name);

    public string? Get(string name) => _values.GetValueOrDefault(name);

    public void Set(string name, string value)
    {
        _values[name] = value;
        Save();
    }

    public void Remove(string name)
    {
        if (_values.Remove(name))
            Save();
    }

    /// <summary>The names of the facts that travel with an event; settled at the event's first time in a run.</summary>
    public List<string> AttachedTo(string eventName)
    {
        if (_attached.TryGetValue(eventName, out var names))
            return names;
        names = [];
        foreach (var (name, config) in _configs)
        {
            foreach (var target in config.targetEvents)
            {
                if (target == eventName || EventRate.CheckMatch(eventName, target))
                    names.Add(name);
            }
        }
        return _attached[eventName] = names;
    }

    void Save() => Preferences.Set(USER_PROPERTIES_KEY, QuasselJson.Serialize(_values));
}
