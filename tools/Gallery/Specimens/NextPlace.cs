using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.LevelEnd;

namespace Velk.Gallery.Specimens;

/// <summary>The poster of the next place: a little more of it with every level, and at last the whole.</summary>
sealed class NextPlace : Specimen
{
    int _levels = 4;

    public override double Seconds => 2;

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Lake).Rise = 1;
        ui.Form(Palette.Dim.WithAlpha(0.5f), 0, 0).Transform.Fill();
        var view = NextVoyageTemplate.View.Instantiate(ui.Parent);
        view.LocationImage.Show(Sceneries.Harbour);
        view.Explore.Name.Text = "Lake Titicaca";
        view.NewLocation.Name.Text = "A new place!";
        view.NewLocation.Badge.Text = "50";
        ui.PrimaryButton("One more level", width: 236, height: 68).At(0, -192.5f).ButtonClickEvent += Play;
        Play();

        void Play()
        {
            _levels = _levels % 13 + 1;
            view.Explore.Badge.Text = $"{_levels}/13";
            view.Fill.OpenTo(_levels / 13f, 0.8f);
        }
    }
}
