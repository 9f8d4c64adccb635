using System;
using System.Linq;
using Velk.Board.Filling;

namespace Velk.Board.WordList;

/// <summary>Spreads words over rows so that the longest row is as short as possible.</summary>
/// <param name="widths">The widths of the words.</param>
/// <param name="rowCount">How many rows there are.</param>
/// <param name="spacing">The room between two words of a row.</param>
sealed class WordRows(float[] widths, int rowCount, float spacing)
{
    const int MostChanges = 64;

    /// <summary>Less is no gain worth a change.</summary>
    const float Gain = 0.0001f;

    readonly int[] _rows = new int[widths.Length];

    /// <summary>The row of each word.</summary>
    public int[] Spread()
    {
        if (rowCount < 2)
            return _rows;
        Deal();
        for (var changes = 0; changes < MostChanges && (MoveOne() || SwapTwo()); changes++)
        {
        }
        return _rows;
    }

    /// <summary>The widest words first, each to the row that is shortest then.</summary>
    void Deal()
    {
        var order = Enumerable.Range(0, widths.Length).ToArray();
        IntrospectiveSort.Sort(order.AsSpan(), (a, b) => widths[b].CompareTo(widths[a]));
        var sums = new float[rowCount];
        var counts = new int[rowCount];
        foreach (var word in order)
        {
            var shortest = 0;
            for (var row = 1; row < rowCount; row++)
            {
                if (sums[row] + spacing * Math.Max(counts[row] - 1, 0) < sums[shortest] + spacing * Math.Max(counts[shortest] - 1, 0))
                    shortest = row;
            }
            _rows[word] = shortest;
            sums[shortest] += widths[word];
            counts[shortest]++;
        }
    }

    bool MoveOne()
    {
        var before = LongestRow();
        for (var word = 0; word < widths.Length; word++)
        {
            var home = _rows[word];
            if (_rows.Count(row => row == home) < 2)
                continue;
            for (var row = 0; row < rowCount; row++)
            {
                _rows[word] = row;
                if (LongestRow() + Gain < before)
                    return true;
            }
            _rows[word] = home;
        }
        return false;
    }

    bool SwapTwo()
    {
        var before = LongestRow();
        for (var i = 0; i < widths.Length; i++)
        {
            for (var j = i + 1; j < widths.Length; j++)
            {
                (_rows[i], _rows[j]) = (_rows[j], _rows[i]);
                if (LongestRow() + Gain < before)
                    return true;
                (_rows[i], _rows[j]) = (_rows[j], _rows[i]);
            }
        }
        return false;
    }

    float LongestRow()
    {
        var longest = 0f;
        for (var row = 0; row < rowCount; row++)
        {
            var width = -spacing;
            for (var word = 0; word < widths.Length; word++)
            {
                if (_rows[word] == row)
                    width += widths[word] + spacing;
            }
            longest = Math.Max(longest, width);
        }
        return longest;
    }
}
