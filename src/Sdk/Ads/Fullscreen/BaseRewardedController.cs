/*
 * Plays rewarded videos and settles each on two reports, the reward and the closing, that may come
 * in either order. Show hands the callback to Play in the base class; OnReceivedReward and
 * OnDismissed each set a mark, and whichever comes second calls Finish with success. If the
 * closing comes first, a timer leaves a short time for the reward before Abort answers instead.
 * Finish clears the marks and the timer, then passes the answer on through the base class.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Shows the video that a player chose, and pays out when it was watched and closed, in whatever order the network tells.</summary>
abstract class BaseRewardedController(FullscreenAdSource source) : FullscreenAdController<RewardedAttemptResult>(source), IRewardedController
{
    /// <summary>Seconds after the end in which the reward may still be reported.</summary>
    const float RewardDelay = 1;

    bool _completedClosing;
    bool _receivedReward;
    /// <summary>
    /// The pending Abort between a closing without reward and its settlement, otherwise null.
    /// </summary>
    Routine? _abortCoroutine;

    protected sealed override AdType AdType => AdType.Rewarded;

    protected sealed override string LogTag => Tag.RWD;

    protected sealed override PauseReason PauseReason => PauseReason.RewardedVideo;

    protected sealed override string ReportName => "rwd";

    protected sealed override RewardedAttemptResult FailedToPlay => RewardedAttemptResult.FailedToPlay;

    public void Show(ScreenInternal screen, string reason, Action<RewardedAttemptResult>? callback = null)
    {
        Log.Info(LogTag, "Invoked show at screen: " + screen.Name);
        // Whoever still waits for the last video's reward hears first that none came. Its marks must not count for this one.
        if (_completedClosing)
            Abort();

        var result = CanShow();
        LogAttempt(screen.Name, reason, result);
        if (result == RewardedAttemptResult.Success)
        {
            LastImpressionTime = Now;
            Play(screen, reason, callback);
            return;
        }
        Log.Info(LogTag, $"Not shown: {result}");
        callback.SafeInvoke(result);
        // A refusal is also a chance to load: Request does nothing while the controller is
        // inactive or offline.
        Request();
    }

    public override void OnShown(string adId, bool flowSupported, string message)
    {
        SuperUser.RewardedStats.ImpressionCount++;
        base.OnShown(adId, flowSupported, message);
    }

    public override void OnReceivedReward()
    {
        _receivedReward = true;
        Log.Info(LogTag, "Earned reward");
        // Before the closing only the mark is set, so the player is not paid while the video still
        // fills the screen.
        if (_completedClosing)
            Finish(RewardedAttemptResult.Success);
    }

    public override void OnDismissed(string message)
    {
        _completedClosing = true;
        base.OnDismissed(message);
        AdCallbacks.TellRewardedDismissed();
        // If the reward comes 0.4 seconds after the closing, OnReceivedReward finishes with
        // success and stops the timer. If none has come after 1 second, Abort runs.
        if (_receivedReward)
            Finish(RewardedAttemptResult.Success);
        else
            _abortCoroutine = CoroutineManager.InvokeAfterSecondsRealtime(Abort, RewardDelay);
        Request();
    }

    protected sealed override void TellLoaded(float revenue) => AdCallbacks.TellRewardedLoaded(revenue);

    /// <summary>
    /// Unlike interstitials, these videos know no cooldown, level or session limit, since the
    /// player asks for them.
    /// </summary>
    RewardedAttemptResult CanShow()
    {
        if (!IsActivated || IsAdOnScreen)
            return RewardedAttemptResult.NotReady;
        if (!ConnectionListener.Reachable)
            return IsReadyInternal ? RewardedAttemptResult.NoConnectionWithFill : RewardedAttemptResult.NoConnection;
        if (IsReadyInternal)
            return RewardedAttemptResult.Success;
        return HasEverLoaded ? RewardedAttemptResult.NoFill : RewardedAttemptResult.NoFillFirstRequest;
    }

    void Abort()
    {
        // Show has already logged this attempt as a success, so an aborted video leaves two
        // entries.
        LogAttempt(ScreenName, Reason, RewardedAttemptResult.Aborted);
        Finish(RewardedAttemptResult.Aborted);
    }

    void Finish(RewardedAttemptResult result)
    {
        // A timer left running would later abort a video that is already settled, or answer for
        // the next one.
        CoroutineManager.Stop(_abortCoroutine);
        _abortCoroutine = null;
        // Whoever hears the answer may show the next video at once.
        _completedClosing = _receivedReward = false;
        Log.Info(LogTag, result == RewardedAttemptResult.Success ? "Received reward" : "Aborted");
        Answer(result);
    }
}
