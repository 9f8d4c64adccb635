/*
 * Keeps the event button in step with the event. Initialize follows the state event and the timer
 * and draws the first snapshot itself. Afterwards each refresh redraws everything, while the timer
 * updates only the claim mark or the time. Both rely on _state, the last snapshot received, and a
 * press sends WeeklyEventOpenCommand.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.WeeklyEvent;

/// <summary>Leads to the event; its rim tells how near the next gift is.</summary>
public sealed class WeeklyEventButtonViewController : EventButtonController, IInitializable, IDismissible
{
    const int BUTTON_PRIORITY = 100;

    [Resolve] readonly ILeftDoubleEdgedButtonHolder _column = null!;
    [Resolve] readonly WeeklyEventController _event = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    /// <summary>
    /// Starts as an empty state, so that Theme can be read before the first refresh.
    /// </summary>
    WeeklyEventStateRefreshEvent _state = new();

    public override int Priority => BUTTON_PRIORITY;

    protected override string Icon => Theme.Icon;

    protected override Vista Vista => Theme.Vista;

    protected override IDoubleEdgedButtonHolder Column => _column;

    WeeklyEventTheme Theme => WeeklyEventTheme.Of(_state.Theme);

    public void Initialize()
    {
        this.FollowEvent<WeeklyEventStateRefreshEvent>(Refresh);
        this.FollowTimer<WeeklyEventUpdateTimer>(ShowTime);
        Refresh(_event.Snapshot());
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WeeklyEventStateRefreshEvent>(Refresh);
        this.UnfollowTimer<WeeklyEventUpdateTimer>(ShowTime);
    }

    protected override void Press() => this.SendEvent(new WeeklyEventOpenCommand("button", _screens.GetEntryScreenName()));

    void Refresh(WeeklyEventStateRefreshEvent state)
    {
        // Stored first, because Icon and Vista take their theme from it.
        _state = state;
        Show(state.ShouldShowButton);
        ShowLook();
        ShowProgress(state.CircularProgress);
        ShowClaimOrTime(state.HasClaimableStage, state.TimeRemainingExact);
    }

    /// <summary>
    /// The timer brings only the time; whether a gift waits comes from the last refresh.
    /// </summary>
    void ShowTime(WeeklyEventUpdateTimer timer) => ShowClaimOrTime(_state.HasClaimableStage, timer.TimeLeftExact);
}
