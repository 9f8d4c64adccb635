using System.Numerics;
using Tervin.Engine;
using Tervin.Platform.Dialogs;
using Tervin.Trellan.Dialogs;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>The questions of the system: one to three answers, a link, a line to type.</summary>
sealed class Dialogs : Specimen
{
    public override Vector2 Size => new(3 * Screen.Reference.X, 2 * Screen.Reference.Y);

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Lake);
        ui.Form(Palette.Dim, 0, 0).Transform.Fill();
        Add(ui, 0, "Not paid yet", "The bank is still checking this payment. What you bought arrives as soon as it is through.", null, "All right");
        Add(ui, 1, "Buy it again?", "You own this already. A second one would cost the full price.", null, "Keep what I have", "Buy again");
        Add(ui, 2, "How was the trip?", "A few words help other travellers to find Velk.", null, "Write a review", "Remind me later", "No, thanks");
        Add(ui, 3, "Before the next ad",
            """Ads pay for this journey. What partners learn from them stands in our <a href="https://velk.example">privacy policy</a>""", null, "Continue");
        Add(ui, 4, "Your receipt", "Where may we send it? The address is used for nothing else.", "marin@", "Send", "Cancel");
        Add(ui, 5, "Your receipt", "Where may we send it? The address is used for nothing else.", "marin@velk.example", "Send", "Cancel");
    }

    static void Add(Ui ui, int place, string title, string message, string? typed, params string[] answers)
    {
        var room = ui.Inside("Room");
        var at = new Vector2((place % 3 - 1) * Screen.Reference.X, (0.5f - place / 3) * Screen.Reference.Y);
        room.Parent.Transform.Pin(new Vector2(0.5f), at, Screen.Reference);
        var buttons = System.Array.ConvertAll(answers, static answer => new DialogAnswer(answer, static () => { }));
        if (typed == "marin@")
            buttons[0].SetEnabled(false);
        var field = typed == null ? null : new DialogField { Text = typed };
        var card = DialogCard.Draw(room, new SystemDialog(title, message, buttons, field, CanBeLeft: true), static _ => { });
        // One sheet of dark lies behind all of them.
        card.Dim.Object.Active = false;
    }
}
