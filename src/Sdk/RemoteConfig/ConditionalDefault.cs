using System;
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>A default with others in its place for some players, bound to named conditions.</summary>
sealed class ConditionalDefault(string? value, List<(string Condition, string? Value)> alternatives)
{
    /// <summary>None when the text is a plain default.</summary>
    public static ConditionalDefault? Read(string text)
    {
        // Most defaults are a word or a number, and need no reader.
        if (!text.AsSpan().TrimStart().StartsWith("{") || Members(text) is not { } members || !members.TryGetValue("defaultValue", out var defaultValue))
            return null;

        var alternatives = new List<(string, string?)>();
        foreach (var (condition, alternative) in members.GetValueOrDefault("conditionalValues").DictValue)
            alternatives.Add((condition, ValueOf(alternative)));
        return new ConditionalDefault(ValueOf(defaultValue), alternatives);
    }

    public string? Choose(Dictionary<string, RemoteConfigsDefaultCondition> conditions)
    {
        foreach (var (name, alternative) in alternatives)
        {
            if (conditions.TryGetValue(name, out var condition) && condition.IsConditionMet())
                return alternative;
        }
        return value;
    }

    static Dictionary<string, JsonObject>? Members(string text)
    {
        try
        {
            return QuasselJson.Deserialize(text).DictValue;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    static string? ValueOf(JsonObject holder) => holder.DictValue.TryGetValue("value", out var value) ? value.StringValue : null;
}
