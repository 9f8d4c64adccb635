namespace Tervin.Quassel.Tools;

/// <summary>Merges the cloud's copy of a stored value with the local one, where neither is simply the better.</summary>
public interface IDataCombinator
{
    /// <summary>
    /// Whether everything that comes whole from one device, such as the player's coins, is the cloud's now. What was claimed belongs to
    /// what it gave. Told before anything is merged.
    /// </summary>
    bool IsCloudChosen { set { } }

    /// <summary>True when the final value is to take the place of both, for the given reason.</summary>
    bool Combine(string? serverValue, string? localValue, out string finalValue, out string reason);
}
