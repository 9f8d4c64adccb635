using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>What other pieces lie on, and the texts between them.</summary>
public static class Surfaces
{
    /// <summary>The card of a popup.</summary>
    public static Block Card(this Ui ui, float width, float height) =>
        Block.Add(ui, "Card", new Vector2(width, height), Measures.PopupRadius, Palette.Paper, Palette.PaperEdge, 6, blur: 8);

    /// <summary>A whole popup: it dims the screen and brings a card with the picture of a place and a title.</summary>
    public static PopupCard PopupCard(this Ui ui, string scenery, string title, float height) => Look.PopupCard.Add(ui, scenery, title, height);

    /// <summary>A popup about a thing, which stands at its head in a landscape.</summary>
    public static PopupCard ThingCard(this Ui ui, string icon, Vista vista, float height) => Look.PopupCard.Add(ui, icon, vista, height);

    /// <summary>A popup with a picture of its own, which is given to <see cref="PopupCard.Thing"/>. Its title lies across the picture's lower edge.</summary>
    public static PopupCard PictureCard(this Ui ui, float pictureHeight, float height)
    {
        var popup = Look.PopupCard.Add(ui, pictureHeight, height, Look.PopupCard.HeadRise);
        popup.AddTitle("", pictureHeight, narrowest: 200);
        return popup;
    }

    /// <summary>A popup that is nearly all picture. Its title lies across the card's upper edge, and below that hangs the time that is left.</summary>
    public static PopupCard SceneCard(this Ui ui, float pictureHeight, float height)
    {
        var popup = Look.PopupCard.Add(ui, pictureHeight, height, rise: -19.5f);
        popup.Clock = popup.Content.ClockStrip().At(Look.Corner.Top, 0, -26);
        popup.AddTitleOnTop("");
        return popup;
    }

    /// <summary>A popup that is nearly all picture, with its title across the card's upper edge.</summary>
    public static PopupCard GardenCard(this Ui ui, float pictureHeight, float height)
    {
        var popup = Look.PopupCard.Add(ui, pictureHeight, height, Look.PopupCard.HeadRise);
        popup.AddTitleOnTop("");
        return popup;
    }

    /// <summary>A popup without a picture; its content begins 36 below the card's upper edge.</summary>
    public static PopupCard UtilityCard(this Ui ui, string title, float height) => Look.PopupCard.Add(ui, title, height);

    /// <summary>A popup that is nothing but a card, for a word in passing.</summary>
    public static PopupCard PlainCard(this Ui ui, float height) => Look.PopupCard.Add(ui, height);

    /// <summary>A popup that brings a page of its own instead of a card.</summary>
    public static PopupPage PopupPage(this Ui ui, float width, float height) => Look.PopupPage.Add(ui, width, height);

    /// <summary>For what a full screen shows and a gift must not lie upon: it makes way, as a popup's card does.</summary>
    public static Ui Stage(this Ui ui) => CardStage.Add(ui);

    /// <summary>The card that carries the letters; it reaches a little beyond their grid.</summary>
    public static Block Board(this Ui ui, Vector2 grid)
    {
        var board = Block.Add(ui, "Board", grid + new Vector2(2 * Measures.BoardRim), Measures.BoardRadius, Palette.Paper, Palette.PaperEdge, 5, blur: 8);
        board.Transform.Turns = false;
        board.Face.Stroke = new Stroke(Palette.Sand.WithAlpha(0.8f), 1.5f, 4.5f);
        board.Edge.Add<LowerEdge>().Depth = board.Depth;
        return board;
    }

    /// <summary>A sheet of paper with an edge, for a text that lies on the screen itself.</summary>
    public static Block Sheet(this Ui ui, float width, float height, float radius = Measures.ButtonRadius) =>
        ui.Paper(width, height, radius, depth: 5, blur: 8);

    /// <summary>Any other raised thing of paper: strips, prints, rolls.</summary>
    public static Block Paper(this Ui ui, float width, float height, float radius = Measures.PlateRadius, float depth = 4, float blur = 3) =>
        Block.Add(ui, "Paper", new Vector2(width, height), radius, Palette.Paper, Palette.PaperEdge, depth, blur);

    /// <summary>A small card, such as those along the foot of the menu.</summary>
    public static Block Tile(this Ui ui, float width, float height) =>
        ui.Paper(width, height, Measures.TileRadius, 5);

