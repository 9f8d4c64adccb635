using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Boosters.Offer;

/// <summary>The pile of coins that a video brings, with its clock.</summary>
static class InGameRewardedTemplate
{
    public static readonly Template<InGameRewardedView> Button = new("VideoOffer", static (view, ui) =>
    {
        var stand = ui.Inside("Stand");
        view.Stand = stand.Parent.Add<Group>();
        view.Button = stand.RoundButton(Icons.CoinsPile, BoosterButtonView.CornerSize);
        stand.VideoMark().At(17, 15);
        view.Seconds = stand.PriceTag(Icons.Clock).At(0, -23);
    });
}
