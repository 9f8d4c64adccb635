/*
 * Keeps the menu's button for the tour in step with the controller. A refresh event brings a whole
 * snapshot, which decides whether the button shows and whether it offers a claim or the time left;
 * between refreshes the timer only renews the time.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.MissionCenter;

/// <summary>Leads to the city while one is open.</summary>
public sealed class MissionCenterButtonViewController : EventButtonController, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 90;

    [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly MissionCenterController _tour = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    /// <summary>
    /// Remembered from the last snapshot, because a tick of the timer is used only for its time and
    /// must not replace the claim display.
    /// </summary>
    bool _hasClaimable;

    public override int Priority => BUTTON_PRIORITY;

    protected override string Icon => Icons.Mission;

    protected override Vista Vista => Vista.Dune;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        // The events tell only of later changes, so the present snapshot is drawn by hand at the
        // end.
        this.FollowEvent<MissionCenterStateRefreshEvent>(Refresh);
        this.FollowTimer<MissionCenterUpdateTimer>(ShowTime);
        Refresh(_tour.Snapshot());
    }

    public void Dismiss()
    {
        this.UnfollowEvent<MissionCenterStateRefreshEvent>(Refresh);
        this.UnfollowTimer<MissionCenterUpdateTimer>(ShowTime);
    }

    protected override void Press() => this.SendEvent(new MissionCenterOpenCommand("button", _screens.GetEntryScreenName()));

    void Refresh(MissionCenterStateRefreshEvent refreshed) => Refresh(refreshed.Snapshot);

    void Refresh(MissionCenterSnapshot tour)
    {
        _hasClaimable = tour.HasClaimable;
        Show(tour.ShouldShowButton);
        ShowClaimOrTime(_hasClaimable, tour.TimeRemainingExact);
    }

    void ShowTime(MissionCenterUpdateTimer timer) => ShowClaimOrTime(_hasClaimable, timer.TimeLeftExact);
}
