/*
 * Shows the banner only while the level is unfinished and no screen is open. Each event leads to
 * Apply, which decides anew from the flag and the screen tracker, so the order in which screens
 * open and close does not matter.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;

namespace Velk.LevelEnd;

/// <summary>The strip of advertising belongs to the running level: popups and the end screen are free of it.</summary>
public sealed class BannerLifecycle : IInitializable, IDismissible
{
    [Resolve] readonly ScreenTracker _screens = null!;

    bool _levelCompleted;

    public void Initialize()
    {
        this.FollowStream<LevelCompletedStream>(EndLevel, LevelCompletedStream.Order.Banner);
        this.FollowEvent<ScreenOpenedEvent>(Apply);
        this.FollowEvent<ScreenClosedEvent>(Apply);
        // No event may come for some time, so the first state is set by hand.
        Apply();
    }

    public void Dismiss()
    {
        this.UnfollowStream<LevelCompletedStream>(EndLevel);
        this.UnfollowEvent<ScreenOpenedEvent>(Apply);
        this.UnfollowEvent<ScreenClosedEvent>(Apply);
        Ads.Banner.Hide();
    }

    void EndLevel(LevelCompletedStream stream)
    {
        // Set before Apply, which would otherwise show the banner again when no screen is open.
        _levelCompleted = true;
        Apply();
        stream.End();
    }

    void Apply()
    {
        if (!_levelCompleted && _screens.ActiveScreen == null)
            Ads.Banner.Show();
        else
            Ads.Banner.Hide();
    }
}
