/*
 * Maps comparison operators written as text to functions over versions and dates; one generic
 * method builds both tables from CompareTo.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>For settings that are on trial under conditions: the comparisons that these may name.</summary>
public class BaseTestConfig
{
    /// <summary>
    /// CompareTo ranks a missing part of a Version below 0, so 1.2 &lt; 1.2.0 holds and 1.2 ==
    /// 1.2.0 does not.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Version, Version, bool>> VersionComparisonFunctions = Comparisons<Version>();

    public static readonly IReadOnlyDictionary<string, Func<DateTime, DateTime, bool>> DateTimeComparisonFunctions = Comparisons<DateTime>();

    static Dictionary<string, Func<T, T, bool>> Comparisons<T>() where T : IComparable<T> => new()
    {
        ["<"] = static (a, b) => a.CompareTo(b) < 0,
        ["<="] = static (a, b) => a.CompareTo(b) <= 0,
        [">"] = static (a, b) => a.CompareTo(b) > 0,
        [">="] = static (a, b) => a.CompareTo(b) >= 0,
        ["=="] = static (a, b) => a.CompareTo(b) == 0,
        ["!="] = static (a, b) => a.CompareTo(b) != 0,
    };
}
