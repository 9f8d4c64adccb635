/*
 * Holds the two templates that build the popup views and fill the properties their code relies on.
 * AddScreen sets what both share, then each adds its own pieces: RewardCard for the card, Stage
 * and Slip for the gift. RewardsInstaller hands the templates to the view factories. Sizes and
 * texts that depend on the rewards come later, when ClaimReward runs on the view.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>How rewards are handed over: on a card, or out of a gift box on a stage.</summary>
public static class RewardPopupTemplates
{
    const float StageSize = 316;
    const float StageWindow = 296;
    const float StageY = 15.5f;

    /// <summary>
    /// Both paths are drawn in the window's own units: their curves end at x = 296 and close along
    /// y = 296. Another StageWindow needs new paths too.
    /// </summary>
    static readonly Outline FarHills = new("M0 210q60-34 120-10t84-6 92 2V296H0Z", StageWindow, StageWindow);
    static readonly Outline NearHills = new("M0 240q70-30 150-14t146 4V296H0Z", StageWindow, StageWindow);

    public static readonly Template<RewardPopupView> Rewards = new("RewardPopup", static (view, ui) =>
    {
        view.AddScreen(ui);
        view.Card = RewardCard.Add(ui);
        view.RewardsHolder = view.Card.Rewards;
        view.Words = view.Card.Words;
        view.ClaimButton = view.Card.Button;
        view.GuestImage = ui.Add<Picture>("Guest").At(Corner.Middle, 120, 215);
        // Not part of the card's Words, so it stays when they fade and goes only with the whole
        // Group.
        view.GuestImage.Transform.SizeDelta = new Vector2(96);
        view.GuestImage.KeepsAspect = true;
    });

    public static readonly Template<GiftPopupView> Gift = new("GiftPopup", static (view, ui) =>
    {
        view.AddScreen(ui);
        Stage(ui);
        view.GiftBoxHolder = ui.Inside("GiftBox").Parent.Transform;
        view.GiftBoxHolder.AnchoredPosition = new Vector2(0, -42);
        view.GiftBoxHolder.Scale = new Vector3(0.95f, 0.95f, 1);
        view.Snippets = ui.Add<Particles>("Snippets").At(0, 0);
        view.Snippets.Style = new ParticleStyle
        {
            Sprite = ParticleSprite.Confetti,
            Angle = new(20, 160),
            Speed = new(140, 380),
            Gravity = new(0, -420),
            Size = new(4, 9),
            Spin = new(-360, 360),
            Colors = [Palette.Saffron, Hue.Persimmon.Face, Hue.Lagoon.Face, Palette.Paper, Hue.Cranberry.Face],
        };
        // Box, snippets and rewards lie outside Words, because collecting fades Words at once
        // while the rewards are still leaving.
        view.RewardsHolder = ui.Inside("Rewards").Parent.Transform;
        view.RewardsHolder.AnchoredPosition = new Vector2(0, 97.5f);

        view.Words = ui.Add<Group>("Words");
        ui = ui.In(view.Words);
        view.Body = Slip(ui).At(0, 204.5f);
        view.Header = ui.NamePlate("").At(0, 236.5f);
        // A group of its own inside Words: GiftPopupView hides it until the last reward has
        // landed, and Words still takes it along when all the texts fade.
        view.VisibleButton = ui.Inside("Button").Parent.Add<Group>();
        view.ClaimButton = ui.In(view.VisibleButton).PrimaryButton(Localization.GetText("TapToClaimText")).At(0, -209.5f);
    });

    /// <summary>
    /// BaseRewardPopupView fades Group, makes its items from ItemTemplate and listens to Dim, so a
    /// new template has to call this as well.
    /// </summary>
    static void AddScreen(this BaseRewardPopupView view, Ui ui)
    {
        view.Transform.Fill();
        view.Group = view.Add<Group>();
        view.ItemTemplate = RewardItemTemplate.Stamp;
        view.Dim = Dim.Add(ui);
    }

    /// <summary>A line on paper that looks out below the title.</summary>
    static Caption Slip(Ui ui)
    {
        var slip = Block.Add(ui, "Slip", new Vector2(224, 46), Measures.PlateRadius, Palette.Paper, Palette.PaperEdge, 4);
        // The text sits 7 below the middle of the slip, as the name plate lies over its upper
        // part.
        var foot = ui.In(slip).Inside("Foot").Parent;
        foot.Transform.AnchoredPosition = new Vector2(0, -7);
        return Caption.Add(slip, foot, "", Lettering.Body, null, padding: 12);
    }

    /// <summary>The round luggage label of an event, grown to a stage.</summary>
    static void Stage(Ui ui)
    {
        var label = Block.Add(ui, "Stage", new Vector2(StageSize), StageSize / 2, Palette.Paper, Palette.PaperEdge, 6, blur: 8).At(0, StageY);
        var window = ui.In(label).Add<Clip>("Window");
        window.Radius = StageWindow / 2;
        window.Transform.SizeDelta = new Vector2(StageWindow);
        ui = ui.In(window);
        ui.Form(Color.Hex("F9D2A6"), StageWindow, StageWindow);
        // Largest first, so that each smaller disc lies on the one before; a corner radius of half
        // the side makes them round.
        foreach (var (radius, color) in new[] { (132, "F9C799"), (100, "FBD5A8"), (70, "FDE5C2"), (42, "FFF8E8") })
            ui.Form(Color.Hex(color), 2 * radius, 2 * radius, radius).At(0, 22);
        ui.Form(Color.Hex("E2A58C"), FarHills);
        ui.Form(Color.Hex("B8706A"), NearHills);
        // The form itself is clear: only its shadow shows, as the ground under the box.
        var shade = ui.Form(Color.Clear, 140, 12, 6).At(0, -124);
        shade.Shadow = new Shadow(Color.Hex("5A2F3E66"), Vector2.Zero, 4, 0);
    }
}
