/*
 * Keeps the menu's race button in step with the race. Each refresh event and each tick of the
 * timer takes a new snapshot from the controller and redraws visibility, rim, badge and note from
 * it, so the button holds no state of its own. A press only sends a command, for the race if there
 * is one and for the invitation otherwise.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Race.Screens;

/// <summary>Leads to the race; its rim tells how many wins the day has brought, its badge the player's place.</summary>
public sealed class RaceButtonViewController : EventButtonController, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 80;

    [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly RaceController _race = null!;

    public override int Priority => BUTTON_PRIORITY;

    protected override string Icon => Icons.Boat;

    protected override Vista Vista => Vista.Lake;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        this.FollowEvent<RaceStateRefreshEvent>(Refresh);
        this.FollowTimer<RaceUpdateTimer>(Refresh);
        Refresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<RaceStateRefreshEvent>(Refresh);
        this.UnfollowTimer<RaceUpdateTimer>(Refresh);
    }

    protected override void Press()
    {
        if (_race.HasActiveRace)
            this.SendEvent(new RaceOpenViewCommand());
        else
            this.SendEvent(new RaceOpenIntroCommand());
    }

    void Refresh()
    {
        var race = _race.Snapshot();
        Show(race.ButtonState != RaceButtonState.Hidden);
        ShowProgress(race.CircularProgress);
        // The order matters: a decided race shows the mark even though the player has a place in
        // it. A place of 0 means it is unknown and falls through to an empty badge, as does a day
        // too short for another race.
        ShowBadge(race.ButtonState switch
        {
            RaceButtonState.TimeIsUp => "!",
            RaceButtonState.ActiveRace when race.RaceResolved => "!",
            RaceButtonState.ActiveRace when race.PlayerRank > 0 => race.PlayerRank.ToString(CultureInfo.InvariantCulture),
            RaceButtonState.Prerace when race.EnoughTimeToStart => "!",
            _ => "",
        });
        var canClaim = race is { ButtonState: RaceButtonState.ActiveRace, PlayerWon: true };
        // A win puts the call to claim where the countdown was. A race left over on a day without
        // races has neither, since there is no end of a race day to count down to.
        ShowNote(canClaim ? Localization.GetText("ClaimText") : race.ButtonState == RaceButtonState.TimeIsUp ? "" : TimerText.Format(race.TimeRemaining), canClaim);
    }
}
