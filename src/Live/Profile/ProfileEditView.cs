/*
 * Lays out the card for editing the profile: portrait and name field at the top, the grid of
 * portraits in a well below, then the save button. The template only builds and places; texts,
 * pictures and clicks are filled in by the controller. ShowNote is an optional step after
 * building, which stretches the card for one more line.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>The card on which a player writes their name and chooses a portrait.</summary>
public sealed class ProfileEditView : Component
{
    const int LongestNick = 16;
    const int Columns = 4;

    public static readonly Template<ProfileEditView> Template = new(nameof(ProfileEditView), static (view, ui) =>
    {
        view.Transform.Fill();
        // As high as the profile, over which it opens.
        view.Card = ui.UtilityCard("", ProfileView.Height);
        view.Card.Title.Label.SetLocalized("ProfileEdit");
        ui = view.Card.Content;

        view.Portrait = ui.MemberFrame().At(Corner.TopLeft, 54, -88);
        view.Portrait.Transform.Scale = new Vector3(1.16f);
        view.NickInput = ui.TextField(width: 197).At(Corner.TopLeft, 200.5f, -79);
        // The counter's "5/16" reads its second number back from this limit, so the two can't
        // differ.
        view.NickInput.Limit = LongestNick;
        view.NickCounter = ui.Text("", Lettering.Note with { Size = 11.5f, Color = Palette.SoftInk, Align = TextAlign.Right }, 60, 18)
            .At(Corner.TopLeft, 267, -114);

        var well = ui.Well(PopupCard.InnerWidth, 228).At(Corner.Top, 0, -264);
        // Fills row by row, four to a row, measured from the well's corner. Item 5 is in column 1
        // of row 1: x = 41.5 + 72 = 113.5, y = -38 - 74 = -112.
        for (var i = 0; i < view.GridItems.Length; i++)
            view.GridItems[i] = AvatarGridItemView.Add(ui.In(well)).At(Corner.TopLeft, 41.5f + 72 * (i % Columns), -38 - 74 * (i / Columns));

        // Stays empty unless ShowNote is called; the button below starts only 30 units lower.
        view._note = ui.Text("", Lettering.Body.DownTo(10), PopupCard.InnerWidth, 22).At(Corner.Top, 0, -400);
        view.SaveButton = ui.PrimaryButton("", height: 60, textSize: 24).At(Corner.Top, 0, -430);
        view.SaveButton.Get<Caption>()!.Label.SetLocalized("SaveText");
    });

    Label _note = null!;

    public PopupCard Card { get; private set; } = null!;

    public MemberFrame Portrait { get; private set; } = null!;

    public TextField NickInput { get; private set; } = null!;

    public Label NickCounter { get; private set; } = null!;

    /// <summary>One for each portrait, by its key.</summary>
    public AvatarGridItemView[] GridItems { get; } = new AvatarGridItemView[AvatarProvider.AVATAR_COUNT];

    public Button SaveButton { get; private set; } = null!;

    /// <summary>Says above the button what all this is for, and makes room for it.</summary>
    public void ShowNote(string note)
    {
        // Button and card must grow by the same amount, or the gap under the button changes. The
        // button goes from -430 to -456. Both are set from fixed values, so a second call doesn't
        // add more room.
        const float room = 26;

        _note.SetTextRtl(note);
        SaveButton.At(Corner.Top, 0, -430 - room);
        Card.Height = ProfileView.Height + room;
    }
}
