/*
 * Lays six system dialogs out in two rows of three, each in a room as large as one screen. Build
 * lists what each one asks, and Add makes its answers and optional text field and draws the card.
 * The answers do nothing when pressed, so the cards are there to be looked at.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;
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
        Add(ui, 0, "computers.news.title", Text("computers.news.text"), null, "computers.news.follow");
        Add(ui, 1, "reminders.question.title", Text("reminders.question.text"), null, "reminders.question.yes", "reminders.question.no");
        Add(ui, 2, "computers.title", Text("computers.chosen"), null, "computers.other", "computers.none", "computers.back");
        // The message is passed as finished text, since it may be joined from several pieces as
        // here; title and answers are passed as keys that Add looks up.
        Add(ui, 3, "PrivacyText", $"""{Text("PrivacyNoticeText")} <a href="https://velk.example">{Text("PrivacyPolicyLinkText")}</a>""", null, "PrivacyContinueText");
        Add(ui, 4, "RedeemHeader", Text("RedeemPlaceholder"), "BLED2", "SubmitText", "LaterText");
        Add(ui, 5, "RedeemHeader", Text("RedeemPlaceholder"), "BLED26", "SubmitText", "LaterText");
    }

    static string Text(string key) => Localization.GetText(key);

    static void Add(Ui ui, int place, string title, string message, string? typed, params string[] answers)
    {
        var room = ui.Inside("Room");
        // Whole-number division gives the row and the remainder the column: place 4 is in the
        // middle column (4 % 3 - 1 = 0) of the lower row (0.5 - 1 = -0.5).
        var at = new Vector2((place % 3 - 1) * Screen.Reference.X, (0.5f - place / 3) * Screen.Reference.Y);
        room.Parent.Transform.Pin(new Vector2(0.5f), at, Screen.Reference);
        var buttons = System.Array.ConvertAll(answers, static answer => new DialogAnswer(Text(answer), static () => { }));
        // Two dialogs differ only in the typed code; the shorter one shows the first answer
        // disabled, the longer one enabled.
        if (typed == "BLED2")
            buttons[0].SetEnabled(false);
        // Without typed text the dialog gets no field at all, rather than an empty one.
        var field = typed == null ? null : new DialogField { Text = typed };
        var card = DialogCard.Draw(room, new SystemDialog(Text(title), message, buttons, field, CanBeLeft: true), static _ => { });
        // One sheet of dark lies behind all of them.
        card.Dim.Object.Active = false;
    }
}
