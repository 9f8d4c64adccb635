using Tervin.Quassel.Tools;

namespace Velk.Progression.Voyage;

/// <summary>How a lost status can be bought back.</summary>
[JsonSerializable]
public sealed class VoyageRecoverConfig
{
    [JsonAlias("d")]
    public int Days = 1;

    [JsonAlias("cpv")]
    public float CoinPerVoyage = 2;

    [JsonAlias("min")]
    public int MinPrice;

    [JsonAlias("max")]
    public int MaxPrice = 5000;
}
