/*
 * Lays out a poster for each place that Journey.Places returns, in rows of fourteen filled from
 * left to right, each a clipped picture with the place's name under it. Size has room for three
 * rows, which is 42 places.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>The posters of all places, in the order of the journey.</summary>
sealed class Places : Specimen
{
    const int Columns = 14;
    const float Gap = 12;

    static readonly Vector2 Poster = Screen.Reference * 0.3f;

    public override Vector2 Size => new(Columns * (Poster.X + Gap) + Gap, 3 * (Poster.Y + Gap + 16) + Gap);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Well, 0, 0).Transform.Fill();
        var places = Journey.Places();
        for (var i = 0; i < places.Count; i++)
        {
            var x = Gap + Poster.X / 2 + i % Columns * (Poster.X + Gap);
            // Both x and y give the poster's middle, and y falls below zero going down. Place 15
            // lands in column 1 of row 1. The extra 16 in each row makes room for the name.
            var y = -Gap - Poster.Y / 2 - i / Columns * (Poster.Y + Gap + 16);
            var frame = ui.Add<Clip>("Poster").At(Corner.TopLeft, x, y);
            frame.Transform.SizeDelta = Poster;
            frame.Radius = Measures.StampRadius;
            var picture = ui.In(frame).Add<Picture>();
            picture.Transform.Fill();
            picture.Source = Resources.Load<VectorPicture>($"pictures/places/{places[i].Scenery}");
            ui.Text(places[i].Name, Lettering.Note).At(Corner.TopLeft, x, y - Poster.Y / 2 - 10);
        }
    }
}
