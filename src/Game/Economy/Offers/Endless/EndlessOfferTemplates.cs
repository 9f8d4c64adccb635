/*
 * Draws the popup and the pooled wagons from code and hands the finished parts to EndlessOfferView
 * and EndlessOfferWagon, which move, recolour and fill them later. The two templates are the entry
 * points; the helpers below them draw wheels, loads and the landscape. Parts drawn later cover
 * earlier ones, so the order of the calls matters. Many numbers depend on one another and on
 * EndlessOfferView.Holders, and have to be changed together.
 */
using System.Linq;
using System.Numerics;
using System.Text;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Endless;

/// <summary>How the train and its wagons look.</summary>
public static class EndlessOfferTemplates
{
    /// <summary>
    /// FinishUnlock lets the lock fall 80 below this place, so SetStep puts it back here whenever a
    /// wagon from the pool is shown again.
    /// </summary>
    public static readonly Vector2 LockPlace = new(58, 41);

    const float WagonWidth = 134;
    const float WagonHeight = 94;
    const float LandWidth = PopupCard.InnerWidth;
    const float LandHeight = 446;

    static readonly Color Iron = Color.Hex("2A4357");

    /// <summary>
    /// From the farthest to the nearest, in the order of the colours in Land. The steps of each
    /// path add up to 299 across, as 84 + 76 + 66 + 73 in the first, and go down to 446, so they
    /// have to be redrawn if the size of the land changes.
    /// </summary>
    static readonly Outline[] Hills =
    [
        new("M0 86q40-36 84-22t76 30 66-20 73 4V446H0Z", LandWidth, LandHeight),
        new("M0 144q70-22 150-10t149-6V446H0Z", LandWidth, LandHeight),
        new("M0 256q80 12 160 2t139 4V446H0Z", LandWidth, LandHeight),
        new("M0 386q90-8 170 2t129-4V446H0Z", LandWidth, LandHeight),
    ];

    static readonly Outline Sleepers = new(CreateSleepers(), LandWidth, 13);

    public static readonly Template<EndlessOfferWagon> Wagon = new(nameof(EndlessOfferWagon), static (wagon, ui) =>
    {
        wagon.Transform.SizeDelta = new Vector2(WagonWidth, WagonHeight);
        wagon.Group = wagon.Add<Group>();
        // The bar is 148 wide, just the distance between two neighbours in Holders (-74 and 74),
        // so the bars of coupled wagons meet.
        ui.Form(Iron, WagonWidth + 14, 7, 3.5f).At(0, -40.5f);
        Wheel(wagon, ui, -44);
        Wheel(wagon, ui, 44);
        var body = ui.Paper(WagonWidth, WagonHeight, 16, 5);
        var top = ui.Form(Vista.Lake.Sky, WagonWidth - 10, 47, 11).At(0, 18.5f);
        // The first colour is that of an open wagon, the second that of a locked one; SetColor
        // blends between them. Parts that are not named to AddTint keep their colour.
        wagon.AddTint(body.Face, Palette.Paper, "EBE2CF");
        wagon.AddTint(body.Edge, Palette.PaperEdge, "BFB08C");
        wagon.AddTint(top, Vista.Lake.Sky, "DDD3BE");
        // The length of this array limits how many rewards a wagon shows and how many fly when it
        // is opened; Present delivers further ones directly.
        wagon.Loads = [Load(ui.In(top)), Load(ui.In(top))];

        wagon.GetButton = ui.Button("", Hue.Persimmon, width: 114, height: 28, textSize: 15.5f, radius: 12).At(0, -24);
        var check = ui.Form(Hue.Fern.Edge, 32, 32, 16).At(0, -26);
        var face = ui.In(check).Form(Hue.Fern.Face, 32, 32, 16).At(0, 2.5f);
        ui.In(face).Icon(Icons.Check, 21).Source = Icons.Load(Icons.Check, Color.White, Color.White);
        wagon.Check = check.Object;

        // An invisible sheet over the whole wagon catches the clicks while it is locked.
        // ShowButton swaps it with GetButton, and its label goes with it.
        var cover = ui.Form(Color.Clear, WagonWidth, WagonHeight);
        wagon.LockedButton = cover.Add<Button>();
        var label = ui.In(cover).Form(Color.Hex("DBCFB5"), 114, 28, 12).At(0, -24);
        wagon.LockedLabel = ui.In(label).Text("", Lettering.Counter with { Color = Color.Hex("4E5C62") });
        wagon.Lock = ui.Icon(Icons.Lock, 27).Transform;
        wagon.VideoBadge = ui.Icon(Icons.Video, 31).At(53, -10).Transform;
    });

