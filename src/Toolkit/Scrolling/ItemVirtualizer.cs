/*
 * Turns the sizes of rows into running offsets and decides by them which rows have a view in the
 * scene. SetItems lays out the whole list; Apply then takes each scroll position, finds the range
 * within reach, gives back the views outside it and spawns those that are missing. UpdateHeight
 * moves the rows behind a resized one. The offsets are searched by halving, so they must not
 * decrease from row to row.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Scrolling;

/// <summary>Keeps only those rows in the scene that can be seen or soon will be.</summary>
sealed class ItemVirtualizer(Transform content, bool isHorizontal)
{
    readonly Dictionary<int, Transform> _spawned = [];
    IReadOnlyList<DynamicScrollItem> _items = [];
    float[] _offsets = [];
    float[] _sizes = [];
    /// <summary>
    /// The range of the last Apply, both ends included; 0 and -1 mean that it is empty.
    /// </summary>
    int _first;
    int _last = -1;

    public int ItemCount => _items.Count;

    /// <summary>The room of all rows with the gaps between them.</summary>
    public float TotalExtent => _items.Count == 0 ? 0 : _offsets[^1] + _sizes[^1];

    public void SetItems(IReadOnlyList<DynamicScrollItem> items, float spacing)
    {
        // Must happen before the items change, because each old view goes back through the Despawn
        // of its own item.
        DespawnAll();
        _items = items;
        _offsets = new float[items.Count];
        _sizes = new float[items.Count];
        for (var i = 0; i < items.Count; i++)
            _sizes[i] = items[i].Size;
        // Row 0 keeps the offset 0 of the new array, so the layout starts at 1.
        LayOut(1, spacing);
    }

    public float OffsetOf(int index) => _offsets[index];

    public float EndOf(int index) => _offsets[index] + _sizes[index];

    /// <summary>Where the row begins that is nearest to a place; the end of the list can always be reached.</summary>
    public float NearestOffset(float projectedStop, float viewportExtent)
    {
        if (_items.Count == 0)
            return 0;
        var end = MathF.Max(0, TotalExtent - viewportExtent);
        // With three rows of 100, no gaps and a viewport of 150, the end is 150. A stop at 140
        // lies 40 from row 1 and 60 from row 2, so the result is 100; a stop at 400 becomes 150,
        // chooses row 2 and is cut back from 200 to 150.
        var stop = Math.Clamp(projectedStop, 0, end);
        var index = Math.Min(FirstFrom(stop), _items.Count - 1);
        if (index > 0 && stop - _offsets[index - 1] < _offsets[index] - stop)
            index--;
        return Math.Min(_offsets[index], end);
    }

    /// <summary>Makes the rows within reach of the viewport, and gives the others back.</summary>
    public void Apply(float scrollPosition, float viewportExtent, float bufferRatio)
    {
        if (_items.Count == 0)
            return;
        var buffer = viewportExtent * bufferRatio;
        var first = FirstFrom(scrollPosition - buffer);
        // The row before may begin outside the reach and still extend into it.
        if (first > 0 && _offsets[first - 1] + _sizes[first - 1] > scrollPosition - buffer)
            first--;
        // The last row that begins before the far edge.
        var last = FirstFrom(scrollPosition + viewportExtent + buffer) - 1;

        for (var i = _first; i <= _last; i++)
        {
            if (i < first || i > last)
                Despawn(i);
        }
        (_first, _last) = (first, last);
        for (var i = first; i <= last; i++)
        {
            if (!_spawned.ContainsKey(i))
                Spawn(i);
        }
    }

    public void UpdateHeight(int index, float newHeight, float spacing)
    {
        _sizes[index] = newHeight;
        // The row's own offset stays; only those behind it depend on its size.
        LayOut(index + 1, spacing);
        foreach (var (row, view) in _spawned)
            Place(view, row);
    }

    public void DespawnAll()
    {
        for (var i = _first; i <= _last; i++)
            Despawn(i);
        (_first, _last) = (0, -1);
    }

    void LayOut(int from, float spacing)
    {
        for (var i = from; i < _offsets.Length; i++)
            _offsets[i] = _offsets[i - 1] + _sizes[i - 1] + spacing;
    }

    /// <summary>The first row that begins there or later; the number of rows when none does.</summary>
    int FirstFrom(float place)
    {
        // Everything before low begins too early, and everything from high on begins at the place
        // or later; they meet at the answer.
        var (low, high) = (0, _offsets.Length);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (_offsets[middle] < place)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }

    void Spawn(int index)
    {
        // A row without a view is not recorded, so each Apply asks for it again while it is in
        // range.
        if (_items[index].SpawnAndConfigure() is not { } view)
            return;
        view.Object.SetParent(content.Object, keepPlace: false);
        view.AnchorMin = view.AnchorMax = view.Pivot = isHorizontal ? new Vector2(0, 0.5f) : new Vector2(0.5f, 1);
        Place(view, index);
        _spawned[index] = view;
    }

    void Place(Transform view, int index) =>
        view.AnchoredPosition = isHorizontal ? new Vector2(_offsets[index], 0) : new Vector2(0, -_offsets[index]);

    void Despawn(int index)
    {
        // Rows in the range that never got a view are passed over here.
        if (_spawned.Remove(index, out var view))
            _items[index].Despawn(view);
    }
}
