namespace Tervin.Quassel.Tools;

/// <summary>A place declared to hold a type, such as a field or an element. What lies in it may be of a derived type, or absent.</summary>
sealed class Place<T>(JsonTypes types, JsonType<T>? type = null)
{
    JsonType<T>? _type = type;

    // Looked up late, since a record may hold others of its own type.
    JsonType<T> Type => _type ??= types.Of<T>();

    public void Write(QuasselJson.Serializer output, T? value)
    {
        if (value is null)
            output.Add("null");
        else if (typeof(T).IsValueType || value.GetType() == typeof(T))
            Type.Write(output, value);
        else
            types.Of(value.GetType()).WriteAny(output, value, announceIn: typeof(T));
    }

    public void Read(JsonTree tree, int node, ref T? value)
    {
        if (tree.Kind(node) == JsonKind.Absent)
            value = default;
        else
            Type.Read(tree, node, ref value);
    }
}
