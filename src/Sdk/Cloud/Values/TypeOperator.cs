namespace Tervin.Quassel.Tools;

/// <summary>Reads, compares and writes one kind of stored value, of which the cloud has another copy.</summary>
abstract class TypeOperator
{
    /// <summary>The stored value; the kind's default when there is none.</summary>
    public abstract object? GetPrefsUntyped(string key, string? domain);

    /// <summary>Whether the cloud's value is missing here or another one.</summary>
    public abstract bool CheckIfDifferent(string key, string? domain, object? value);

    /// <summary>Takes over the cloud's value; false when it is here already.</summary>
    public abstract bool SetPrefsIfDifferent(string key, string? domain, object? value);

    /// <summary>1 when the rule prefers the cloud's value, -1 when it keeps the stored one, 0 when both are the same.</summary>
    public abstract int CheckIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType);

    /// <summary>Takes over the cloud's value if the rule prefers it.</summary>
    public abstract bool SetPrefsIfSuperior(string key, string? domain, object? value, ComparisonType comparisonType);
}
