using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.Modes.Bonus;

/// <summary>One card for both offers; each shows its own part of it.</summary>
public sealed class BonusEndGameOfferView : Component
{
    public PopupCard Card { get; set; } = null!;

    public Label Title { get; set; } = null!;

    /// <summary>Shown for more time, with how many copies are left.</summary>
    public SceneObject TimeOut { get; set; } = null!;

    public Label Description { get; set; } = null!;

    /// <summary>Shown for the coins.</summary>
    public SceneObject Congrats { get; set; } = null!;

    public Label CoinAmount { get; set; } = null!;

    public RewardItem CoinReward { get; set; } = null!;

    public Button ContinueButton { get; set; } = null!;

    public Button RewardedButton { get; set; } = null!;

    public SceneObject AdLoading { get; set; } = null!;

    /// <summary>While no video is there, a turning arc takes the place of its icon.</summary>
    public void SetAdLoading(bool loading)
    {
        RewardedButton.Get<Caption>()!.Picture.Object.Active = !loading;
        AdLoading.Active = loading;
    }
}
