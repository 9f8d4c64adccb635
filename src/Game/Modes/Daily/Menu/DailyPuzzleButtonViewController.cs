/*
 * Keeps the menu's button in step with the refresh events of the daily puzzle. A refresh closes
 * the button, or opens it in the holder that fits its size, and then sets badge and time. A click
 * only sends a command, which other classes follow.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>Where the daily puzzle's button stands; nowhere while it is not shown.</summary>
public interface IDailyPuzzleButtonAnchor
{
    Transform? ButtonRect { get; }
}

/// <summary>Shows in the menu how today's puzzle stands, and opens the calendar.</summary>
public sealed class DailyPuzzleButtonViewController(bool isBig)
    : ViewController<DailyPuzzleButtonView>, IDailyPuzzleButtonAnchor, IInitializable, IDismissible
{
    [Resolve] readonly IFullscreenButtonLayoutController _layout = null!;
    [Resolve] readonly DailyPuzzleStateService _state = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public Transform? ButtonRect => view.Exists() ? view.Button.Transform : null;

    public void Initialize()
    {
        // Follows before asking, so that an answer sent at once is not missed.
        this.FollowEvent<DailyPuzzleStateRefreshEvent>(OnRefresh);
        _state.RequestRefresh();
    }

    public void Dismiss() => this.UnfollowEvent<DailyPuzzleStateRefreshEvent>(OnRefresh);

    protected override void Build() => _clicks.Bind(view.Button, () => this.SendEvent(new DailyPuzzleOpenCommand()));

    void OnRefresh(DailyPuzzleStateRefreshEvent state)
    {
        if (!state.ShouldShow)
        {
            Close();
            return;
        }
        // While the layout is closed the button stays away, and a later refresh tries again.
        if (!isOpen && _layout.isOpen)
            Open(_layout.ViewController, isBig ? _layout.SecondaryButtonHolder : _layout.BottomLeftButtonHolder);
        if (!isOpen)
            return;
        // The view's actions are set by its template, so they may be called only once the button
        // is open.
        view.ShowNotificationBadge(!state.HasCompletedToday);
        var time = state.HasClaimableReward ? Localization.GetText("ClaimText") : TimerText.Format(state.TimeUntilMidnight);
        view.ShowTime(time, state.HasClaimableReward);
    }
}
