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

    int _openScreens;

    public void Initialize()
    {
        this.FollowEvent<IWordFoundEvent>(_controller.OnFirstWordFound);
        this.FollowEvent<AllWordsFoundEvent>(_controller.OnAllWordsFound);
        this.FollowEvent<ScreenOpenedEvent>(CountOpened);
        this.FollowEvent<ScreenClosedEvent>(CountClosed);
        this.FollowTimer<InGameRewardedEntryTimer>(_controller.OnEntryTimerEnd);
        this.FollowTimer<InGameRewardedCountdownTimer>(Tick);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<IWordFoundEvent>(_controller.OnFirstWordFound);
        this.UnfollowEvent<AllWordsFoundEvent>(_controller.OnAllWordsFound);
        this.UnfollowEvent<ScreenOpenedEvent>(CountOpened);
        this.UnfollowEvent<ScreenClosedEvent>(CountClosed);
        this.UnfollowTimer<InGameRewardedEntryTimer>(_controller.OnEntryTimerEnd);
        this.UnfollowTimer<InGameRewardedCountdownTimer>(Tick);
    }

    void CountOpened()
    {
        if (_openScreens++ == 0)
            _controller.OnPopupOpenChanged(anyOpen: true);
    }

    void CountClosed()
    {
        _openScreens = Math.Max(0, _openScreens - 1);
        if (_openScreens == 0)
            _controller.OnPopupOpenChanged(anyOpen: false);
    }

    void Tick(InGameRewardedCountdownTimer timer)
    {
        var remaining = (int)Math.Ceiling(timer.TimeLeftRounded.TotalSeconds);
        _controller.OnCountdownTick(remaining);
        if (remaining <= 0)
            _controller.OnCountdownEnd();
    }
}
