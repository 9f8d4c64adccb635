using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>A gift box lands on a stage and opens; its rewards fly out.</summary>
public sealed class GiftPopupView : BaseRewardPopupView
{
    const int BackOrder = DrawingOrders.GiftBox;
    const int MiddleOrder = BackOrder + 2;
    const int FrontOrder = BackOrder + 4;
    const float BoxTime = 0.5f;
    const float FlightTime = 0.5f;

    /// <summary>Where the box comes to rest.</summary>
    public Transform GiftBoxHolder { get; set; } = null!;

    /// <summary>Paper snippets that jump out with the lid.</summary>
    public Particles Snippets { get; set; } = null!;

    /// <summary>Comes when the last reward has landed.</summary>
    public Group VisibleButton { get; set; } = null!;

    internal Caption Header { get; set; } = null!;

    internal Caption Body { get; set; } = null!;

    public void ClaimReward(GiftClaimPopupModel model)
    {
        Header.Text = model.HeaderText;
        Header.Object.Active = model.HeaderText != "";
        Body.Text = model.BodyText;
        Body.Object.Active = model.BodyText != "";
        VisibleButton.Alpha = 0;
        Begin(model, () => BringIn(model.GiftBoxBase));
    }

    protected override BaseAppearAnim CreateAppearAnim(RewardItem item)
    {
        // Between the walls of the box while it rises out of it.
        var canvas = item.Add<Canvas>();
        canvas.Order = MiddleOrder;
        var slot = new SceneObject("Slot", RewardsHolder.Object).Transform;
        slot.AnchoredPosition = item.Transform.AnchoredPosition;
        var start = new SceneObject("Start", RewardsHolder.Object).Transform;
        start.Position = GiftBoxHolder.Position;
        return new MovingAppearAnim(new() { Duration = FlightTime, InitialPosition = start, TargetPosition = slot });
    }

    protected override void OnReady()
    {
        base.OnReady();
        VisibleButton.FadeTo(1, 0.2);
    }

    void BringIn(GiftBoxBase? box)
    {
        if (!box.Exists())
        {
            // Nothing to open, but the rewards are there.
            PopulateItems();
            return;
        }
        box.Object.SetParent(GiftBoxHolder.Object);
        box.SetBackSortOrder(BackOrder);
        box.SetMiddleSortOrder(MiddleOrder);
        box.SetFrontSortOrder(FrontOrder);
        var landing = Tweens.Sequence()
            .Insert(0, box.RootRect.ScaleTo(1, BoxTime).With(Eases.OutBack))
            .Insert(0, box.RootRect.TurnTo(0, BoxTime).With(Eases.OutBack))
            .Insert(0, box.RootRect.MoveTo(Vector2.Zero, BoxTime).With(Eases.OutBack))
            .Call(() => box.PlayOpenAnimation(() =>
            {
                Snippets.Burst(40);
                PopulateItems();
            }));
        landing.TiedTo(box.Object);
    }
}
