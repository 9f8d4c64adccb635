/*
 * Puts four popups side by side over one dimmed scenery. Add instantiates a template, removes its
 * own dark sheet, pins it into its column and returns it, so that Build can fill it with localized
 * texts through Show.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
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
        // This template and the one for a lost connection get null where the titled one gets its
        // title.
        Add(ui, InfoPopupTemplates.Simple, -562.5f).Show(null, Text("ShopOwnedText"), Text("AllRightText"));
        Add(ui, InfoPopupTemplates.Titled, -187.5f).Show(Text("saving.refused.title"), Text("saving.refused.text"), Text("saving.refused.button"));
        var question = Add(ui, InfoPopupTemplates.Visual, 187.5f);
        question.Image.Source = Icons.Load(Icons.AccountOff);
        question.Show(Text("AreYouSureText"), Text("DeleteAccountPopUp"), Text("DeleteMyAccountText"));
        Add(ui, InfoPopupTemplates.NoConnection, 562.5f).Show(null, Text("NoConnectionPopupText"), Text("AllRightText"));
    }

    static string Text(string key) => Localization.GetText(key);

    static T Add<T>(Ui ui, Template<T> template, float x) where T : InfoPopup, new()
    {
        var popup = template.Instantiate(ui.Parent);
        // One sheet of dark lies behind all four.
        popup.Card.Dim.Object.Active = false;
        // Columns of 375 centered at -562.5, -187.5, 187.5 and 562.5 fill the width of 1500
        // exactly.
        popup.Transform.Pin(new(0.5f), new(x, 0), new(375, 480));
        return popup;
    }
}
