namespace Tervin.Engine;

/// <summary>What can be wrong with a file that holds a player's property.</summary>
public enum SavedFileFault
{
    /// <summary>It is there but cannot be read: something else holds it. It stays as it is, and this run saves nothing.</summary>
    OutOfReach,

    /// <summary>It was read and makes no sense. It has been set aside.</summary>
    Damaged,

    /// <summary>It made no sense, and the one saved before it took its place: only the last moment is missing.</summary>
    Replaced,
}
