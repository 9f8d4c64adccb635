using System;

namespace Tervin.Quassel.Tools;

/// <summary>How the values of one type are written and read.</summary>
abstract class JsonType
{
    /// <summary>Writes a value whose type was found out by looking at it.</summary>
    /// <param name="output">Takes the text.</param>
    /// <param name="value">The value, never absent.</param>
    /// <param name="announceIn">The type declared for its place when that is another one; a record then names its own.</param>
    public abstract void WriteAny(QuasselJson.Serializer output, object value, Type? announceIn);

    /// <summary>Reads a value; an existing one of the same type may be filled in place of a new one.</summary>
    public abstract object? ReadAny(JsonTree tree, int node, object? existing);
}

/// <inheritdoc/>
abstract class JsonType<T> : JsonType
{
    public abstract void Write(QuasselJson.Serializer output, T value);

    /// <summary>Reads a value that is present. What lies in the place already may be filled.</summary>
    public abstract void Read(JsonTree tree, int node, ref T? value);

    public override void WriteAny(QuasselJson.Serializer output, object value, Type? announceIn) => Write(output, (T)value);

    public override object? ReadAny(JsonTree tree, int node, object? existing)
    {
        var value = existing is T known ? known : default;
        if (tree.Kind(node) == JsonKind.Absent)
            return default(T);
        Read(tree, node, ref value);
        return value;
    }
}
