using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Economy.Offers.Club;

/// <summary>What members of the club get every day.</summary>
[JsonSerializable]
public sealed class VelkClubConfig
{
    [JsonAlias("coin"), Between(1, 1_000_000)]
    public int DailyCoinReward = 100;

    [JsonAlias("fw"), Between(1, 1000)]
    public int DailyFireworksReward = 10;
}
