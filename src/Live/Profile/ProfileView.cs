/*
 * Builds the profile card once through a static template, then lets a controller fill it through
 * setters. The template lays out the portrait row, the month's well and the grid of stats, and
 * keeps the pieces in fields that are null until it has run, so the Show methods need a built
 * view. Fixed captions are localized in the template, while what belongs to the player comes in
 * later.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>The player's card: who they are, how the month goes, and what they have done so far.</summary>
public sealed class ProfileView : Component
{
    public const int StatCount = 6;

    internal const float Height = 490;
    /// <summary>
    /// This is 178 less than the full height, which covers the well's 162 and 16 more.
    /// </summary>
    const float HeightWithoutVoyage = 312;

    public static readonly Template<ProfileView> Template = new(nameof(ProfileView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.UtilityCard("", Height);
        view.Card.Title.Label.SetLocalized("ProfileText");
        ui = view.Card.Content;

        view.Portrait = ui.MemberFrame().At(Corner.TopLeft, 54, -78);
        view.Portrait.Transform.Scale = new Vector3(1.16f);
        view._nick = ui.Text("", (Lettering.LevelNumber with { Size = 22, Align = TextAlign.Left }).DownTo(9), 150, 28).At(Corner.TopLeft, 177, -56);
        // A long name gets smaller; it never breaks.
        view._nick.Style = view._nick.Style with { Wraps = false };
        view.EditButton = ui.RoundButton(Icons.Pencil, 28, 19).At(Corner.TopLeft, 289, -56);
        ui.Icon(Icons.Trail, 18).At(Corner.TopLeft, 111, -80.5f);
        view._playingSince = ui.Text("", (Lettering.Body with { Size = 13, Align = TextAlign.Left }).DownTo(9), 180, 20).At(Corner.TopLeft, 215, -80.5f);
        view._level = FromStart(ui.Pill(Palette.Ink)).At(Corner.TopLeft, 102, -105);

        view.Voyage = ProfileVoyageView.Add(ui).At(Corner.Top, 0, -219);

        // The stats are pinned to the card's bottom edge and measured upwards from there. When
        // HideVoyage shortens the card, they move up with that edge into the place of the well.
        ui = ui.Inside("Stats");
        ui.Parent.Transform.Pin(new(0.5f, 0), Vector2.Zero, Vector2.Zero);
        ui.Text("", Lettering.Counter.DownTo(11), 280, 22).At(0, 162).SetLocalized("ProfileStatsText");
        // Even indices go left and odd ones right, and the integer division gives the row: index 5
        // lands right at 128 - 2 * 43 = 42.
        for (var i = 0; i < StatCount; i++)
            view._stats[i] = ProfileStatView.Add(ui).At(Corner.Middle, i % 2 == 0 ? -71.5f : 78.5f, 128 - i / 2 * 43);
    });

    readonly ProfileStatView[] _stats = new ProfileStatView[StatCount];
    Label _nick = null!;
    Label _playingSince = null!;
    Caption _level = null!;

    public PopupCard Card { get; private set; } = null!;

    public MemberFrame Portrait { get; private set; } = null!;

    public Button EditButton { get; private set; } = null!;

    /// <summary>The month, in its well.</summary>
    public ProfileVoyageView Voyage { get; private set; } = null!;

    public void ShowUser(string nick, string playingSince)
    {
        _nick.SetInOwnScript(nick);
        _playingSince.SetTextRtl(playingSince);
    }

    public void ShowLevel(int level) => _level.Text = $"{Localization.GetText("LevelText")} {level}";

    /// <summary>Without a voyage there is no well, and the card is shorter.</summary>
    public void HideVoyage()
    {
        Voyage.Object.Active = false;
        Card.Height = HeightWithoutVoyage;
    }

    /// <summary>
    /// The label is a localization key, not finished text. An index outside 0 to StatCount - 1
    /// throws.
    /// </summary>
    public void ShowStat(int index, string icon, string label, int amount) => _stats[index].Set(icon, Localization.GetText(label), AmountText.Format(amount));

    /// <summary>Lets a piece that is as wide as its text grow away from where reading begins.</summary>
    internal static Caption FromStart(Caption caption)
    {
        // With the pivot on the left edge, the position given to At marks where the piece begins,
        // so a longer text extends to the right.
        caption.Transform.Pivot = new Vector2(0, 0.5f);
        return caption;
    }
}
