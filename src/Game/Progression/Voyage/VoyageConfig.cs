using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Progression.Voyage;

/// <summary>What the points of the voyage are worth; each month keeps the settings it began with.</summary>
[JsonSerializable]
public sealed class VoyageConfig
{
    [JsonAlias("s")]
    public int Silver = 1000;

    [JsonAlias("g")]
    public int Gold = 2500;

    [JsonAlias("d")]
    public int Diamond = 5000;

    /// <summary>The points for reaching a new place.</summary>
    [JsonAlias("loc"), Between(0, 1_000_000)]
    public int NewLocationBonus = 50;

    [JsonAlias("rec")]
    public VoyageRecoverConfig Recover = new();

    /// <summary>The points that a status takes in one month.</summary>
    public int For(VoyageStatus status) => status switch
    {
        VoyageStatus.Silver => Silver,
        VoyageStatus.Gold => Gold,
        VoyageStatus.Diamond => Diamond,
        _ => 0,
    };
}
