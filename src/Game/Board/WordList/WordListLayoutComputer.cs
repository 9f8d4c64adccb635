using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.WordList;

/// <summary>Lays the words out in as few rows as they fit into, all in one size, which is as large as possible.</summary>
public static class WordListLayoutComputer
{
    const int MostRows = 3;
    const float Tolerance = 0.0001f;

    /// <param name="words">The words in their order.</param>
    /// <param name="measureAtReferenceSize">How wide a word is at the size at which words are measured.</param>
    /// <param name="availableWidth">The room for a row.</param>
    /// <param name="measures">How close and how small the words may be.</param>
    public static WordListLayout Compute(
        IReadOnlyList<string> words, Func<string, float> measureAtReferenceSize, float availableWidth, WordListMeasures measures)
    {
        if (words.Count == 0)
            return WordListLayout.Empty;
        var widths = words.Select(measureAtReferenceSize).ToArray();
        var spacing = measures.HorizontalSpacing * measures.ReferenceFontSize / MathF.Max(measures.MaxFontSize, Tolerance);
        var mostRows = Math.Min(words.Count, MostRows);
        for (var rowCount = 1; ; rowCount++)
        {
            var rows = new WordRows(widths, rowCount, spacing).Spread();
            var size = FindFontSize(widths, rows, rowCount, availableWidth, measures);
            if (size >= measures.MinFontSize - Tolerance)
                return Place(words, widths, rows, rowCount, size, measures);
            if (rowCount < mostRows)
                continue;
            ConsoleLog.Warning(
                $"[WordListLayoutComputer] Unfittable layout; clamping to minFontSize={measures.MinFontSize}. "
                + $"wordCount={words.Count}, rowCount={rowCount}, availableWidth={availableWidth}");
            return Place(words, widths, rows, rowCount, measures.MinFontSize, measures);
        }
    }

    /// <summary>The largest size at which every row has room; 0 when the gaps alone take too much.</summary>
    static float FindFontSize(float[] widths, int[] rows, int rowCount, float availableWidth, WordListMeasures measures)
    {
        var size = measures.MaxFontSize;
        for (var row = 0; row < rowCount; row++)
        {
            var sum = 0f;
            var free = availableWidth + measures.HorizontalSpacing;
            for (var i = 0; i < widths.Length; i++)
            {
                if (rows[i] != row)
                    continue;
                sum += widths[i];
                free -= measures.HorizontalSpacing;
            }
            if (sum > 0)
                size = MathF.Min(size, MathF.Max(free, 0) * measures.ReferenceFontSize / sum);
        }
        return size;
    }

    static WordListLayout Place(
        IReadOnlyList<string> words, float[] widths, int[] rows, int rowCount, float size, WordListMeasures measures)
    {
        var scale = size / measures.ReferenceFontSize;
        var lineHeight = size * measures.LineHeightFactor;
        var step = lineHeight + measures.VerticalSpacing;
        var items = new WordListLayoutItem[words.Count];
        for (var row = 0; row < rowCount; row++)
        {
            var inRow = Enumerable.Range(0, words.Count).Where(i => rows[i] == row).ToList();
            var left = -(inRow.Sum(i => widths[i] * scale) + (inRow.Count - 1) * measures.HorizontalSpacing) / 2;
            foreach (var i in inRow)
            {
                var box = new Vector2(widths[i] * scale, lineHeight);
                items[i] = new(words[i], row, new Vector2(left + box.X / 2, ((rowCount - 1) / 2f - row) * step), box);
                left += box.X + measures.HorizontalSpacing;
            }
        }
        return new(rowCount, size, items);
    }
}
