/*
 * Builds the three views in code. Each template receives a view and a Ui, creates the children and
 * stores them in the view's properties, through which the controllers later fill in texts and
 * pictures. The garden builds one flower per colour with Flower, and Clearing draws the round
 * piece of ground used both there and on the board's badge.
 */
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Butterfly;

/// <summary>How butterflies look: in their garden, beside the gear, and on the board.</summary>
public static class ButterflyTemplates
{
    /// <summary>
    /// The description at 366 and the button at 420 lie below these 324, within the card's height
    /// of 476.
    /// </summary>
    const float GardenHeight = 324;

    /// <summary>The butterfly that takes off from the board; on its word it is a fifth as wide.</summary>
    const float FlyerSize = 110;

    const float LabelSize = 112;

    /// <summary>
    /// None is left out, as it has no flower; its lookup in the view gives null.
    /// </summary>
    static readonly ButterflyColor[] Colors = [ButterflyColor.Orange, ButterflyColor.Golden, ButterflyColor.Purple, ButterflyColor.Blue];

    public static readonly Template<ButterflyCollectionView> Garden = new(nameof(ButterflyCollectionView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.GardenCard(GardenHeight, height: 476);
        var garden = Resources.Load<VectorPicture>("pictures/butterflies/garden");
        view.Card.Thing.Source = garden;
        ui = view.Card.Content;
        foreach (var color in Colors)
        {
            var name = color.ToString().ToLowerInvariant();
            // The drawing itself says where each flower stands, under names such as "orange-x" and
            // "orange-y", so a changed drawing must keep them. A missing drawing or entry counts
            // as 0.
            var foot = new Vector2(garden?.Data.GetValueOrDefault(name + "-x") ?? 0, garden?.Data.GetValueOrDefault(name + "-y") ?? 0);
            // Turns a place measured from the drawing's left edge into an offset from the middle,
            // and a depth into a negative height: a foot at y 150 ends up at -160.
            view.Flowers[color] = Flower(ui, color).At(Corner.Top, foot.X - PopupCard.InnerWidth / 2, -10 - foot.Y);
        }
        view.Description = ui.Text("", Lettering.Body.DownTo(10), PopupCard.InnerWidth - 10, 22).At(Corner.Top, 0, -366);
        view.ActionButton = ui.PrimaryButton("").At(Corner.Top, 0, -420);
    });

    public static readonly Template<ButterflyGameButtonView> GameButton = new(nameof(ButterflyGameButtonView), static (view, ui) =>
    {
        view.Fading = view.Add<Group>();
        view.Button = ui.RoundButton(Icons.ButterflyOrange, 34, 25);
        view.IconImage = view.Button.Object.GetInChildren<Picture>()!;
        view.Note = ui.Below(view.Button).Note().At(0, -3);
        view.Claim = ui.Below(view.Button).Pill(Hue.Fern.Face, "", height: 17, textSize: 11).At(0, -3);
    });

    public static readonly Template<ButterflyBoardOverlayView> Overlay = new(nameof(ButterflyBoardOverlayView), static (view, ui) =>
    {
        // The board below may be turned, or just turning.
        view.Add<Upright>();
        var badge = ui.Inside("Badge");
        view.Badge = badge.Parent.Add<Group>();
        // A radius of half the size, 56, makes the paper round. The clearing is 112 - 12 = 100
        // wide, which leaves a rim of 6 all round.
        var label = badge.Paper(LabelSize, LabelSize, LabelSize / 2, depth: 5, blur: 8);
        badge.In(label.Face).Clearing(LabelSize - 12);
        view.BadgeIcon = badge.Icon(Icons.ButterflyOrange, 74);
        view.IconGroup = view.BadgeIcon.Add<Group>();

        var flyer = ui.Inside("Butterfly");
        view.ButterflyAnimationRoot = flyer.Parent.Transform;
        view.ButterflyAnimationRoot.SizeDelta = new Vector2(FlyerSize);
        view.ButterflyImage = flyer.Icon(Icons.ButterflyOrange, FlyerSize);
        // Sits on the same object as the picture, whose drawing it changes during the flight.
        view.FlightAnimator = view.ButterflyImage.Add<UISpriteAnimator>();
    });

    static ButterflyCollectableView Flower(Ui ui, ButterflyColor color) => ui.Build<ButterflyCollectableView>($"{color}", (flower, ui) =>
    {
        flower.Count = ui.Note("0").At(0, 4);
        // The resting picture and the "Here" panel take turns: SetActiveOpen shows one and hides
        // the other.
        flower.Resting = ui.Icon(ButterflyLook.IconOf(color), 62).At(0, 85);
        flower.Resting.Transform.Angles = new Vector3(0, 0, 6);
        var here = ui.Inside("Here");
        flower.ActivePanel = here.Parent;
        here.Parent.Transform.AnchoredPosition = new Vector2(0, 78);
        var frame = here.Paper(74, 74, 37, depth: 4);
        here.In(frame.Face).Clearing(64);
        here.Icon(ButterflyLook.IconOf(color), 50).At(0, 5);
        // Moves, Time and Claim share nearly the same place. ShowState turns on at most one of
        // them, according to the state.
        flower.Moves = here.ProgressBadge().At(0, -32);
        flower.Time = here.Note().At(0, -32);
        flower.Claim = here.Pill(Hue.Fern.Edge, "", height: 25, textSize: 13.5f).At(0, -34);
    });

    /// <summary>
    /// Cuts a square picture to a circle by clipping it with a radius of half its size.
    /// </summary>
    static void Clearing(this Ui ui, float size)
    {
        var window = ui.Add<Clip>("Clearing");
        window.Radius = size / 2;
        window.Transform.SizeDelta = new Vector2(size);
        var ground = ui.In(window).Add<Picture>("Ground");
        ground.Source = Resources.Load<VectorPicture>("pictures/butterflies/clearing");
        // The ground is only decoration and must not catch clicks.
        ground.IsHittable = false;
        ground.Transform.Fill();
    }
}
