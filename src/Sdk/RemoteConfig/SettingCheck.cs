using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>
/// Takes out of a setting whatever it may not be, as if nobody had written it. Of a list, all counts or nothing: half of somebody's
/// prizes may be worse than none.
/// </summary>
sealed class SettingCheck(string key)
{
    static readonly HashSet<string> Told = [];

    static SettingCheck() => App.Ended += Told.Clear;

    /// <summary>Whether what is left of the value can be read as the type.</summary>
    public bool Mend(JsonObject value, Type type)
    {
        if (FaultIn(value, type, "", isInList: false) is not { } fault)
            return true;
        Tell(fault);
        return false;
    }

    /// <summary>Names a value that does not count, once: many are read often.</summary>
    public void Tell(string place = "")
    {
        if (Told.Add($"{key} {place}"))
            ConsoleLog.Warning($"{key}{(place == "" ? "" : $": \"{place}\"")} makes no sense; the usual one counts.");
    }

    /// <summary>The place of something wrong that cannot be left out without the value around it.</summary>
    string? FaultIn(JsonObject value, Type type, string place, bool isInList)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(JsonObject))
            return null;
        if (ElementOf(type) is { } element)
        {
            return value.Value is JsonObject[] list
                ? list.Select((item, i) => FaultIn(item, element, $"{place}[{i}]", isInList: true)).FirstOrDefault(static fault => fault != null)
                : place;
        }
        var entry = type.IsAssignableTo(typeof(IDictionary)) ? type.GenericTypeArguments[^1] : null;
        if (entry == null && !type.IsDefined(typeof(JsonSerializable)))
            return IsOf(type, value.Value) ? null : place;
        if (value.Value is not Dictionary<string, JsonObject> members)
            return place;

        foreach (var (name, written) in members.ToArray())
        {
            var field = entry == null ? FieldOf(type, name) : null;
            // What the program doesn't know may be meant for another version of it.
            if ((entry ?? field?.FieldType) is not { } wanted)
                continue;
            var member = written;
            if (written.Value is JsonObject[] list && field?.IsDefined(typeof(WithGaps)) == true)
                members[name] = member = new JsonObject(Array.FindAll(list, static item => item.Value != null));
            if (member.Value != null)
            {
                var here = place == "" ? name : $"{place}.{name}";
                var fault = FaultIn(member, wanted, here, isInList) ?? (IsAllowed(field, member) ? null : here);
                if (fault == null)
                    continue;
                if (isInList)
                    return fault;
                Tell(fault);
            }
            members.Remove(name);
        }
        return null;
    }

    static FieldInfo? FieldOf(Type type, string name)
    {
        var fields = type.GetFields(QuasselJson.BINDING_FLAGS);
        return Array.Find(fields, field => field.Name == name)
            ?? Array.Find(fields, field => field.GetCustomAttribute<JsonAlias>()?.GetReplacementName() == name);
    }

    static bool IsAllowed(FieldInfo? field, JsonObject value) =>
        field == null || field.GetCustomAttributes<SettingRule>().All(rule => rule.Allows(value));

    static Type? ElementOf(Type type) => type.IsArray
        ? type.GetElementType()
        : type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) && !type.IsAssignableTo(typeof(IDictionary)) ? type.GenericTypeArguments[0] : null;

    static bool IsOf(Type type, object? value) => Type.GetTypeCode(type) switch
    {
        _ when value is null or JsonObject[] or Dictionary<string, JsonObject> => false,
        _ when type.IsEnum => Enum.TryParse(type, Convert.ToString(value, CultureInfo.InvariantCulture), ignoreCase: true, out var named) && Enum.IsDefined(type, named),
        TypeCode.Boolean => value is not string text || bool.TryParse(text, out _),
        TypeCode.Int32 => NumberOf(value, NumberStyles.Integer) is >= int.MinValue and <= int.MaxValue,
        TypeCode.Single => NumberOf(value, NumberStyles.Float) is >= float.MinValue and <= float.MaxValue,
        _ => true,
    };

    static double? NumberOf(object value, NumberStyles style) => value is not string text
        ? Convert.ToDouble(value, CultureInfo.InvariantCulture)
        : double.TryParse(text, style, CultureInfo.InvariantCulture, out var number) ? number : null;
}
