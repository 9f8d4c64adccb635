namespace Tervin.Quassel.Tools;

/// <summary>Values that were read from JSON and are kept as they are.</summary>
sealed class TreeType(JsonTypes types) : JsonType<JsonObject>
{
    public override void Write(QuasselJson.Serializer output, JsonObject value)
    {
        if (value.Value == null)
            output.Add("null");
        else
            types.Of(value.Value.GetType()).WriteAny(output, value.Value, announceIn: null);
    }

    public override void Read(JsonTree tree, int node, ref JsonObject value) => value = tree.ToJsonObject(node);
}