    public static readonly Template<EndlessOfferView> View = new(nameof(EndlessOfferView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PlainCard(564);
        // From here on the parts hang from the content of the card and no longer from the view
        // itself.
        ui = view.Card.Content;
        ui.Parent.Transform.AnchoredPosition = new Vector2(0, -10.5f);
        // With its centre at -233 and a height of 446, the land begins 10 below the top and ends
        // at -456, where the name plate sits.
        var land = Land(ui.Build<Clip>("Land", static (land, _) =>
        {
            land.Radius = Measures.ButtonRadius;
            land.Transform.SizeDelta = new Vector2(LandWidth, LandHeight);
        }).At(Corner.Top, 0, -233));
        // PlayLights takes direction and head start from the index: even ones run to the left and
        // odd ones to the right, as the wagons do on the upper two tracks. The lowest track has
        // one of each.
        view.Lights = [.. new[] { 72, -60, -188, -184 }.Select(y => Light(land, y))];
        view.Train = land.Inside("Train").Parent.Transform;

        // In the corner that the way out leaves free.
        var clock = ui.Unturned().Form(Palette.Paper, 98, 28, 14).At(Corner.Top, -92, -30);
        clock.Transform.Turns = true;
        ui.In(clock).Icon(Icons.Clock, 24).At(Corner.Left, 16, 0);
        view.Countdown = ui.In(clock).Text("", Lettering.Counter).At(13, 0);
        ui.NamePlate("", 196, widest: 279).At(Corner.Top, 0, -456).Label.SetLocalized("EndlessOfferTitle");

        view.Meter = ui.Add<ProgressBarView>().Draw(226, Hue.Saffron).At(Corner.Top, -12.5f, -515);
        view.MeterText = ui.Text("", Lettering.Counter).At(Corner.Top, -6.5f, -515);
        var sign = ui.Form(Palette.Paper, 46, 46, 23).At(Corner.Top, -121.5f, -515);
        sign.Stroke = new Stroke(Palette.Saffron, 3.5f, 1.75f);
        view.MeterIcon = ui.In(sign).Icon(Icons.Whistle, 30).Transform;
        view.GiftBoxHolder = ui.Inside("Gift").Parent.Transform;
        view.GiftBoxHolder.Pin(new Vector2(0.5f, 1), new Vector2(106.5f, -513), Vector2.Zero);
        view.CloseButton = ui.CloseButton();

        // The width of 0 is only a start: ShowWarning sets it to that of the text plus 32 and
        // keeps the height.
        view.Warning = ui.Paper(0, 34, Measures.PlateRadius);
        view.Warning.Face.Color = Palette.Ink;
        view.Warning.Edge.Color = Palette.InkEdge;
        view.WarningText = ui.In(view.Warning).Text("", Lettering.Label with { Color = Palette.Paper });
        // ShowWarning fetches this Group to fade the sign and relies on finding it.
        view.Warning.Add<Group>();
        view.Warning.Object.Active = false;
    });

    static void Wheel(EndlessOfferWagon wagon, Ui ui, float x)
    {
        ui.Form(Palette.InkEdge, 22, 22, 11).At(x, -52);
        ui.Form(Iron, 22, 22, 11).At(x, -50.5f);
        // Only the hub is tinted, so the iron rim looks the same on locked and open wagons.
        wagon.AddTint(ui.Form(Palette.Saffron, 10, 10, 5).At(x, -50.5f), Palette.Saffron, "9AA5A2");
    }

    static EndlessOfferLoad Load(Ui ui)
    {
        var load = ui.Add<EndlessOfferLoad>();
        ui = ui.In(load);
        load.Ring = ui.Form(Palette.Paper, 0, 0, 30);
        load.Ring.Stroke = new Stroke(Palette.Saffron, 2.5f, 1.25f);
        load.Ring.Add<Group>();
        load.Item = ui.Add<RewardItem>("Reward");
        load.Item.Group = load.Item.Add<Group>();
        // Icon and amount go into the item, while the ring stays beside it with a Group of its
        // own, so that the two can fade apart.
        ui = ui.In(load.Item);
        load.Item.IconImage = ui.Icon(Icons.Coin, 37);
        load.Item.AmountText = ui.Text("", Lettering.Counter);
        load.Item.ProjectileTemplate = RewardItemTemplate.Projectile;
        load.Item.ProjectilesHolder = ui.Inside("Projectiles").Parent.Transform;
        return load;
    }

    /// <summary>Evening hills with a track on each of three levels.</summary>
    static Ui Land(Clip window)
    {
        var ui = new Ui(window.Object);
        ui.Form(Color.Hex("FADBB5"), LandWidth, LandHeight);
        // The discs share one centre and go from large to small, since a larger one drawn later
        // would hide the others.
        foreach (var (radius, color) in new[] { (190, "F9D2A6"), (130, "F9C799"), (84, "FBD5A8"), (52, "FDE5C2"), (30, "FFF8E8") })
            ui.Form(Color.Hex(color), 2 * radius, 2 * radius, radius).At(38.5f, 189);
        string[] hills = ["E3B3A2", "C88F92", "8A6E86", "4D6C7D"];
        for (var i = 0; i < hills.Length; i++)
            ui.Form(Color.Hex(hills[i]), Hills[i]);
        // Each track lies 55 below a row of Holders: 128, -2 and -132 give 73, -57 and -187.
        Track(ui, 73, "F0D3BE", "A87079");
        Track(ui, -57, "D9B9B4", "6A5270");
        Track(ui, -187, "C4E0E6", "35505F");
        return ui;
    }

    static void Track(Ui ui, float y, string rail, string sleeper)
    {
        // For y = 73 the sleepers reach from 75 to 62 and the rails from 73 to 70 and from 66 to
        // 63. The wheels of a wagon at 128 end at 66.5, just above the lower rail.
        ui.Form(Color.Hex(sleeper), Sleepers).At(0, y - 4.5f);
        ui.Form(Color.Hex(rail), LandWidth, 3).At(0, y - 1.5f);
        ui.Form(Color.Hex(rail), LandWidth, 3).At(0, y - 8.5f);
    }

    static Transform Light(Ui ui, float y)
    {
        var light = ui.Form(Color.Hex("FFF8E859"), 13, 13, 6.5f).At(0, y);
        ui.In(light).Form(Color.Hex("FFF8E8"), 7, 7, 3.5f);
        // The core is a child of the glow, so moving this one transform moves both.
        return light.Transform;
    }

    static string CreateSleepers()
    {
        var path = new StringBuilder();
        // On a land 299 wide this gives 21 sleepers, from x = 6 to x = 286, the last ending at
        // 292.
        for (var x = 6; x < LandWidth; x += 14)
            path.Append($"M{x} 0h6v13h-6Z");
        return path.ToString();
    }
}
