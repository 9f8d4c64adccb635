/*
 * Writes a list element by element through a Place, which deals with null and derived types, and
 * reads one back.
 */
using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

sealed class ListType<T>(JsonTypes types) : JsonType<List<T?>>
{
    readonly Place<T> _items = new(types);

    public override void Write(QuasselJson.Serializer output, List<T?> value)
    {
        output.Open('[');
        for (var i = 0; i < value.Count; i++)
        {
            if (i > 0)
                output.Add(',');
            _items.Write(output, value[i]);
        }
        output.Close(']');
    }

    public override void Read(JsonTree tree, int node, ref List<T?>? value)
    {
        var length = tree.Length(node);
        // A new list replaces the one in the place, so reading neither appends to old elements nor
        // fills them.
        value = new List<T?>(length);
        for (var element = node + 1; length > 0; length--, element = tree.After(element))
        {
            var item = default(T);
            _items.Read(tree, element, ref item);
            value.Add(item);
        }
    }
}
