using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

sealed class PlaceLake : Specimen
{
    public override void Build(Ui ui) => ui.Place(Sceneries.Lake);
}

sealed class PlaceHarbour : Specimen
{
    public override void Build(Ui ui) => ui.Place(Sceneries.Harbour);
}

sealed class PlaceCanyon : Specimen
{
    public override void Build(Ui ui) => ui.Place(Sceneries.Canyon);
}
