namespace Tervin.Quassel.Tools;

/// <summary>Merges the cloud's copy of a stored value with the local one, where neither is simply the better.</summary>
public interface IDataCombinator
{
    /// <summary>True when the final value is to take the place of both, for the given reason.</summary>
    bool Combine(string? serverValue, string? localValue, out string finalValue, out string reason);
}
