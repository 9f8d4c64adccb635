using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The sceneries of the journey and how screens lie on them.</summary>
public static class Sceneries
{
    // For screens that belong to no place in particular.
    public const string Lake = "moraine";
    public const string Harbour = "piran";
    public const string Canyon = "grand";
    public const string Shore = "varenna";

    /// <summary>The place behind everything else on a screen.</summary>
    public static Place Place(this Ui ui, string scenery) => Look.Place.Add(ui, scenery);

    public static VectorPicture? PostcardOf(string scenery) => Resources.Load<VectorPicture>($"pictures/postcards/{scenery}");

    /// <summary>A square piece of the place around its landmark. A narrow poster leaves out the sides.</summary>
    public static VectorPicture? PosterOf(string scenery) => Resources.Load<VectorPicture>($"pictures/posters/{scenery}");

    /// <summary>A small picture of the place for the head of a popup.</summary>
    public static Picture Postcard(this Ui ui, string scenery)
    {
        var card = ui.Add<Picture>("Postcard");
        card.Source = PostcardOf(scenery);
        card.Transform.SizeDelta = new(299, 112);
        return card;
    }

    /// <summary>A lower postcard, for popups that need their room.</summary>
    /// <param name="ui">Where it lies.</param>
    /// <param name="scenery">The place on it.</param>
    /// <param name="height">How high the strip is.</param>
    /// <param name="cut">How much of the postcard lies above the strip.</param>
    public static Clip Postcard(this Ui ui, string scenery, float height, float cut)
    {
        var strip = ui.Add<Clip>("PostcardStrip");
        strip.Radius = Measures.ButtonRadius;
        strip.Transform.SizeDelta = new(299, height);
        ui.In(strip).Postcard(scenery).At(Corner.Top, 0, cut - 56);
        return strip;
    }

    /// <summary>A drawing that reaches in from the corners of the screen. Its four layers keep to theirs, whatever shape the screen has.</summary>
    public static Ui Corners(this Ui ui, VectorPicture drawing)
    {
        var room = ui.Inside("Corners");
        room.Parent.Transform.Fill();
        foreach (var (name, corner) in new[] { ("top-left", Corner.TopLeft), ("top-right", Corner.TopRight), ("bottom-left", Corner.BottomLeft), ("bottom-right", Corner.BottomRight) })
        {
            var part = room.Add<Picture>(name).At(corner);
            part.Transform.Pivot = part.Transform.AnchorMin;
            part.Transform.SizeDelta = Screen.Reference;
            part.Source = drawing.Layer(name);
            part.KeepsImage = true;
            part.IsHittable = false;
        }
        return room;
    }

    /// <summary>The room for controls: as wide as the reference screen, as high as the window. Beside it the place shows.</summary>
    public static Ui Column(this Ui ui)
    {
        var column = ui.Inside("Column");
        var room = column.Parent.Transform;
        room.AnchorMin = new(0.5f, 0);
        room.AnchorMax = new(0.5f, 1);
        room.SizeDelta = new(Screen.Reference.X, 0);
        return column;
    }
}
