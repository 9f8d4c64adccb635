using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

// What the program brings along, and what it keeps of the last fetch.
abstract partial class BaseRemoteConfigManager
{
    const string LAST_FETCHED_KEY = "QZL.RemoteConfig.LastFetched";
    const string DefaultsResource = "QuasselRemoteDefaults";
    const string PhoneDefaultsResource = "QuasselPhoneDefaults";
    const string ConditionsResource = "QuasselRemoteConfigConditions";

    // None for a default that is plain text; the conditions themselves are asked at every look-up.
    static readonly Dictionary<string, ConditionalDefault?> ReadDefaults = [];

    /// <summary>What the program brings values for, on this computer or as on a phone.</summary>
    public static IEnumerable<string> DefaultKeys => Defaults.Keys;

    static Dictionary<string, string> Defaults { get; set; } = [];

    protected static Dictionary<string, string> LastFetched { get; private set; } = [];

    static Dictionary<string, RemoteConfigsDefaultCondition> Conditions { get; set; } = [];

    public void EarlyInit()
    {
        LoadConditions();
        LoadDefaults();
        LoadLastFetchedValues();
    }

    public static string? GetDefaultValue(string key) =>
        Defaults.TryGetValue(key, out var rawValue) ? GetConditionalDefaultValue(rawValue) : null;

    /// <summary>The text itself, or the value that the conditions written in it lead to.</summary>
    public static string? GetConditionalDefaultValue(string rawValue)
    {
        if (!ReadDefaults.TryGetValue(rawValue, out var conditional))
            ReadDefaults[rawValue] = conditional = ConditionalDefault.Read(rawValue);
        return conditional == null ? rawValue : conditional.Choose(Conditions);
    }

    static void LoadConditions()
    {
        Conditions = [];
        if (Resources.Text(ConditionsResource) is not { } text)
            return;
        foreach (var condition in QuasselJson.Deserialize(text.Trim()).ArrayValue)
        {
            var name = condition.DictValue["name"].StringValue!;
            Conditions.Add(name, new RemoteConfigsDefaultCondition(name, condition.DictValue["expression"].StringValue ?? ""));
        }
    }

    static void LoadDefaults()
    {
        Defaults = KeyValueText.Read(Resources.Text(DefaultsResource) ?? throw new InvalidOperationException($"The content lacks {DefaultsResource}."));
        if (!Phone.IsShown)
            return;
        foreach (var (key, value) in KeyValueText.Read(Resources.Text(PhoneDefaultsResource)))
            Defaults[key] = value;
    }

    static void LoadLastFetchedValues() => LastFetched = KeyValueText.Read(Preferences.GetText(LAST_FETCHED_KEY));

    /// <summary>Keeps what a fetch has brought: it serves at the next start, and in this run once a later fetch brings nothing.</summary>
    protected static void SaveLastFetchedValues(string text)
    {
        if (text == Preferences.GetText(LAST_FETCHED_KEY))
            return;
        Preferences.Set(LAST_FETCHED_KEY, text);
        LoadLastFetchedValues();
    }

    static void ForgetTables()
    {
        Defaults = [];
        LastFetched = [];
        Conditions = [];
        ReadDefaults.Clear();
        QuasselConditionedParam.Forget();
    }
}
