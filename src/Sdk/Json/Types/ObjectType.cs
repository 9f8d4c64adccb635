namespace Tervin.Quassel.Tools;

/// <summary>A place that may hold anything. Read back it holds the plain JSON value, unless something lies there to be filled.</summary>
sealed class ObjectType(JsonTypes types) : JsonType<object>
{
    public override void Write(QuasselJson.Serializer output, object value) => output.AddText(value.ToString());

    public override void Read(JsonTree tree, int node, ref object? value) => value = tree.Kind(node) switch
    {
        JsonKind.Object when value is { } existing && existing.GetType() != typeof(object) =>
            types.Of(existing.GetType()).ReadAny(tree, node, existing),
        JsonKind.Unsigned => unchecked((ulong)tree.Integer(node)),
        _ => tree.ToJsonObject(node).Value,
    };
}
