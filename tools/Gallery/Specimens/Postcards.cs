using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>The picture that each place has at the head of its popups.</summary>
sealed class Postcards : Specimen
{
    public override Vector2 Size => new(375, 420);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        ui.Postcard(Sceneries.Lake).At(0, 130);
        ui.Postcard(Sceneries.Harbour).At(0, 0);
        ui.Postcard(Sceneries.Canyon).At(0, -130);
    }
}
