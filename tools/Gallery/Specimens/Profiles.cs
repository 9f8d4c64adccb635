/*
 * Draws a player's profile in several states from fixed sample values. Card.Build sets the place
 * behind and hands the screen to the Show of a subclass, which passes name, portrait, status and
 * points to the static Show that fills a ProfileView. ProfileEdit fills the form for name and
 * portrait instead, and StatusStrip stacks three toasts. Guest, Portrait and Frame are also used
 * by the race specimens.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Velk.Profile;
using Velk.Progression.Voyage;

namespace Velk.Gallery.Specimens;

/// <summary>A player's card in one of its states.</summary>
abstract class Card : Specimen
{
    /// <summary>
    /// The position in this array is the slot passed to ShowStat, so reordering the entries moves
    /// them on the card.
    /// </summary>
    static readonly (string Icon, string Label, int Amount)[] Stats =
    [
        (Icons.Calendar, "ProfileStatsDay", 41), (Icons.Map, "ProfileStatsDiscoveredPlace", 5), (Icons.Trophy, "ProfileStatsDailyLevel", 12),
        (Icons.Sun, "ProfileStatsDailyPuzzle", 23), (Icons.WordBank, "ProfileStatsTotalWords", 1264), (Icons.GiftBox, "ProfileStatsExtraWord", 187),
    ];

    /// <summary>Who has not chosen a name.</summary>
    public static string Guest => Localization.GetText("ProfilePlayerName") + " 48213307";

    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        Show(ui.Parent);
    }

    /// <summary>
    /// A negative key means the guest: -1 loads avatar-guest, 3 loads avatar-3.
    /// </summary>
    public static VectorPicture? Portrait(int key) => Resources.Load<VectorPicture>("pictures/avatars/avatar-" + (key < 0 ? "guest" : key));

    public static VectorPicture? Frame(VoyageStatus status) => Resources.Load<VectorPicture>("pictures/frames/" + MemberFrameProvider.TierName(status));

    protected abstract void Show(SceneObject screen);

    /// <summary>
    /// A null status hides the voyage, and then monthly, lifetime, daysLeft, lastMonth and
    /// isFirstMonth are not read. The portrait's frame falls back to Bronze. The month in since
    /// must lie between 1 and 12, or DateTime throws.
    /// </summary>
    protected static void Show(
        SceneObject screen, string nick, int portrait, VoyageStatus? status, long monthly = 0, long lifetime = 0, double daysLeft = 12.2,
        VoyageStatus lastMonth = VoyageStatus.Diamond, bool isFirstMonth = false, int since = 3, int level = 57)
    {
        var view = ProfileView.Template.Instantiate(screen);
        view.Portrait.Show(Frame(status ?? VoyageStatus.Bronze), Portrait(portrait));
        view.ShowUser(nick, ProfileDateFormatter.MonthYear(new DateTime(2026, since, 1), Speech.Language));
        view.ShowLevel(level);
        for (var i = 0; i < Stats.Length; i++)
            view.ShowStat(i, Stats[i].Icon, Stats[i].Label, Stats[i].Amount);
        if (status == null)
        {
            view.HideVoyage();
            return;
        }
        // A fixed end, with the present counted back from it, gives the same picture on any day:
        // 4.1 days left puts the present 98.4 hours before the end.
        var end = new DateTime(2026, 7, 1);
        view.Voyage.Show(
            ProfileVoyagePresenter.Compute(status.Value, lastMonth, isFirstMonth, monthly, new VoyageConfig(), end.AddDays(-daysLeft), end), monthly, lifetime);
        view.Voyage.ShowTime(TimeSpan.FromDays(daysLeft));
    }
}

sealed class ProfileCard : Card
{
    protected override void Show(SceneObject screen) => Show(screen, "Marin", 3, VoyageStatus.Silver, 1200, 8430);
}

/// <summary>
/// The portrait of -1 picks the guest picture. Monthly and lifetime points are equal, as they must
/// be in a first month.
/// </summary>
sealed class ProfileOfGuest : Card
{
    protected override void Show(SceneObject screen) =>
        Show(screen, Guest, -1, VoyageStatus.Bronze, 180, 180, 23.4, isFirstMonth: true, since: 6, level: 12);
}

/// <summary>
/// Has the same 1200 monthly points as ProfileCard, but a higher status to keep and only 4.1 days
/// left.
/// </summary>
sealed class ProfileInDanger : Card
{
    protected override void Show(SceneObject screen) => Show(screen, "Henning", 9, VoyageStatus.Gold, 1200, 8430, 4.1);
}

sealed class ProfileAtTheTop : Card
{
    protected override void Show(SceneObject screen) =>
        Show(screen, "Wilhelmina", 10, VoyageStatus.Diamond, 5260, 31905, 9.5, VoyageStatus.Gold, level: 1204);
}

sealed class ProfileWithoutVoyage : Card
{
    protected override void Show(SceneObject screen) => Show(screen, "Oma Rosa", 6, status: null);
}

class ProfileEdit : Card
{
    protected override void Show(SceneObject screen) => Show(ProfileEditView.Template.Instantiate(screen));

    /// <summary>
    /// Kept apart from the Show that makes the view, so that a subclass can add to the filled form,
    /// as ProfileBeforeRace does after calling the base.
    /// </summary>
    protected virtual void Show(ProfileEditView view)
    {
        view.Portrait.Show(Frame(VoyageStatus.Silver), Portrait(3));
        view.NickInput.SetWithoutNotify("Marin");
        // Written by hand to fit the name above, which has 5 letters; another name needs another
        // count.
        view.NickCounter.Text = "5/16";
        // The slot in the grid is also the portrait's key, so the selected slot 3 has to agree
        // with the portrait shown above.
        for (var i = 0; i < view.GridItems.Length; i++)
        {
            view.GridItems[i].SetSprite(Portrait(i));
            view.GridItems[i].SetSelected(i == 3, animated: false);
        }
    }
}

/// <summary>What the first race asks.</summary>
sealed class ProfileBeforeRace : ProfileEdit
{
    protected override void Show(ProfileEditView view)
    {
        base.Show(view);
        view.ShowNote(Localization.GetText("RaceProfileText"));
    }
}

/// <summary>New points in the menu, in a level and with a new status.</summary>
sealed class StatusStrip : Card
{
    /// <summary>
    /// Holds three rows that lie 78 apart: the last begins at 156 and has 86 left.
    /// </summary>
    public override Vector2 Size => new(375, 242);

    protected override void Show(SceneObject screen)
    {
        Add(screen, 0, 18);
        Add(screen, 1, 35);
        // Takes the text before its first comma, or all of it if there is none. The status name
        // replaces the %@ in the second text.
        Add(screen, 2, 35).Celebrate(
            Localization.GetText("StatusCelebrationText").Split(',')[0], Localization.GetText("StatusUpgradeText").Replace("%@", VoyageStatus.Gold.Name()), VoyageStatus.Gold);
    }

    static ProfileToastView Add(SceneObject screen, int row, int gain)
    {
        // Each toast gets a parent of its own that is moved down as a whole, so the toast's own
        // layout stays untouched. Row 2 lies 156 lower.
        var room = new SceneObject("Row", screen);
        room.Transform.Fill().AnchoredPosition = new Vector2(0, -78 * row);
        var view = ProfileToastView.Template.Instantiate(room);
        view.Portrait.Show(Frame(row == 2 ? VoyageStatus.Gold : VoyageStatus.Silver), Portrait(3));
        view.ShowProgress(2500);
        // The total includes the gain: 35 new points show as 1235.
        view.ShowNumbers(gain, 1200 + gain);
        return view;
    }
}
