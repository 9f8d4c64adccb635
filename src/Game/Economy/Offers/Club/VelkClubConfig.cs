using Tervin.Quassel.Tools;

namespace Velk.Economy.Offers.Club;

/// <summary>What members of the club get every day.</summary>
[JsonSerializable]
public sealed class VelkClubConfig
{
    [JsonAlias("coin")]
    public int DailyCoinReward = 100;

    [JsonAlias("fw")]
    public int DailyFireworksReward = 10;
}
