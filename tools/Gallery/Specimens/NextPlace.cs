using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.LevelEnd;

namespace Velk.Gallery.Specimens;

/// <summary>The poster of the next place: a little more of it with every level.</summary>
class NextPlace : Specimen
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
        view.NewLocation.Name.SetTextRtl(place.Name);
        view.NewLocation.Badge.Text = "50";
        ui.PrimaryButton($"{Localization.GetText("LevelText")} 58", width: 236, height: 68).At(0, -223).ButtonClickEvent += () => Play(view);
        Play(view);
    }

    protected virtual void Play(NextVoyageView view)
    {
        _levels = _levels % 13 + 1;
        view.Explore.Badge.Text = $"{_levels}/13";
        view.Fill.OpenTo(_levels / 13f, 0.8f);
    }
}

/// <summary>At last the whole of it, and its name.</summary>
sealed class NewPlace : NextPlace
{
    protected override void Play(NextVoyageView view)
    {
        view.Fill.Object.Active = false;
        view.NewLocation.Object.Active = true;
        view.AnnounceNewLocation();
    }
}
