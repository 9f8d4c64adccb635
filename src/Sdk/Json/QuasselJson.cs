using System;
using System.Reflection;

namespace Tervin.Quassel.Tools;

/// <summary>Turns values into JSON text and back. Types take part by carrying <see cref="JsonSerializable"/>.</summary>
public static partial class QuasselJson
{
    /// <summary>The fields that make up a record: its own and the inherited ones, public or not, static ones too.</summary>
    public const BindingFlags BINDING_FLAGS = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The member that names the type of a record which lies where another type was declared.</summary>
    public const string TYPE_FIELD_NAME = "__type";

    /// <summary>How deep values may lie in each other, in both directions: deeper ones would exhaust the stack.</summary>
    internal const int DeepestNesting = 256;

    public static string Serialize(object? obj, BindingFlags bindingFlags = BINDING_FLAGS, bool prettify = false)
    {
        var json = Serializer.Execute(obj, bindingFlags);
        return prettify ? Prettify(json) : json;
    }

    /// <summary>The same JSON with line breaks and indentation.</summary>
    public static string Prettify(string json) => Prettifier.Execute(json);

    /// <summary>The same JSON without white space between its parts.</summary>
    public static string Uglify(string json) => Uglifier.Execute(json);

    /// <summary>Reads a text as a tree of values; a malformed part reads as no value.</summary>
    /// <exception cref="FormatException">The text ends in the middle of a value, or lies too deep.</exception>
    public static JsonObject Deserialize(string? json) => SafeParser.Execute(json);

    public static T? Deserialize<T>(string? json, BindingFlags bindingFlags = BINDING_FLAGS) =>
        UnsafeConverter.Execute<T>(json, bindingFlags);

    /// <summary>For stored texts that may be damaged: one that cannot be read gives nothing.</summary>
    public static T? DeserializeOrDefault<T>(string? json)
    {
        try
        {
            return Deserialize<T>(json);
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            return default;
        }
    }

    public static object? Deserialize(string? json, Type targetType, BindingFlags bindingFlags = BINDING_FLAGS) =>
        UnsafeConverter.Execute(json, targetType, bindingFlags);

    /// <summary>The value as another type, by way of its JSON.</summary>
    public static object? ConvertTo(object obj, Type targetType, BindingFlags bindingFlags = BINDING_FLAGS)
    {
        ArgumentNullException.ThrowIfNull(obj);
        if (obj.GetType() == targetType)
            return obj;
        return targetType == typeof(string) ? Serialize(obj, bindingFlags) : UnsafeConverter.Execute(obj, targetType, bindingFlags);
    }

    public static T? ConvertTo<T>(object obj, BindingFlags bindingFlags = BINDING_FLAGS) => (T?)ConvertTo(obj, typeof(T), bindingFlags);

    /// <summary>Fills an object from JSON; what the JSON does not name stays as it is.</summary>
    public static object? PartialFill(object target, string? json, BindingFlags bindingFlags = BINDING_FLAGS) =>
        UnsafeConverter.Execute(json, target, bindingFlags);

    public static T? PartialFill<T>(T target, string? json, BindingFlags bindingFlags = BINDING_FLAGS) where T : notnull =>
        (T?)UnsafeConverter.Execute(json, (object)target, bindingFlags);

    /// <summary>How a record announces its type.</summary>
    [JsonSerializable]
    internal struct TypeData
    {
        [JsonAlias("n")]
        public string? Name;

        /// <summary>The module of the type; absent when it is that of the declared type.</summary>
        [JsonAlias("a")]
        [JsonIgnoreIfDefaultValue]
        public string? AssemblyName;
    }
}
