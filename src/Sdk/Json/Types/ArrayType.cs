/*
 * Writes an array in brackets and reads one into a new array, replacing what value held; elements
 * start at node + 1 and are reached with After, since one may span several nodes.
 */
namespace Tervin.Quassel.Tools;

sealed class ArrayType<T>(JsonTypes types) : JsonType<T[]>
{
    readonly Place<T> _items = new(types);

    public override void Write(QuasselJson.Serializer output, T[] value)
    {
        output.Open('[');
        for (var i = 0; i < value.Length; i++)
        {
            if (i > 0)
                output.Add(',');
            _items.Write(output, value[i]);
        }
        output.Close(']');
    }

    public override void Read(JsonTree tree, int node, ref T[]? value)
    {
        value = new T[tree.Length(node)];
        var element = node + 1;
        for (var i = 0; i < value.Length; i++, element = tree.After(element))
            _items.Read(tree, element, ref value[i]!);
    }
}
