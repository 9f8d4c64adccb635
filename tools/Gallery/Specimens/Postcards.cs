using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>The picture that each place has at the head of its popups.</summary>
sealed class Postcards : Specimen
{
    const int Columns = 6;

    public override Vector2 Size => new(Columns * 315 + 16, 7 * 128 + 16);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        var places = Journey.Places();
        for (var i = 0; i < places.Count; i++)
            ui.Postcard(places[i].Scenery).At(Corner.TopLeft, 165.5f + i % Columns * 315, -72 - i / Columns * 128);
    }
}
