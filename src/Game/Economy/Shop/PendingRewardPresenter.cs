using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Shop;

/// <summary>Shows in the menu what was paid for while nobody could show it: late payments, and purchases that a crash cut off.</summary>
public sealed class PendingRewardPresenter : IInitializable, IDismissible
{
    [Resolve] readonly PendingIAPRewardStore _pending = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;

    public void Initialize()
    {
        this.FollowEvent<IAPProductDeliveredEvent>(Present);
        Present();
    }

    public void Dismiss() => this.UnfollowEvent<IAPProductDeliveredEvent>(Present);

    void Present()
    {
        if (_pending.GetAll() is not { Count: > 0 } ids)
            return;
        var goods = PurchasedGoods.Of(ids.Select(id => _catalogue.Configs.FirstOrDefault(product => product.ProductId == id)).OfType<IAPConfig>());
        if (goods.Count == 0)
            _pending.Clear();
        else
            _purchaser.Present(goods, _pending.Clear);
    }
}
