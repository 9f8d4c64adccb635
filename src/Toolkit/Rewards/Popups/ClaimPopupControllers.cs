using Tervin.Palvo.Factory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Rewards;

/// <summary>Opens popups with rewards at once, whatever else waits for its turn. Only <see cref="RewardsController"/> asks it to.</summary>
public abstract class ClaimPopupViewController<TView> : ViewController<TView> where TView : class
{
    [Resolve] readonly RewardsData _rewardsData = null!;

    protected override bool hasSafeArea => false;

    protected override bool hasFade => false;

    protected override bool affectedByBanner => false;

    protected override void Build()
    {
    }

    // When its rewards have arrived the view goes first: whoever hears of the end may open the next one.
    protected void Open(BaseClaimPopupModel model)
    {
        foreach (var item in model.RewardItems)
            item.RewardData = _rewardsData.GetRewardData(item.Reward);
        Open(forceOpen: true, queuePriority: 0);
    }
}

/// <summary>Shows rewards on a card.</summary>
public sealed class RewardPopupViewController : ClaimPopupViewController<RewardPopupView>
{
    public void OpenClaimPopup(RewardClaimPopupModel model)
    {
        Open(model);
        view.ClaimReward(model with { OnClose = Close + model.OnClose });
    }
}

/// <summary>Shows rewards jumping out of a gift box.</summary>
public sealed class GiftPopupViewController : ClaimPopupViewController<GiftPopupView>
{
    public void OpenClaimPopup(GiftClaimPopupModel model)
    {
        Open(model);
        view.ClaimReward(model with { OnClose = Close + model.OnClose });
    }
}

public sealed class RewardPopupViewFactory : ObjectFactory<RewardPopupView>;

public sealed class GiftPopupViewFactory : ObjectFactory<GiftPopupView>;
