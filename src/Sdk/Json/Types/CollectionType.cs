/*
 * Writes collections by enumerating them and rebuilds them by handing the items, in text order, to
 * the Add of the derived class. Reading starts at the node after the container and moves on with
 * After, since an item may span several nodes.
 */
using System.Collections.Generic;

namespace Tervin.Quassel.Tools;

/// <summary>Collections without an index, written in their own order and filled in the order of the text.</summary>
abstract class CollectionType<TCollection, T>(JsonTypes types) : JsonType<TCollection> where TCollection : IEnumerable<T>, new()
{
    readonly Place<T> _items = new(types);

    public override void Write(QuasselJson.Serializer output, TCollection value)
    {
        output.Open('[');
        var isFirst = true;
        foreach (var item in value)
        {
            if (!isFirst)
                output.Add(',');
            isFirst = false;
            _items.Write(output, item);
        }
        output.Close(']');
    }

    public override void Read(JsonTree tree, int node, ref TCollection? value)
    {
        // A new collection replaces whatever value held, so nothing is merged.
        value = new TCollection();
        var element = node + 1;
        for (var length = tree.Length(node); length > 0; length--, element = tree.After(element))
        {
            var item = default(T);
            _items.Read(tree, element, ref item);
            Add(value, item!);
        }
    }

    protected abstract void Add(TCollection collection, T item);
}

sealed class SetType<TSet, T>(JsonTypes types) : CollectionType<TSet, T>(types) where TSet : ISet<T>, new()
{
    /// <summary>
    /// A repeated item is dropped here, so the set may end up smaller than the array in the text.
    /// </summary>
    protected override void Add(TSet collection, T item) => collection.Add(item);
}

/// <summary>A stack is written from its top, so it comes back turned over.</summary>
sealed class StackType<T>(JsonTypes types) : CollectionType<Stack<T>, T>(types)
{
    /// <summary>
    /// Written as [3,2,1] with 3 on top and pushed in that order, it ends with 1 on top.
    /// </summary>
    protected override void Add(Stack<T> collection, T item) => collection.Push(item);
}

sealed class QueueType<T>(JsonTypes types) : CollectionType<Queue<T>, T>(types)
{
    protected override void Add(Queue<T> collection, T item) => collection.Enqueue(item);
}
