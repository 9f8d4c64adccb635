using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Progression.Voyage;

/// <summary>How a lost status can be bought back.</summary>
[JsonSerializable]
public sealed class VoyageRecoverConfig
{
    /// <summary>Days in which it can be; none with 0.</summary>
    [JsonAlias("d"), Between(0, 31)]
    public int Days = 1;

    [JsonAlias("cpv"), Between(0, 1000)]
    public float CoinPerVoyage = 2;

    [JsonAlias("min"), Between(0, 1_000_000)]
    public int MinPrice;

    [JsonAlias("max"), Between(1, 1_000_000)]
    public int MaxPrice = 5000;
}
