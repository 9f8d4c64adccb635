/*
 * Keeps the latest selections in a ring: Push overwrites the oldest once it is full, and
 * NewestFirst walks back from _head, the next slot to be written.
 */
using System;
using System.Collections.Generic;

namespace Velk.Board.Dragging;

/// <summary>What the finger selected in the last few frames.</summary>
public sealed class LastNStringBuffer
{
    readonly (string Text, DragPathSnap.Path Path)[] _entries;
    int _head;

    public LastNStringBuffer(int capacity)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(capacity);
        _entries = new (string, DragPathSnap.Path)[capacity];
    }

    public int Count { get; private set; }

    public void Push(string text, DragPathSnap.Path path)
    {
        _entries[_head] = (text, path);
        _head = (_head + 1) % _entries.Length;
        Count = Math.Min(Count + 1, _entries.Length);
    }

    public IEnumerable<(string Text, DragPathSnap.Path Path)> NewestFirst()
    {
        // With capacity 5 and 7 pushes, _head is 2 and the slots come as 1, 0, 4, 3, 2; adding the
        // length keeps the index from going negative.
        for (var i = 1; i <= Count; i++)
            yield return _entries[(_head - i + _entries.Length) % _entries.Length];
    }

    /// <summary>
    /// Old entries stay in the array, but Count hides them.
    /// </summary>
    public void Clear() => (_head, Count) = (0, 0);
}
