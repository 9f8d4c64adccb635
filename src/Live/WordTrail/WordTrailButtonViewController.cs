/*
 * Keeps the trail's button in step with the controller. It draws itself once from a snapshot, then
 * redraws fully on each refresh event, while the timer changes only the claim or time label. A
 * press sends the open command with "button" as its source, which the controller treats as the
 * player's own visit.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.WordTrail;

/// <summary>Leads to the trail; its rim tells how near the next stop is.</summary>
public sealed class WordTrailButtonViewController : EventButtonController, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 90;

    [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly WordTrailController _trail = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    /// <summary>
    /// Kept from the last refresh because a timer tick brings only the time left, and the label
    /// must still know whether to offer a claim.
    /// </summary>
    bool _hasClaimableReward;

    public override int Priority => BUTTON_PRIORITY;

    protected override string Icon => Icons.Trail;

    protected override Vista Vista => Vista.Meadow;

    protected override IDoubleEdgedButtonHolder Column => _column;

    public void Initialize()
    {
        this.FollowEvent<WordTrailStateRefreshEvent>(Refresh);
        this.FollowTimer<WordTrailUpdateTimer>(ShowTime);
        // Events tell only of later changes, so the first state has to be fetched here.
        Refresh(_trail.Snapshot());
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordTrailStateRefreshEvent>(Refresh);
        this.UnfollowTimer<WordTrailUpdateTimer>(ShowTime);
    }

    protected override void Press() => this.SendEvent(new WordTrailOpenCommand("button", _screens.GetEntryScreenName()));

    void Refresh(WordTrailStateRefreshEvent refreshed) => Refresh(refreshed.Snapshot);

    void Refresh(WordTrailSnapshot trail)
    {
        _hasClaimableReward = trail.HasClaimableReward;
        Show(trail.ShouldShowButton);
        ShowProgress(trail.CircularProgress);
        ShowClaimOrTime(_hasClaimableReward, trail.TimeRemainingExact);
    }

    void ShowTime(WordTrailUpdateTimer timer) => ShowClaimOrTime(_hasClaimableReward, timer.TimeLeftExact);
}
