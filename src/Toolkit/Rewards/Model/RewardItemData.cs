using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Rewards;

/// <summary>One reward: three hints, or 200 coins.</summary>
[JsonSerializable]
[JsonCustomConstruction(nameof(Reward), nameof(Count))]
public sealed class RewardItemData(RewardType reward, int count)
{
    public readonly RewardType Reward = reward;
    public readonly int Count = count;

    /// <summary>How it is shown; known once it is about to be.</summary>
    [JsonIgnore]
    public RewardData? RewardData;

    public override string ToString() => $"  Type: {Reward}, Count: {Count}";
}
