using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Trellan.Rewards;

namespace Velk.Modes.Bonus;

/// <summary>The coins of one copy, over the letters that brought them.</summary>
public sealed class BonusWordCoinRewardView : Component
{
    public RewardItem RewardItem { get; set; } = null!;

    public sealed class Factory : ObjectFactory<BonusWordCoinRewardView>;
}
