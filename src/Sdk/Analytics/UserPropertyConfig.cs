using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>What is done with one fact about the player.</summary>
[JsonSerializable]
sealed class UserPropertyConfig
{
    /// <summary>It is sent as a property of the player.</summary>
    public bool isProperty;

    /// <summary>A change is an event of its own.</summary>
    public bool logChanges;

    /// <summary>The events, by name or pattern, that it travels with.</summary>
    public string[] targetEvents = [];
}
