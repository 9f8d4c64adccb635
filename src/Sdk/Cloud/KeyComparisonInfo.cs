namespace Tervin.Quassel.Tools;

/// <summary>The rule by which one stored key of two computers becomes one.</summary>
/// <param name="key">A preference by its key, everything else by its domain, "/" and its key; "*" stands for anything.</param>
/// <param name="comparisonType">Which value counts.</param>
/// <param name="linkedKeys">What goes with the value that counts. A "*" stands here for what it stands for in the key.</param>
/// <param name="combinatorTypeRef">The full name of an <see cref="IDataCombinator"/>, for a rule of its own.</param>
public sealed record KeyComparisonInfo(string key, ComparisonType comparisonType, string[]? linkedKeys = null, string? combinatorTypeRef = null)
{
    /// <summary>The higher number counts.</summary>
    public static KeyComparisonInfo Higher(string key, params string[] linkedKeys) => new(key, ComparisonType.Higher, linkedKeys);

    /// <summary>A combinator makes one text of both.</summary>
    public static KeyComparisonInfo CombinedBy<TCombinator>(string key) where TCombinator : IDataCombinator, new() =>
        new(key, ComparisonType.Custom, combinatorTypeRef: typeof(TCombinator).AssemblyQualifiedName);
}
