using System.Collections.Generic;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>What of a game's stored data goes with the player to other devices, and by which rules. In every name "*" stands for anything.</summary>
public sealed class CloudPrefsConfig
{
    /// <summary>Whether the game keeps a copy in the cloud at all.</summary>
    public bool IsActive;

    /// <summary>Lets the device on which more was spent win, before the game's own selection rules are asked.</summary>
    public bool SelectByIAPAmount;

    /// <summary>The form of the data that this build writes and understands.</summary>
    public int LocalDataVersion;

    public KeyConfigDict TrackedPlayerPrefKeys = [];
    public DomainConfigDict TrackedPersistentDataKeys = [];

    /// <summary>Choose one device's data as a whole.</summary>
    public KeyComparisonInfo[] SelectionRules = [];

    /// <summary>Bring single keys together, whichever device was chosen.</summary>
    public KeyComparisonInfo[] CombinationRules = [];

    public static CloudPrefsConfig Instance => Settings.Find<CloudPrefsConfig>();
}

/// <summary>Stored keys in the order in which they were named.</summary>
public sealed class KeyConfigDict : OrderedDictionary<string, KeyConfig>;

/// <summary>The stored keys of each domain.</summary>
public sealed class DomainConfigDict : OrderedDictionary<string, KeyConfigDict>;
