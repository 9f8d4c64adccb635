/*
 * Builds the shop's popup and offers ShopViewController the few handles it needs: the list, the
 * close button, the three counters and the picture in the head. The static template assigns all of
 * them while it builds the view, so none may be used before that. The view holds no shop logic;
 * rows and amounts come from the controller.
 */
using System;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Scrolling;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop;

/// <summary>The shop: what the player owns, and below it a long list of tickets. In a tall window the list grows.</summary>
public sealed class ShopView : Component
{
    const float Top = 64;
    const float Bottom = 31;
    const float HeadHeight = 160;

    public static readonly Template<ShopView> Template = new(nameof(ShopView), static (view, ui) =>
    {
        view.Transform.Fill();
        var card = ui.PlainCard(0);
        ui = card.Content;
        Stretch(ui.Parent.Transform, Top, Bottom);
        var head = ui.Inside("Place");
        head.Parent.Transform.Fill();
        // The scenery is not known while the template builds, so the picture is made on demand.
        // Its holder already exists, ahead of the name plate and the counters.
        view.ShowPlace = scenery => head.Postcard(scenery, 84, 12).At(Corner.Top, 0, -52);
        ui.NamePlate("", 140, 44, widest: 236).At(Corner.Top, 0, -94).Label.SetLocalized("ShopText");
        // The three counters stand 91 apart and are 82 wide, which leaves a gap of 9 between them.
        view._fireworks = Owned(ui, Icons.Fireworks, -90.5f);
        view._hints = Owned(ui, Icons.Hint, 0.5f);
        view._magnets = Owned(ui, Icons.Magnet, 91.5f);

        var well = ui.Well(PopupCard.InnerWidth, 0);
        Stretch(well.Transform, HeadHeight, 10);
        view.List = ui.In(well).Build<DynamicScroll>("List", static (list, _) =>
        {
            list.ItemSpacing = 10;
            list.SnapToItem = false;
            list.Transform.Fill();
            list.Add<Clip>().Radius = Measures.ButtonRadius;
        });
        view.CloseButton = ui.CloseButton();
    });

    Label _fireworks = null!;
    Label _hints = null!;
    Label _magnets = null!;

    /// <summary>Shows where the player is, in the head of the card.</summary>
    public Action<string> ShowPlace { get; private set; } = null!;

    public DynamicScroll List { get; private set; } = null!;

    public Button CloseButton { get; private set; } = null!;

    public void SetFireworksAmount(int amount) => _fireworks.Text = Format(amount);

    public void SetHintAmount(int amount) => _hints.Text = Format(amount);

    public void SetMagnetAmount(int amount) => _magnets.Text = Format(amount);

    /// <summary>
    /// Gives plain digits whatever the language of the system: 1250 becomes "1250".
    /// </summary>
    static string Format(int amount) => amount.ToString(CultureInfo.InvariantCulture);

    static Label Owned(Ui ui, string icon, float x)
    {
        ui = ui.In(ui.Well(82, 28, 14).At(Corner.Top, x, -137));
        ui.Icon(icon, 34).At(-25, 1);
        return ui.Text("", Lettering.Counter).At(13, 0);
    }

    /// <summary>
    /// Pins a piece to the top and bottom of its parent and leaves its width alone. With top 64 and
    /// bottom 31, a parent 800 high gives a piece 705 high, and each further unit of window height
    /// goes to the piece.
    /// </summary>
    static void Stretch(Transform piece, float top, float bottom)
    {
        (piece.AnchorMin, piece.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        // Both horizontal anchors lie in the middle, so the width must be written back as half to
        // either side.
        var half = piece.SizeDelta.X / 2;
        (piece.OffsetMin, piece.OffsetMax) = (new Vector2(-half, bottom), new Vector2(half, -top));
    }
}
