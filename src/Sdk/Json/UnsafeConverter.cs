/*
 * Parses JSON into a tree and reads its root, node 0, as the wanted type under the given binding
 * flags. The generic method reads through a Place of its type, while the other two meet in Fill,
 * which takes an existing object to read into or null. The tree is disposed as soon as the result
 * is there.
 */
using System;
using System.Reflection;

namespace Tervin.Quassel.Tools;

partial class QuasselJson
{
    /// <summary>Turns JSON, or any value by way of its JSON, into objects of a wanted type.</summary>
    internal static class UnsafeConverter
    {
        public static T? Execute<T>(string? json, BindingFlags bindingFlags)
        {
            using var tree = SafeParser.Read(json);
            tree.Home = typeof(T).Assembly;
            var value = default(T);
            new Place<T>(JsonTypes.With(bindingFlags)).Read(tree, 0, ref value);
            return value;
        }

        public static object? Execute(object? source, Type targetType, BindingFlags bindingFlags) =>
            Fill(source, targetType, null, bindingFlags);

        public static object? Execute(object? source, object target, BindingFlags bindingFlags) =>
            Fill(source, target.GetType(), target, bindingFlags);

        static object? Fill(object? source, Type type, object? target, BindingFlags bindingFlags)
        {
            // A string counts as JSON text and is parsed, not serialized; anything else that is no
            // JsonObject, null included, is turned into JSON first.
            using var tree = source switch
            {
                JsonObject value => JsonTree.From(value),
                string json => SafeParser.Read(json),
                _ => SafeParser.Read(Serializer.Execute(source, bindingFlags)),
            };
            tree.Home = type.Assembly;
            return JsonTypes.With(bindingFlags).Of(type).ReadAny(tree, 0, target);
        }
    }
}
