/*
 * Turns events and timers of the level into calls on the controller, which decides by its state
 * whether they matter. Initialize and Dismiss mirror each other: whatever is followed in one has
 * to be unfollowed in the other with the same handler. Screens are boiled down to one flag, so the
 * controller hears only of changes between none open and some open.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Velk.Board.Session;

namespace Velk.Boosters.Offer;

/// <summary>Tells the offer what happens in its level.</summary>
public sealed class InGameRewardedControllerBridge : IInitializable, IDismissible
{
    [Resolve] readonly InGameRewardedController _controller = null!;

    [Resolve] readonly ScreenTracker _screens = null!;

    bool _isPopupOpen;

    public void Initialize()
    {
        this.FollowEvent<IWordFoundEvent>(_controller.OnFirstWordFound);
        this.FollowEvent<AllWordsFoundEvent>(_controller.OnAllWordsFound);
        this.FollowEvent<ScreenOpenedEvent>(TellScreens);
        this.FollowEvent<ScreenClosedEvent>(TellScreens);
        this.FollowTimer<InGameRewardedEntryTimer>(_controller.OnEntryTimerEnd);
        this.FollowTimer<InGameRewardedCountdownTimer>(Tick);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<IWordFoundEvent>(_controller.OnFirstWordFound);
        this.UnfollowEvent<AllWordsFoundEvent>(_controller.OnAllWordsFound);
        this.UnfollowEvent<ScreenOpenedEvent>(TellScreens);
        this.UnfollowEvent<ScreenClosedEvent>(TellScreens);
        this.UnfollowTimer<InGameRewardedEntryTimer>(_controller.OnEntryTimerEnd);
        this.UnfollowTimer<InGameRewardedCountdownTimer>(Tick);
    }

    void TellScreens()
    {
        // The null test binds tighter than the comparison, so the flag is compared with whether a
        // screen is active. A second screen over a first one changes nothing.
        if (_isPopupOpen == _screens.ActiveScreen is not null)
            return;
        _isPopupOpen = !_isPopupOpen;
        _controller.OnPopupOpenChanged(_isPopupOpen);
    }

    void Tick(InGameRewardedCountdownTimer timer)
    {
        // Rounded up, so 0.4 seconds still count as 1 and the end comes only at 0.
        var remaining = (int)Math.Ceiling(timer.TimeLeftRounded.TotalSeconds);
        // The tick goes first, so the clock shows 0 before the offer leaves.
        _controller.OnCountdownTick(remaining);
        if (remaining <= 0)
            _controller.OnCountdownEnd();
    }
}
