using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Levels;
using Velk.Economy.Offers;

namespace Velk.LevelEnd;

/// <summary>Gives an advertisement its moment between two levels. Whether there is one, the advertisements themselves decide.</summary>
public sealed class InterstitialShower : IInitializable, IDismissible
{
    const double LongestWait = 1;

    /// <summary>Seconds until the last fireworks have gone out.</summary>
    const double Calm = 0.6;

    bool _dismissed;
    bool _wasSeen;

    public void Initialize()
    {
        this.FollowStream<LevelCompletedStream>(Ask, LevelCompletedStream.Order.Interstitial);
        this.FollowStream<LevelCompletedStream>(Tell, LevelCompletedStream.Order.Banner);
    }

    public void Dismiss()
    {
        _dismissed = true;
        this.UnfollowStream<LevelCompletedStream>(Ask);
        this.UnfollowStream<LevelCompletedStream>(Tell);
    }

    void Ask(LevelCompletedStream stream)
    {
        if (Ads.Interstitial.CanShow() == AdAttemptResult.Success)
            Tweens.Call(Calm, () => Show(stream)).InRealTime();
        else
            Show(stream);
    }

    // What an advertisement leads to, such as an offer, comes when the last lantern has landed.
    void Tell(LevelCompletedStream stream)
    {
        if (_wasSeen)
            this.SendEvent(new InterstitialShownEvent(Analytics.GetImpressionCount(AdType.Inter)));
        _wasSeen = false;
        stream.End();
    }

    void Show(LevelCompletedStream stream)
    {
        if (_dismissed)
            return;
        var hasEnded = false;
        // By the time of play, which an advertisement on the screen holds: it is there for those that never answer.
        Tween? watchdog = null;
        watchdog = Tweens.Call(LongestWait, End);
        Ads.Interstitial.Show(ScreenName.GameOver, "level_end", result =>
        {
            _wasSeen = result == AdAttemptResult.Success;
            End();
        });

        void End()
        {
            if (hasEnded)
                return;
            hasEnded = true;
            watchdog?.Kill();
            if (!_dismissed)
                stream.End();
        }
    }
}