    /// <summary>A strip of paper with round ends.</summary>
    public static Block Strip(this Ui ui, float width, float height) =>
        Block.Add(ui, "Strip", new Vector2(width, height), height / 2, Palette.Paper, Palette.PaperEdge, 4);

    /// <summary>A small window with a landscape; what stands before it is set later.</summary>
    public static Landscape Landscape(this Ui ui, float width, float height, Vista vista, float iconSize) =>
        Look.Landscape.Add(ui, width, height, vista, iconSize);

    /// <summary>A hollow in a card, for things to lie in.</summary>
    public static Shape Well(this Ui ui, float width, float height, float radius = Measures.ButtonRadius) =>
        ui.Form(Palette.Well, width, height, radius);

    /// <summary>The dark plate with a title. It grows as far as it may; longer titles are drawn smaller.</summary>
    public static Caption NamePlate(this Ui ui, string title, float width = 236, float height = 46, float? widest = null)
    {
        var plate = Block.Add(ui, "NamePlate", new Vector2(width, height), Measures.PlateRadius, Palette.Ink, Palette.InkEdge, 4);
        plate.Face.Stroke = new Stroke(Palette.Saffron, 1.5f, 4.5f);
        if (widest == null)
            return Caption.Add(plate, plate.Face.Object, title, Lettering.PlateTitle, null, padding: 14);
        var caption = Caption.Add(plate, plate.Face.Object, title, Lettering.PlateTitle, null, padding: 28, narrowestFit: width);
        caption.WidestFit = widest.Value;
        return caption;
    }

    /// <summary>The plate of a festive popup.</summary>
    public static BentPlate BentPlate(this Ui ui) => Look.BentPlate.Add(ui);

    /// <summary>An arrow of 44 that points at something.</summary>
    public static Pointer Pointer(this Ui ui) => Look.Pointer.Add(ui);

    /// <summary>The name of a place in capitals, between two lines.</summary>
    public static PlaceName PlaceName(this Ui ui, string name) =>
        Look.PlaceName.Add(ui, name, Lettering.PlaceName, lineLength: 20, gap: 12);

    /// <summary>The same in large letters, below the picture of the place.</summary>
    public static PlaceName PlaceTitle(this Ui ui, float widest) =>
        Look.PlaceName.Add(ui, "", Lettering.PlaceName with { Size = 21, Weight = 900, Tracking = 4 }, lineLength: 20, gap: 12, widest);

    /// <summary>Who says something, below the words.</summary>
    public static PlaceName Voice(this Ui ui, float size = 11.5f) =>
        Look.PlaceName.Add(ui, "", Lettering.Note with { Size = size, Tracking = 2 }, lineLength: 14, gap: 8);

    /// <summary>A text around a point. With a width it wraps there.</summary>
    public static Label Text(this Ui ui, string text, TextStyle style, float width = 0, float height = 0)
    {
        var label = ui.Add<Label>();
        label.Transform.SizeDelta = new Vector2(width, height);
        label.Style = width > 0 ? style with { Wraps = true } : style;
        if (text != "")
            label.SetTextRtl(text);
        return label;
    }

    public static Picture Icon(this Ui ui, string icon, float size)
    {
        var picture = ui.Add<Picture>("Icon");
        picture.Transform.SizeDelta = new Vector2(size);
        picture.Source = Icons.Load(icon);
        return picture;
    }

    /// <summary>Takes the place of an icon while something is on its way.</summary>
    public static LoadingIndicator Waiting(this Ui ui, float size, Hue hue) =>
        Ring.Add(ui, size, hue, value: 0, 0.14f * size, Color.Clear).Add<LoadingIndicator>();

    /// <summary>A plain round-cornered form in one colour.</summary>
    public static Shape Form(this Ui ui, Color color, float width, float height, float radius = 0)
    {
        var shape = ui.Add<Shape>();
        shape.Transform.SizeDelta = new Vector2(width, height);
        shape.Radius = radius;
        shape.Color = color;
        return shape;
    }

    /// <summary>A form with an edge of its own, given as path data for a box of this size.</summary>
    public static Shape Form(this Ui ui, Color color, Outline outline)
    {
        var shape = ui.Form(color, outline.Size.X, outline.Size.Y);
        shape.Outline = outline;
        return shape;
    }
}
