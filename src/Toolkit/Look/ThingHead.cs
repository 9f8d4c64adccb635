using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The head of a popup about a thing: the thing itself, large, in the landscape that stamps have.</summary>
public static class ThingHead
{
    const float Height = 112;
    const float Horizon = -18;

    static readonly Outline Far = new("M0 24Q70 4 150 20T299 18V54H0Z", 299, 54);
    static readonly Outline Near = new("M0 12Q80 -2 160 10T299 4V24H0Z", 299, 24);
    static readonly Color[] Rings = [Color.Hex("CBE6DF"), Color.Hex("D8ECE2"), Color.Hex("E7F3E8")];

    /// <summary>What lies around the thing is added by whoever asks.</summary>
    internal static Ui Head(this Ui ui, string icon, float width)
    {
        var sky = ui.Form(Vista.Lake.Sky, width, Height, Measures.ButtonRadius);
        sky.Object.Name = "Head";
        sky.Add<Clip>().Radius = Measures.ButtonRadius;
        ui = ui.In(sky);
        for (var i = 0; i < Rings.Length; i++)
        {
            var radius = 128 - i * 35;
            ui.Form(Rings[i], 2 * radius, 2 * radius, radius).At(0, Horizon);
        }
        ui.Form(Vista.Lake.Land, Far).At(0, -29);
        ui.Form(Color.Hex("5FA9A4"), Near).At(0, -44);
        ui.Icon(icon, 84).At(0, 12);
        return ui;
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
