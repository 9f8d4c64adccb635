/*
 * Writes True or False, capitalised as the parser accepts them, and reads numbers as true unless
 * zero; the parser makes Unsigned nodes only above long.MaxValue, so those need no test.
 */
namespace Tervin.Quassel.Tools;

sealed class BoolType : JsonType<bool>
{
    public override void Write(QuasselJson.Serializer output, bool value) => output.Add(value ? "True" : "False");

    public override void Read(JsonTree tree, int node, ref bool value) => value = tree.Kind(node) switch
    {
        JsonKind.True or JsonKind.Unsigned => true,
        JsonKind.Integer => tree.Integer(node) != 0,
        JsonKind.Float => tree.Float(node) != 0,
        JsonKind.Text => bool.TryParse(tree.Characters(node), out var flag) && flag,
        _ => false,
    };
}
