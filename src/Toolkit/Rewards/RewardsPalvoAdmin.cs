/*
 * Offers an admin command that grants three sample rewards and shows them on the card, along the
 * same path as a feature's rewards.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Rewards;

/// <summary>Lets testers see how rewards arrive.</summary>
public sealed class RewardsPalvoAdmin
{
    const string Root = "Rewards/";

    [Resolve] readonly RewardsController _rewards = null!;

    [AdminMethod(Root + "Animate Standard Reward")]
    public void AnimateStandardReward()
    {
        RewardItemData[] items = [new(RewardType.Coin, 200), new(RewardType.Hint, 5), new(RewardType.Fireworks, 3)];
        // Granting must come before the show: Deliver moves no more than the immediate inventory
        // holds, so ungranted rewards would fly without adding to the counters.
        foreach (var item in items)
            _rewards.GrantImmediate(item, "AdminTool");
        _rewards.OpenRewardsPopup(new RewardClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            RewardItems = items,
            OnChunkDelivered = _rewards.Deliver,
            OnClose = static () => ConsoleLog.Write("Standard Reward Popup Closed"),
        });
        // It would lie over the show.
        SuperUser.CloseAdminPanel();
    }
}
