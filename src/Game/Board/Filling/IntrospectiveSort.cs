/*
 * Sorts a span in place by a comparison, without promising to keep equal items in their given
 * order. Ranges of up to 16 items go to SortSmall, longer ones are split by Partition, and a range
 * split too often goes to HeapSort, which bounds the work on bad inputs. The steps themselves
 * matter: ComputeRareLetters breaks ties by them, so even a change that still sorts correctly can
 * alter boards.
 */
using System;
using System.Numerics;

namespace Velk.Board.Filling;

/// <summary>
/// A sort whose order among equal keys is part of every board, so it is written out here
/// and stays the same whatever the runtime's own sort does.
/// </summary>
public static class IntrospectiveSort
{
    const int SmallRange = 16;

    public static void Sort<T>(Span<T> items, Comparison<T> compare)
    {
        // 100 items allow 2 * (6 + 1) = 14 levels of splitting.
        if (items.Length > 1)
            Sort(items, compare, 2 * (BitOperations.Log2((uint)items.Length) + 1));
    }

    static void Sort<T>(Span<T> range, Comparison<T> compare, int depthLimit)
    {
        while (range.Length > 1)
        {
            if (range.Length <= SmallRange)
            {
                SortSmall(range, compare);
                return;
            }
            if (depthLimit == 0)
            {
                HeapSort(range, compare);
                return;
            }
            depthLimit--;
            var pivot = Partition(range, compare);
            // The pivot is already in its final place, so it is left out of both parts; the loop
            // goes on with the lower one.
            Sort(range[(pivot + 1)..], compare, depthLimit);
            range = range[..pivot];
        }
    }

    static void SortSmall<T>(Span<T> range, Comparison<T> compare)
    {
        var last = range.Length - 1;
        switch (range.Length)
        {
            case 2:
                Order(range, compare, 0, last);
                return;
            case 3:
                // Differs from the insertion below for equal keys: 2a, 2b, 1 becomes 1, 2b, 2a
                // here but would be 1, 2a, 2b there.
                Order(range, compare, 0, last - 1);
                Order(range, compare, 0, last);
                Order(range, compare, last - 1, last);
                return;
        }
        for (var i = 1; i <= last; i++)
        {
            var item = range[i];
            var hole = i;
            for (; hole > 0 && compare(range[hole - 1], item) > 0; hole--)
                range[hole] = range[hole - 1];
            range[hole] = item;
        }
    }

    static int Partition<T>(Span<T> range, Comparison<T> compare)
    {
        var last = range.Length - 1;
        var middle = last / 2;
        // After these three the first item is not above the pivot, so the downward scan stops
        // there at the latest; the upward scan stops at the pivot, parked at last - 1. Neither
        // needs a bounds check.
        Order(range, compare, 0, middle);
        Order(range, compare, 0, last);
        Order(range, compare, middle, last);
        var pivot = range[middle];
        Swap(range, middle, last - 1);
        var left = 0;
        var right = last - 1;
        while (left < right)
        {
            while (compare(range[++left], pivot) < 0)
            {
            }
            while (compare(pivot, range[--right]) < 0)
            {
            }
            if (left >= right)
                break;
            Swap(range, left, right);
        }
        Swap(range, left, last - 1);
        return left;
    }

    static void HeapSort<T>(Span<T> range, Comparison<T> compare)
    {
        for (var node = range.Length / 2; node >= 1; node--)
            SiftDown(range, compare, node);
        for (var i = range.Length; i >= 2; i--)
        {
            Swap(range, 0, i - 1);
            SiftDown(range[..(i - 1)], compare, 1);
        }
    }

    // Nodes count from 1, so that the children of a node are its double and the one after it.
    static void SiftDown<T>(Span<T> heap, Comparison<T> compare, int node)
    {
        var item = heap[node - 1];
        while (node <= heap.Length / 2)
        {
            var child = 2 * node;
            // A node may have only a left child: with 4 items, node 2 has child 4 and no child 5.
            if (child < heap.Length && compare(heap[child - 1], heap[child]) < 0)
                child++;
            if (compare(item, heap[child - 1]) >= 0)
                break;
            heap[node - 1] = heap[child - 1];
            node = child;
        }
        heap[node - 1] = item;
    }

    static void Order<T>(Span<T> range, Comparison<T> compare, int a, int b)
    {
        if (compare(range[a], range[b]) > 0)
            Swap(range, a, b);
    }

    static void Swap<T>(Span<T> range, int a, int b) => (range[a], range[b]) = (range[b], range[a]);
}
