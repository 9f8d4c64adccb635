/*
 * Composes the menu from ready-made parts at fixed positions, over the current place of the
 * journey. Build works from the logo down to the cards at the foot, taking the event labels from
 * two tables and the cards from AddCard. Nothing is kept after building; the notes are fixed
 * samples, with durations formatted by Time.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Menu;

namespace Velk.Gallery.Specimens;

/// <summary>Where the player comes home to: the place of the journey, what goes on there, and the way on.</summary>
sealed class MenuScreen : Specimen
{
    static readonly (string Icon, Vista Vista, string Note)[] Left =
    [
        (Icons.Boat, Vista.Lake, Time(28)), (Icons.Clover, Vista.Dune, Time(76)), (Icons.Trail, Vista.Meadow, "12/20"), (Icons.Butterfly, Vista.Canyon, Time(9.2)),
    ];

    /// <summary>
    /// One loop over Left reads both tables by the same index, so this one needs at least as many
    /// rows.
    /// </summary>
    static readonly (string Icon, Vista Vista, string Note)[] Right =
    [
        (Icons.Mission, Vista.Dune, "2/5"), (Icons.Map, Vista.Lake, ""), (Icons.Club, Vista.Dusk, ""), (Icons.NoAds, Vista.Canyon, ""),
    ];

    public override double Seconds => 1.5;

    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var screen = ui.Column();
        // First, because its letters fall behind what lies along the top.
        screen.Logo().At(0, 209.5f).DropIn();
        screen.Counter(Icons.Coin, "1 250").At(Corner.TopLeft, 16, -30);
        screen.ProfileButton().At(Corner.TopRight, -69, -30).Object.GetInChildren<MemberFrame>()!
            .Show(Resources.Load<VectorPicture>("pictures/frames/gold"), Resources.Load<VectorPicture>("pictures/avatars/avatar-guest"));
        screen.RoundButton(Icons.Gear, 32).At(Corner.TopRight, -28, -30);
        screen.PlaceName(Journey.Name).At(0, 143.5f);
        for (var i = 0; i < Left.Length; i++)
        {
            // Each row lies 70 below the one before: 103.5, 33.5, -36.5 and -106.5, with the right
            // column mirrored.
            screen.EventLabel(Left[i].Icon, Left[i].Vista, Left[i].Note).At(-144.5f, 103.5f - 70 * i);
            screen.EventLabel(Right[i].Icon, Right[i].Vista, Right[i].Note).At(144.5f, 103.5f - 70 * i);
        }
        var play = screen.PrimaryButton($"{Localization.GetText("LevelText")} 57", Icons.Play, 216, 68, textSize: 29).At(0, -192.5f);
        // Placed by the button's corner, so the button has to exist first.
        screen.Corner(play, Corner.TopRight, -21.5f, -1).ProgressBadge("7/12");

        AddCard(screen, Icons.Quote, "Daily", -121.5f, Time(7.2), Localization.GetText("NewText"));
        AddCard(screen, Icons.Wheel, "Wheel", 0, "", Localization.GetText("FreeText"));
        AddCard(screen, Icons.Compass, "Expedition", 121.5f, "1 240", "");
    }

    /// <summary>
    /// Fractions become minutes: 9.2 hours are 9 hours and 12 minutes.
    /// </summary>
    static string Time(double hours) => TimerText.Format(TimeSpan.FromHours(hours));

    /// <summary>
    /// Note and badge are both passed on even when empty, as for the wheel's note and the
    /// expedition's badge.
    /// </summary>
    static void AddCard(Ui ui, string icon, string name, float x, string note, string badge)
    {
        var card = ui.FootCard(icon, name).At(Corner.Bottom, x, 47);
        card.ShowNote(note);
        card.ShowBadge(badge);
    }
}
