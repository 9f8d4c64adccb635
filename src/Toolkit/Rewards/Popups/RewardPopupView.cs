/*
 * Fills the card popup for one set of rewards and leaves fading, collecting and closing to
 * BaseRewardPopupView.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>Rewards on a card, as large as they need it.</summary>
public sealed class RewardPopupView : BaseRewardPopupView
{
    [Resolve(false)] readonly BackgroundProvider? _places;

    internal RewardCard Card { get; set; } = null!;

    public Picture GuestImage { get; set; } = null!;

    public void ClaimReward(RewardClaimPopupModel model)
    {
        GuestImage.Source = model.GuestImage;
        GuestImage.Object.Active = model.GuestImage != null;
        // Begin comes first because it creates the Grid that Arrange measures; PopulateItems runs
        // only later in the opening, when the card has its size.
        Begin(model, PopulateItems);
        Card.Arrange(model, Grid, _places?.GetCurrent() ?? Sceneries.Lake);
    }

    protected override BaseAppearAnim CreateAppearAnim(RewardItem item) => new PoppingAppearAnim();
}
