/*
 * Writes an array of several dimensions as nested lists and rebuilds it from them. Reading takes
 * three passes: the lengths come from the first list at each depth, Check compares the other lists
 * with them, and only then is the array made and filled. Write and Fill call themselves once per
 * dimension and share one index array, which holds the position reached so far.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Arrays of two and more dimensions: lists of lists, whose first ones give the shape.</summary>
sealed class GridType<TGrid, T>(JsonTypes types) : JsonType<TGrid> where TGrid : class
{
    readonly Place<T> _items = new(types);

    public override void Write(QuasselJson.Serializer output, TGrid value) =>
        Write(output, (Array)(object)value, new int[((Array)(object)value).Rank], 0);

    public override void Read(JsonTree tree, int node, ref TGrid? value)
    {
        var lengths = new int[typeof(TGrid).GetArrayRank()];
        var first = node;
        // For [[1,2,3],[4,5,6]] this gives the lengths 2 and 3. The first element of a list is the
        // node right after it, so adding one goes a level deeper.
        for (var dimension = 0; dimension < lengths.Length; dimension++)
        {
            // After an empty list the next node is not its element, so going deeper would measure
            // something unrelated.
            if (dimension > 0 && lengths[dimension - 1] == 0)
                throw new FormatException("An empty list gives a grid no shape.");
            lengths[dimension] = tree.Length(first);
            first++;
        }
        // Checked before the grid is made: a few long first lists could ask for more memory than there is.
        Check(tree, node, lengths);

        var grid = Array.CreateInstance(typeof(T), lengths);
        Fill(tree, node, grid, new int[lengths.Length], 0);
        value = (TGrid)(object)grid;
    }

    void Write(QuasselJson.Serializer output, Array grid, int[] index, int dimension)
    {
        output.Open('[');
        for (var i = 0; i < grid.GetLength(dimension); i++)
        {
            if (i > 0)
                output.Add(',');
            index[dimension] = i;
            if (dimension + 1 < index.Length)
                Write(output, grid, index, dimension + 1);
            else
                _items.Write(output, (T?)grid.GetValue(index));
        }
        output.Close(']');
    }

    static void Check(JsonTree tree, int node, ReadOnlySpan<int> lengths)
    {
        // Longer lists pass, and Fill leaves out their surplus elements.
        if (tree.Length(node) < lengths[0])
            throw new FormatException("A list of the grid is shorter than the first one.");
        var element = node + 1;
        for (var i = 0; i < lengths[0] && lengths.Length > 1; i++, element = tree.After(element))
            Check(tree, element, lengths[1..]);
    }

    void Fill(JsonTree tree, int node, Array grid, int[] index, int dimension)
    {
        var element = node + 1;
        for (var i = 0; i < grid.GetLength(dimension); i++, element = tree.After(element))
        {
            // Deeper calls change only the later positions, so this one stays valid until the next
            // turn.
            index[dimension] = i;
            if (dimension + 1 < index.Length)
            {
                Fill(tree, element, grid, index, dimension + 1);
                continue;
            }
            var item = default(T);
            _items.Read(tree, element, ref item);
            grid.SetValue(item, index);
        }
    }
}
