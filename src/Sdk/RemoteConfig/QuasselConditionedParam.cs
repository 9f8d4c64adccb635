/*
 * Parses a JSON text into a default and an ordered list of variants, and picks the value that fits
 * the current player. Read is the way in: it parses each distinct text once and keeps the result
 * in Known until Forget clears it. GetConditionedVariant tests the conditions anew on each call,
 * so a cached object can still change its answer.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>A value with variants for some players; the first variant whose tests hold is theirs.</summary>
sealed class QuasselConditionedParam
{
    static readonly Dictionary<string, QuasselConditionedParam> Known = [];

    string? _defaultValue;
    List<VariantParam> _variants = [];

    /// <summary>A text that is no such value gives one without anything to choose.</summary>
    public static QuasselConditionedParam Read(string text)
    {
        if (!Known.TryGetValue(text, out var param))
            Known[text] = param = Parse(text);
        return param;
    }

    public static void Forget() => Known.Clear();

    public string? GetConditionedVariant()
    {
        foreach (var variant in _variants)
        {
            if (variant.CheckConditions())
                return variant.Value;
        }
        return _defaultValue;
    }

    static QuasselConditionedParam Parse(string text)
    {
        try
        {
            var members = QuasselJson.Deserialize(text).DictValue;
            // When both spellings are present, "defaultValue" wins over "default".
            return new QuasselConditionedParam
            {
                _defaultValue = (members.TryGetValue("defaultValue", out var value) ? value : members.GetValueOrDefault("default")).StringValue,
                _variants = [.. members.GetValueOrDefault("variants").ArrayValue.Select(static variant => new VariantParam(variant.DictValue))],
            };
        }
        catch (FormatException)
        {
            // Without a default or variants, GetConditionedVariant returns null. Read caches this
            // too.
            return new QuasselConditionedParam();
        }
    }
}
