/*
 * Builds the shop's cards in code, one template for each kind, and sets the properties that the
 * card classes fill later. AddTicket makes the paper of a given size, and AddLargeTicket adds to
 * it the picture on the left and the button on the right that three of the cards share. Both
 * return the Ui that lies on the paper, and the templates must go on with that one. Texts that
 * differ by product stay empty here until ProductCard.Configure is called.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>How the shop's tickets look. Each is as high as its row without the lower edge.</summary>
static class CardTemplates
{
    /// <summary>What a row takes up in the list, with its lower edge.</summary>
    public const float LowRow = 55;

    public const float HighRow = 160;

    const float Width = 283;
    /// <summary>
    /// Taken off the row's height for the card: rows of 55 and 160 carry cards 50 and 155 high.
    /// </summary>
    const float EdgeDepth = 5;
    /// <summary>
    /// Three of these and two gaps of 9 from OneThirdRowView make 282.9, just within Width. A
    /// change to one needs the others checked.
    /// </summary>
    const float ThirdWidth = 88.3f;

    /// <summary>The middle of the room beside a large picture.</summary>
    const float Beside = 51;

    /// <summary>
    /// About Beside this reaches from -33 to 135, clear of the large picture, which ends at -42.5,
    /// and of the card's edge at 141.5.
    /// </summary>
    const float BesideWidth = 168;

    /// <summary>So that lines break evenly.</summary>
    const float TextWidth = 154;

    static readonly TextStyle Title = Lettering.Counter with { Size = 17 };
    static readonly TextStyle Amount = Lettering.Counter with { Size = 20 };
    static readonly TextStyle Small = Lettering.Note with { Color = Palette.SoftInk };

    public static readonly Template<CoinView> Coins = new(nameof(CoinView), static (card, ui) =>
    {
        ui = card.AddTicket(ui, Width, LowRow);
        card.Picture = ui.Landscape(72, 40, Vista.Dune, 40).At(-100.5f, 0);
        card.Amount = ui.Text("", Amount with { Align = TextAlign.Left }).At(-50.5f, 0);
        card.BuyButton = ui.Button("", Hue.Saffron, width: 94, height: 35, textSize: 16, radius: 14).At(87.5f, 1.5f);
    });

    public static readonly Template<OneThirdItemView> Third = new(nameof(OneThirdItemView), static (card, ui) =>
    {
        ui = card.AddTicket(ui, ThirdWidth, HighRow);
        // Leaves 5 free on either side of the picture.
        card.Picture = ui.Landscape(ThirdWidth - 10, 74, Vista.Lake, 54).At(0, 35.5f);
        card.Amount = ui.Text("", Amount).At(0, -17.5f);
        card.BuyButton = ui.Button("", Hue.Saffron, width: 76, height: 34, textSize: 15.5f, radius: 14).At(0, -50.5f);
    });

    /// <summary>
    /// Draws nothing itself: it only has the size of a full card, and SetSlots puts the small ones
    /// in.
    /// </summary>
    public static readonly Template<OneThirdRowView> Row = new(nameof(OneThirdRowView), static (row, _) =>
        row.Transform.SizeDelta = new Vector2(Width, HighRow - EdgeDepth));

    public static readonly Template<BundleView> Bundle = new(nameof(BundleView), static (card, ui) =>
    {
        ui = card.AddLargeTicket(ui);
        // Picture is set by AddLargeTicket, so this must follow it. The icon is raised to make
        // room for the badge below.
        card.Picture.Icon.At(0, 8);
        card.Badge = ui.NewsBadge("").At(-89.5f, -55.5f);
        card.Title = ui.Heading();
        // BundleView lays its tiles in here; three of them take 2 * 51 + 34 = 136 of the 168.
        card.Items = ui.Well(BesideWidth, 63, Measures.PlateRadius).At(Beside, 11).Transform;
    });

    /// <summary>
    /// This is the shop's card, not the popup of the same name in Offers.NoAds. Its Show does
    /// nothing, so all its wording has to be set here.
    /// </summary>
    public static readonly Template<RemoveAdsView> RemoveAds = new(nameof(RemoveAdsView), static (card, ui) =>
    {
        ui = card.AddLargeTicket(ui);
        ui.Heading().SetLocalized("RemoveAdsTextUpper");
        ui.Text("", Lettering.Body.DownTo(10), TextWidth, 40).At(Beside, 24.5f).SetLocalized("RemoveAdsDescriptionTextTop");
        ui.Text("", Small.DownTo(8), TextWidth, 31).At(Beside, -10.5f).SetLocalized("RemoveAdsDescriptionTextBottom");
    });

    public static readonly Template<SubscriptionView> Subscription = new(nameof(SubscriptionView), static (card, ui) =>
    {
        ui = card.AddLargeTicket(ui, Hue.Lagoon);
        card.Title = ui.Heading();
        // Both groups lie at the same place until SubscriptionView.Show moves them apart, or
        // centres the gift alone.
        var (gift, noAds) = (ui.Inside("Gift"), ui.Inside("NoAds"));
        Benefit(gift, Icons.GiftBox, "DailyRewardsText");
        Benefit(noAds, Icons.NoAds, "RemoveAdsText");
        (card.Gift, card.NoAds) = (gift.Parent, noAds.Parent);
    });

    /// <summary>
    /// Sets out one line about the group's own middle, so that the group can be moved as a whole.
    /// The icon reaches from -30 to -4 and the text from 3 to 133, within the room beside the
    /// picture.
    /// </summary>
    static void Benefit(Ui ui, string icon, string key)
    {
        ui.Icon(icon, 26).At(Beside - 68, 0);
        ui.Text("", (Lettering.Body with { Align = TextAlign.Left }).DownTo(10), 130, 21).At(Beside + 17, 0).SetLocalized(key);
    }

    /// <summary>
    /// Begins at the size of Title and may shrink to 12 to fit long names.
    /// </summary>
    static Label Heading(this Ui ui) => ui.Text("", Title.DownTo(12), BesideWidth, 24).At(Beside, 57.5f);

    /// <summary>
    /// Sets Picture and BuyButton, which Configure needs on every card; templates that don't call
    /// this set them themselves.
    /// </summary>
    static Ui AddLargeTicket(this ProductCard card, Ui ui, Hue? hue = null)
    {
        ui = card.AddTicket(ui, Width, HighRow);
        card.Picture = ui.Landscape(94, 145, Vista.Lake, 76).At(-89.5f, 0);
        card.BuyButton = ui.Button("", hue ?? Hue.Saffron, width: BesideWidth, height: 38, textSize: 18, radius: 14).At(Beside, -48.5f);
        return ui;
    }

    static Ui AddTicket(this ProductCard card, Ui ui, float width, float height)
    {
        // The card itself gets the size of its paper, since OneThirdRowView reads it to space the
        // cards.
        card.Transform.SizeDelta = new Vector2(width, height - EdgeDepth);
        return ui.In(ui.Paper(width, height - EdgeDepth, Measures.TileRadius, EdgeDepth));
    }
}
