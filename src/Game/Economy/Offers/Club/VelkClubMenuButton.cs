/*
 * Shows the club's button in the right column while the player is a member, with a claim note or
 * the time until midnight. It keeps no state: the refresh event and the midnight timer both lead
 * to Refresh, which reads VelkClubService anew.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.Club;

/// <summary>Leads members from the menu to their gift.</summary>
public sealed class VelkClubMenuButton : EventButtonController, IInitializable, IDismissible
{
    [Resolve] readonly IRightDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly VelkClubService _service = null!;

    public override int Priority => 90;

    protected override string Icon => Icons.Club;

    protected override Vista Vista => Vista.Dusk;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        this.FollowEvent<VelkClubStateRefreshEvent>(Refresh);
        this.FollowTimer<VelkClubMidnightTimer>(Refresh);
        // Sets the first look at once, as the service may have sent its event before this button
        // listened.
        Refresh();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<VelkClubStateRefreshEvent>(Refresh);
        this.UnfollowTimer<VelkClubMidnightTimer>(Refresh);
    }

    protected override void Press() => this.SendEvent(new VelkClubOpenCommand());

    void Refresh()
    {
        // Runs first for all states; for Inactive the note is still written, but the button is not
        // shown.
        Show(_service.State != VelkClubState.Inactive);
        if (_service.State == VelkClubState.ReadyToClaim)
            ShowNote(Localization.GetText("CollectText"), isClaim: true);
        else
            ShowNote(TimerText.Format(_service.TimeRemaining));
    }
}
