using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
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
        // Where the longest name fits, all do.
        var place = Journey.Places().MaxBy(static place => place.Name.Length);
        view.LocationImage.Show(place.Scenery);
        view.Explore.Name.SetTextRtl(place.Name);
        view.NewLocation.Name.SetLocalized("NewLocationUnlockedText");
        view.NewLocation.Badge.Text = "50";
        ui.PrimaryButton($"{Localization.GetText("LevelText")} 58", width: 236, height: 68).At(0, -192.5f).ButtonClickEvent += Play;
        Play();

        void Play()
        {
            _levels = _levels % 13 + 1;
            view.Explore.Badge.Text = $"{_levels}/13";
            view.Fill.OpenTo(_levels / 13f, 0.8f);
        }
    }
}
