using Tervin.Palvo.Factory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Tervin.Trellan.Rewards;

/// <summary>Opens popups with rewards at once, whatever else waits for its turn. Only <see cref="RewardsController"/> asks it to.</summary>
public abstract class ClaimPopupViewController<TView> : ViewController<TView>, IBackInputDismissible where TView : BaseRewardPopupView
{
    [Resolve] readonly RewardsData _rewardsData = null!;
    [Resolve] readonly PopupStack _popupStack = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    bool IBackInputDismissible.DismissibleByBackInput => true;

    bool IBackInputDismissible.IsOpen => isOpen;

    /// <summary>The back key means the rewards, as a tap does, and not what lies below them.</summary>
    void IBackInputDismissible.CloseFromBackInput() => view.Collect();

    // The controls below make way as for any popup; the coins stay, as they are where some of it lands.
    protected override void Build()
    {
        var name = typeof(TView).Name;
        viewOperator!.OnStartedOpening += () => _popupStack.Push(this);
        viewOperator.OnStartedOpening += () => _screens.SetScreenOpened(name, [LayoutKeys.Currency], participatesInLayoutAnim: true);
        viewOperator.OnCompletedClosing += () => _screens.SetScreenClosed(name, participatedInLayoutAnim: true);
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
