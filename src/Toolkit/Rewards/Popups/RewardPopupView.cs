using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>Rewards on a card, as large as they need it.</summary>
public sealed class RewardPopupView : BaseRewardPopupView
{
    internal RewardCard Card { get; set; } = null!;

    public Picture GuestImage { get; set; } = null!;

    public void ClaimReward(RewardClaimPopupModel model)
    {
        GuestImage.Source = model.GuestImage;
        GuestImage.Object.Active = model.GuestImage != null;
        Begin(model, PopulateItems);
        Card.Arrange(model, Grid);
    }

    protected override BaseAppearAnim CreateAppearAnim(RewardItem item) => new PoppingAppearAnim();
}
