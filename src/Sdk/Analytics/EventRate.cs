/*
 * Thins out events by player group, using three tables from the remote configuration. Init fills
 * the tables and registers SetRates, so a fetch can replace them during a run. An event for
 * Firebase must first pass the rates of its parameter values and then the rate of its name; the
 * final yes or no comes from UserData.GroupIncludes.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Reflection;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Decides which share of the players sends an event; the same players always do.</summary>
public static class EventRate
{
    const BindingFlags AllMembers = QuasselJson.BINDING_FLAGS;
    const string AnyOther = "default";
    const int Everyone = 100;

    static Dictionary<string, int> _FirebaseRateDict = [];
    static Dictionary<string, int> _AppsflyerRateDict = [];
    static Dictionary<string, Dictionary<string, List<ParamRate>>> _ParamRateDict = [];

    static EventRate() => App.Ended += static () =>
    {
        _FirebaseRateDict = [];
        _AppsflyerRateDict = [];
        _ParamRateDict = [];
    };

    /// <summary>Whether the text has the parts of the pattern between its stars, beginning and end included.</summary>
    public static bool CheckMatch(string text, string pattern)
    {
        // A pattern without a star gives one part and never matches, so callers compare for
        // equality themselves. For example, level_* splits into level_ and an empty end, which
        // accepts level_start.
        var parts = pattern.Split('*');
        if (parts.Length < 2 || !text.StartsWith(parts[0], StringComparison.Ordinal))
            return false;
        for (var i = 1; i < parts.Length - 1; i++)
        {
            if (parts[i] != "" && text.IndexOf(parts[i], StringComparison.Ordinal) < 1)
                return false;
        }
        var end = parts[^1];
        return end == "" || text.IndexOf(end, StringComparison.Ordinal) is var at and >= 0 && at == text.Length - end.Length;
    }

    internal static void Init()
    {
        SetRates();
        RemoteConfigManager.AddFetchListener(SetRates);
    }

    internal static bool CheckFirebaseEvent(string eventName, EventParam[] eventParams) =>
        CheckEventParams(eventName, eventParams) && Includes(_FirebaseRateDict, eventName);

    internal static bool CheckAppsflyerEvent(string eventName) => Includes(_AppsflyerRateDict, eventName);

    static void SetRates()
    {
        _FirebaseRateDict = RemoteConfigManager.GetJsonClass("QZL_event_sample_rate", _FirebaseRateDict, AllMembers);
        _AppsflyerRateDict = RemoteConfigManager.GetJsonClass("QZL_af_event_sample_rate", _AppsflyerRateDict, AllMembers);
        _ParamRateDict = RemoteConfigManager.GetJsonClass("QZL_event_param_rate_test_config", _ParamRateDict, AllMembers);
    }

    static bool Includes(Dictionary<string, int> rates, string eventName)
    {
        // The exact name wins, then a matching pattern, then the default entry, then 100. With
        // level_* at 20 and default at 50, level_start gets 20 and IAP gets 50; overlapping
        // patterns have no fixed winner, as a Dictionary promises no order.
        if (rates.TryGetValue(eventName, out var rate))
            return UserData.GroupIncludes(rate);
        foreach (var (pattern, patternRate) in rates)
        {
            if (CheckMatch(eventName, pattern))
                return UserData.GroupIncludes(patternRate);
        }
        return UserData.GroupIncludes(rates.GetValueOrDefault(AnyOther, Everyone));
    }

    static bool CheckEventParams(string eventName, EventParam[] eventParams)
    {
        if (_ParamRateDict.GetValueOrDefault(eventName) is not { } rates)
            return true;
        foreach (var (key, value) in eventParams)
        {
            if (rates.GetValueOrDefault(key) is not { } valueRates)
                continue;
            var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
            // The first fitting entry decides for its parameter, and one refusal stops the whole
            // event: with mode listed as hard at rate 10, an event whose mode is hard goes on just
            // for players in that group.
            if (valueRates.Find(rate => rate.value == text || CheckMatch(text, rate.value)) is { } found && !UserData.GroupIncludes(found.rate))
                return false;
        }
        return true;
    }
}
