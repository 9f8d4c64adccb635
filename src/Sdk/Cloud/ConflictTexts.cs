using System;
using System.Collections.Generic;
using System.Linq;

namespace Tervin.Quassel.Tools;

/// <summary>What the reports say about values in which this device and the cloud differed.</summary>
static class ConflictTexts
{
    const int LongestValue = 20;

    public static string Describe(string entryKey, ComparisonType rule, bool isCloudBetter, object? local, object? cloud) =>
        $"{entryKey}:{rule}:{(isCloudBetter ? "cloud" : "local")}:L={Truncate(ToText(local), LongestValue)}:C={Truncate(ToText(cloud), LongestValue)}";

    public static string Truncate(string? text, int max) =>
        string.IsNullOrEmpty(text) ? "_" : text.Length > max ? text[..(max - 2)] + ".." : text;

    /// <summary>Joins texts into as few as possible that are short enough for a report; what does not fit in is left out.</summary>
    public static List<string> PackConflictChunks(IEnumerable<string> items, int maxChars, int maxChunks)
    {
        var chunks = new List<string>();
        foreach (var item in items.Select(item => Truncate(item, maxChars)))
        {
            if (chunks.Count > 0 && chunks[^1].Length + 1 + item.Length <= maxChars)
                chunks[^1] += ";" + item;
            else if (chunks.Count < maxChunks)
                chunks.Add(item);
            else
                break;
        }
        return chunks;
    }

    static string ToText(object? value) => Convert.ToString(value, System.Globalization.CultureInfo.InvariantCulture) ?? "";
}
