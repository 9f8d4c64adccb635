using System;

namespace Tervin.Quassel.Tools;

/// <summary>How two values of one kind compare, and which of them a rule prefers.</summary>
static class ValueRules
{
    public static int Compare(string? a, string? b) => string.CompareOrdinal(a, b);

    public static int Compare(int a, int b) => a.CompareTo(b);

    public static int Compare(float a, float b) => Math.Abs(a - b) <= float.Epsilon ? 0 : a > b ? 1 : -1;

    /// <param name="comparisonType">The rule.</param>
    /// <param name="comparison">How the cloud's value compares with the stored one.</param>
    /// <param name="cloud">The cloud's value.</param>
    /// <param name="local">The stored one.</param>
    public static int Prefer(ComparisonType comparisonType, int comparison, object? cloud, object? local) => comparison == 0 ? 0 : comparisonType switch
    {
        ComparisonType.Higher => comparison > 0 ? 1 : -1,
        ComparisonType.Lower => comparison < 0 ? 1 : -1,
        ComparisonType.First => IsLater(cloud, local) ? -1 : 1,
        _ => -1,
    };

    // A player of many years stays one, whichever computer saved first.
    static bool IsLater(object? cloud, object? local) =>
        cloud is string cloudText && local is string localText
        && InvariantDate.TryRead(cloudText, out var cloudDate) && InvariantDate.TryRead(localText, out var localDate) && cloudDate > localDate;
}
