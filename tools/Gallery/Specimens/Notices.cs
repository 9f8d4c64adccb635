using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;

namespace Velk.Gallery.Specimens;

/// <summary>The four ready-made notices, each as high as its text.</summary>
sealed class Notices : Specimen
{
    public override Vector2 Size => new(1500, 480);

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Canyon);
        ui.Form(Palette.Dim, 0, 0).Transform.Fill();
        Add(ui, InfoPopupTemplates.Simple, -562.5f).Show(null, "This gift has been opened already. Today’s is waiting in the calendar.", "All right");
        Add(ui, InfoPopupTemplates.Titled, -187.5f).Show("Not saved", "The disk is full or does not allow writing. You can play on, and the game keeps trying, but what you earn now is lost if you close it before there is room.", "Play on");
        var question = Add(ui, InfoPopupTemplates.Visual, 187.5f);
        question.Image.Source = Icons.Load(Icons.AccountOff);
        question.Show("Are you sure?", "Your places, coins and gifts will be gone for good. Velk closes, and next time the journey begins at its very first level.", "Delete everything");
        Add(ui, InfoPopupTemplates.NoConnection, 562.5f).Show(null, "There is no network right now. Your journey goes on without one, only this has to wait.", "All right");
    }

    static T Add<T>(Ui ui, Template<T> template, float x) where T : InfoPopup, new()
    {
        var popup = template.Instantiate(ui.Parent);
        // One sheet of dark lies behind all four.
        popup.Card.Dim.Object.Active = false;
        popup.Transform.Pin(new(0.5f), new(x, 0), new(375, 480));
        return popup;
    }
}
