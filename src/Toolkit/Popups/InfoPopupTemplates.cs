/*
 * Builds the notices and sizes them to their text. Each template calls AddCard for the card,
 * message and button, then adds its own title, seal or picture. Texts are still empty at that
 * point, so InfoPopup.Show calls Fit once they are set and broken into rows.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Popups;

/// <summary>How notices look: as much card as their text needs.</summary>
public static class InfoPopupTemplates
{
    internal const float RowPitch = 21;

    /// <summary>From the last row to the middle of the button, and from there to the lower edge.</summary>
    const float ButtonDistance = 58;

    /// <summary>
    /// Fit measures text in steps of RowPitch, so a change of size or line spacing here needs a
    /// matching RowPitch.
    /// </summary>
    internal static readonly TextStyle Text = Lettering.Body with { Color = Palette.Ink, LineSpacing = 1.062f };

    public static readonly Template<SimplePopup> Simple = new("SimplePopup", static (popup, ui) => AddCard(popup, ui, headHeight: 43));

    public static readonly Template<TitledPopup> Titled = new("TitledPopup", static (popup, ui) =>
        popup.TitleText = AddCard(popup, ui, headHeight: 53).NamePlate("", 176, widest: 248).At(Corner.Top));

    public static readonly Template<NoConnectionPopup> NoConnection = new("NoConnectionPopup", static (popup, ui) =>
        AddSeal(AddCard(popup, ui, headHeight: 62), Icons.WifiOff, Vista.Lake));

    public static readonly Template<VisualPopup> Visual = new("VisualPopup", static (popup, ui) =>
    {
        // What cannot be taken back says so in whole words.
        var card = AddCard(popup, ui, headHeight: 167, Hue.Cranberry, buttonWidth: 244, buttonText: 22);
        popup.Image = card.ThingPicture(Icons.Info, Vista.Dusk);
        popup.TitleText = card.NamePlate("", 200, widest: 248).At(Corner.Top, 0, -122);
        popup.Card.AddCloseButton();
    });

    public static void Fit(InfoPopup popup)
    {
        // Counts the gaps between rows, so a single row adds nothing. Three rows under a head of
        // 43 give 42: the message is centred 64 below the top, the button 143, and the card is 201
        // high.
        var text = (popup.MessageText.Layout.Lines.Count - 1) * RowPitch;
        popup.MessageText.At(Corner.Top, 0, -popup.HeadHeight - text / 2);
        popup.OkButton.At(Corner.Top, 0, -popup.HeadHeight - text - ButtonDistance);
        popup.Card.Height = popup.HeadHeight + text + 2 * ButtonDistance;
    }

    static Ui AddCard(InfoPopup popup, Ui ui, float headHeight, Hue? button = null, float buttonWidth = 220, float buttonText = 24)
    {
        popup.Transform.Fill();
        popup.Card = ui.PlainCard(180);
        // Fit reads this later, so every template has to pass a head that leaves room for what it
        // adds above the text.
        popup.HeadHeight = headHeight;
        var card = popup.Card.Content;
        popup.MessageText = card.Text("", Text);
        popup.OkButton = card.Button("", button ?? Hue.Persimmon, width: buttonWidth, height: 60, textSize: buttonText);
        return card;
    }

    static void AddSeal(Ui card, string icon, Vista vista)
    {
        var seal = card.Sheet(72, 72, 36).At(Corner.Top, 0, 2);
        var face = new Ui(seal.Face.Object).Form(vista.Sky, 61, 61, 30.5f);
        // Half of 61, the same radius as the face, so the corners of the 61 wide land are cut to
        // the circle.
        face.Add<Clip>().Radius = 30.5f;
        card = card.In(face);
        card.Form(vista.Land, new Outline("M0 4Q18 -4 35 4T61 4V34H0Z", 61, 34)).At(Corner.Bottom, 0, 11);
        card.Icon(icon, 42).At(0, 2);
    }
}
