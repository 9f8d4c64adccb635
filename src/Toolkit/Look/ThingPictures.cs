using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The pictures of popups that are about a thing and not about a place: the ground of the reward stamps, only wider.</summary>
public static class ThingPictures
{
    const float Width = PopupCard.InnerWidth;
    const float Height = 112;

    static readonly Color Light = Color.Hex("FFFDF6");
    static readonly Outline FarHill = new("M0 24Q59.800 2 125.600 18T299 8V112H0Z", Width, Height);
    static readonly Outline NearHill = new("M0 22Q89.700 6 167.400 18T299 14V112H0Z", Width, Height);

    /// <summary>The thing before rings of light, in a landscape of its own, at the head of a card.</summary>
    public static Picture ThingPicture(this Ui ui, string icon, Vista vista, float size = 78)
    {
        var sky = ui.Form(vista.Sky, Width, Height, Measures.ButtonRadius).At(Corner.Top, 0, -10 - Height / 2);
        sky.Add<Clip>().Radius = Measures.ButtonRadius;
        ui = ui.In(sky);
        AddLight(128, 0.16f);
        AddLight(88, 0.34f);
        AddLight(54, 0.56f);
        ui.Form(Color.Lerp(vista.Land, vista.Sky, 0.45f), FarHill).At(0, -58);
        ui.Form(vista.Land, NearHill).At(0, -76);
        return ui.Icon(icon, size).At(0, 11);

        void AddLight(float radius, float share) =>
            ui.Form(Color.Lerp(vista.Sky, Light, share), 2 * radius, 2 * radius, radius).At(0, 10);
    }

    /// <summary>A wooden letter, as they lie around in games of words.</summary>
    public static Block LetterTile(this Ui ui, string letter, float tilt)
    {
        var tile = Block.Add(ui, "Tile", new Vector2(27), 7, Color.Hex("FFFDF6"), Color.Hex("C6AC7E"), 2.5f);
        tile.Transform.Angles = new Vector3(0, 0, -tilt);
        ui.In(tile.Face).Text(letter, Lettering.BoardLetter(27));
        return tile;
    }
}
