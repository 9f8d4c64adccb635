using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;

namespace Velk.Economy.Shop;

/// <summary>What is paid for late can be used at once in a level too. Nothing comes before the board for it: the counters tell.</summary>
public sealed class LateGoods : IInitializable, IDismissible
{
    [Resolve] readonly PendingIAPRewardStore _pending = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly UIAudioSource _audio = null!;

    public void Initialize() => this.FollowEvent<IAPProductDeliveredEvent>(Deliver);

    public void Dismiss() => this.UnfollowEvent<IAPProductDeliveredEvent>(Deliver);

    void Deliver(IAPProductDeliveredEvent delivered)
    {
        if (!_pending.GetAll().Contains(delivered.ProductId))
            return;
        _pending.Remove(delivered.ProductId);
        _audio.PlayCoinGained();
        foreach (var (type, count) in PurchasedGoods.Of(_catalogue.Configs.Where(product => product.ProductId == delivered.ProductId)))
            _rewards.Deliver(new RewardItemData(type, count), count);
    }
}
