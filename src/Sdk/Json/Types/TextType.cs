/*
 * Writes strings as text, and reads any other kind of node through the StringValue of its
 * JsonObject.
 */
namespace Tervin.Quassel.Tools;

sealed class TextType : JsonType<string>
{
    public override void Write(QuasselJson.Serializer output, string value) => output.AddText(value);

    public override void Read(JsonTree tree, int node, ref string? value) =>
        value = tree.Kind(node) == JsonKind.Text ? tree.Text(node) : tree.ToJsonObject(node).StringValue;
}
