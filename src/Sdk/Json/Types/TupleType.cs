/*
 * Writes a tuple as a list and builds a new one from a list, using the type arguments as the
 * element types. Fields or properties are reached by reflection through Item.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Tuples are lists whose elements each have a type of their own.</summary>
sealed class TupleType<T>(JsonTypes types) : JsonType<T>
{
    static readonly Type[] Items = typeof(T).GenericTypeArguments;

    public override void Write(QuasselJson.Serializer output, T value)
    {
        output.Open('[');
        for (var i = 0; i < Items.Length; i++)
        {
            if (i > 0)
                output.Add(',');
            if (Item(value, i) is not { } item)
                output.Add("null");
            else
                types.Of(item.GetType()).WriteAny(output, item, item.GetType() == Items[i] ? null : Items[i]);
        }
        output.Close(']');
    }

    public override void Read(JsonTree tree, int node, ref T? value)
    {
        var items = new object?[Items.Length];
        var length = tree.Length(node);
        var element = node + 1;
        for (var i = 0; i < items.Length; i++)
        {
            // Missing elements stay null, which Invoke turns into the default for value types;
            // surplus ones are ignored.
            if (i >= length)
                continue;
            items[i] = types.Of(Items[i]).ReadAny(tree, element, existing: null);
            element = tree.After(element);
        }
        value = (T)typeof(T).GetConstructor(Items)!.Invoke(items);
    }

    static object? Item(object? tuple, int index)
    {
        // An eighth type argument is itself a tuple, so one of nine values is written as seven
        // elements and a list of two. Value tuples keep their items in fields, the Tuple classes
        // in properties.
        var name = index < 7 ? $"Item{index + 1}" : "Rest";
        return typeof(T).IsValueType ? typeof(T).GetField(name)!.GetValue(tuple) : typeof(T).GetProperty(name)!.GetValue(tuple);
    }
}
