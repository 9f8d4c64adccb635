/*
 * Carries the life of a fullscreen ad from loading to the answer for whoever showed it, on top of
 * a source that does the network's part. Initialize waits for the source and then activates, which
 * starts the first request; failed loads are retried after an interval, and a restored connection
 * asks again. Play stores the callback and starts the ad, and the source reports back through
 * IAdReports. Derived classes decide when an ad may be shown and call Answer when it has ended,
 * while FollowNetwork matches the subscriptions to the current state.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// What interstitials and rewarded videos have in common: an ad is always being loaded, and whoever shows one gets exactly one answer.
/// </summary>
abstract class FullscreenAdController<TResult> : INetworkAd, IAdReports where TResult : struct, Enum
{
    /// <summary>
    /// Reports to a single receiver, which the constructor sets to this controller, so a source
    /// must not be shared between two of them.
    /// </summary>
    readonly FullscreenAdSource _source;
    Action<TResult>? _currentCallback;
    bool _isPlaying;

    /// <summary>Whether a placeholder took over, perhaps before the network was ready.</summary>
    bool _isReplaced;
    bool _retriedAfterFailedToPlay;
    /// <summary>
    /// These two mirror what the source is subscribed to, so that FollowNetwork sets or unsets
    /// handlers only on a change.
    /// </summary>
    bool _hasRequestEvents;
    bool _hasEvents;

    /// <summary>Failed loads since the last that worked.</summary>
    int _requestCount;

    protected FullscreenAdController(FullscreenAdSource source)
    {
        _source = source;
        source.Reports = this;
        source.RefreshAdUnitIds();
    }

    /// <summary>Where and why the last ad was shown, for whoever reports its revenue.</summary>
    public static string ScreenName { get; private set; } = "";

    /// <summary>
    /// Static members of a generic class exist once per TResult, so interstitials and rewarded
    /// videos each keep their own name and reason, while controllers with the same result type
    /// share them.
    /// </summary>
    public static string Reason { get; private set; } = "";

    /// <summary>
    /// Stricter than IsReadyInternal, which says only that the source has an ad. The CanShow
    /// methods use the inner one to tell "offline with an ad" from "offline without".
    /// </summary>
    public bool IsReady => IsActivated && ConnectionListener.Reachable && IsReadyInternal;

    public float TimeSinceLastImpression => Now - LastImpressionTime;

    public double LoadedAdEcpm => _source.LoadedAdEcpm;

    protected static float Now => (float)Clock.RealTime;

    /// <summary>Whether an ad of any kind fills the screen: a second one would lose the first one's answer.</summary>
    protected static bool IsAdOnScreen => (AppPauseTracker.PauseReason & (PauseReason.Interstitial | PauseReason.RewardedVideo)) != 0;

    protected bool IsActivated { get; private set; }

    protected bool IsReadyInternal => _source.IsReadyInternal;

    /// <summary>
    /// Far in the past, so that a cooldown does not block the first ad: with Now at 5, 1005 seconds
    /// seem to have passed.
    /// </summary>
    protected float LastImpressionTime { get; set; } = -1000;

    protected bool HasEverLoaded { get; private set; }

    protected FlowController? FlowController { get; private set; }

    protected abstract AdType AdType { get; }

    protected abstract string LogTag { get; }

    protected abstract PauseReason PauseReason { get; }

    /// <summary>What the ad is called in crash reports.</summary>
    protected abstract string ReportName { get; }

    protected abstract TResult FailedToPlay { get; }

    public void Initialize()
    {
        OnInitializing();
        // A source that is not ready yet calls OnInitialized later. Activate or Deactivate may run
        // in between, and _isReplaced carries that decision over.
        if (_source.InitializedInternal)
            OnInitialized();
        else
            _source.SetInitializationEventInternal(OnInitialized);
    }

    public void RefreshAdUnitIds() => _source.RefreshAdUnitIds();

    public virtual void Activate()
    {
        // Cleared even when already active, to undo an earlier Deactivate that came before
        // initialization.
        _isReplaced = false;
        if (IsActivated)
            return;
        // Set before the calls below, since both FollowNetwork and Request look at it.
        IsActivated = true;
        ConnectionListener.AddPersistentListener(OnConnectionChanged);
        FollowNetwork();
        Request();
    }

    public virtual void Deactivate()
    {
        // Set even when there is nothing to deactivate: OnInitialized reads it and then leaves the
        // controller at rest.
        _isReplaced = true;
        if (!IsActivated)
            return;
        IsActivated = false;
        ConnectionListener.RemovePersistentListener(OnConnectionChanged);
        FollowNetwork();
    }

    void IAdReports.OnLoaded(AdInfo info, bool flowSupported, string message)
    {
        _requestCount = 0;
        HasEverLoaded = true;
        if (flowSupported)
            FlowController?.OnAdLoaded(info.AdUnitId, info.NetworkName, info.Worth);
        // For a controller deactivated while loading, this is where the load handlers can go, once
        // the source has no active request.
        FollowNetwork();
        Analytics.LogAdLoadedEvent(AdType, info.NetworkName, info.Worth, info.LatencyMillis);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_loaded");
        Analytics.SetCustomKey($"last_loaded_{AdType.ToString().ToLowerInvariant()}", info.NetworkName);
        Analytics.SetCustomKey($"last_loaded_{AdType.ToString().ToLowerInvariant()}_creative_id", info.CreativeId);
        TellLoaded((float)info.Worth);
        Log.Info(LogTag, $"Loaded: {message} | Network: {info.NetworkName} | Revenue: {info.Worth}");
    }

    void IAdReports.OnFailedToLoad(bool flowSupported, string message)
    {
        _requestCount++;
        if (flowSupported)
            FlowController?.OnAdFailedToLoad();
        FollowNetwork();
        // The count of failures in a row sets the wait: after a third one the source is asked for
        // the interval for 3. Request checks activation and connection again when the time is up,
        // as both may have changed.
        if (IsActivated)
            CoroutineManager.InvokeAfterSecondsRealtime(Request, _source.GetRetryIntervalInternal(_requestCount));
        Log.Info(LogTag, "Failed to load: " + message);
    }

    public virtual void OnShown(string adId, bool flowSupported, string message)
    {
        if (flowSupported)
            FlowController?.OnAdShown(adId);
        Log.Info(LogTag, "Shown: " + message);
    }

    void IAdReports.OnImpressionTracked(float ecpm)
    {
        Analytics.LogFullscreenAdImpressionEvent(AdType, ecpm, ScreenName, Reason);
        RevenueTracker.AddAdRevenue(ecpm, AdType);
    }

    void IAdReports.OnClicked(AdInfo info)
    {
        Log.Info(LogTag, "Clicked on ad");
        Analytics.LogFullscreenAdClickEvent(AdType, info.NetworkName, info.NetworkPlacement, info.CreativeId, info.Revenue ?? 0);
    }

    void IAdReports.OnFailedToPlay(string adId, bool flowSupported, string message)
    {
        if (flowSupported)
            FlowController?.OnAdShown(adId);
        // Asked for before the readiness check, so that a replacement is on its way whether or not
        // the retry below happens.
        Request();
        // One more try per Play, and only if an ad is at hand. The callback stays stored and the
        // pause stays in force, so the second try ends with the same single answer.
        if (!_retriedAfterFailedToPlay && IsReadyInternal)
        {
            _retriedAfterFailedToPlay = true;
            _source.ShowInternal();
            return;
        }
        LogAttempt(ScreenName, Reason, FailedToPlay);
        // No closing will follow a failed play, so the pause is lifted here, and before the
        // answer, so that the callback finds the screen free.
        AppPauseTracker.NotifyResume(PauseReason);
        Answer(FailedToPlay);
        Log.Info(LogTag, "Failed to play: " + message);
    }

    public virtual void OnReceivedReward()
    {
    }

    /// <summary>
    /// Gives no answer itself. Interstitials answer right after this, whereas rewarded videos may
    /// wait for the reward, and until then the ad counts as playing.
    /// </summary>
    public virtual void OnDismissed(string message)
    {
        AppPauseTracker.NotifyResume(PauseReason);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_end");
        Log.Info(LogTag, "Closed: " + message);
    }

    protected virtual void OnInitializing()
    {
    }

    protected virtual void OnInitialized()
    {
        // Null until now, which is why the other methods reach for it with a null check.
        FlowController = new FlowController(AdType, _source.SetCeilingInternal);
        if (!_isReplaced)
            Activate();
    }

    protected abstract void TellLoaded(float revenue);

    protected void Request()
    {
        // The event below is logged only when the source accepted the request, so callers may ask
        // freely without inflating the count.
        if (!IsActivated || !ConnectionListener.Reachable || !_source.RequestInternal())
            return;
        Analytics.LogAdRequestEvent(AdType, FlowController?.CeilingReferenceECPM ?? 0);
        Log.Info(LogTag, "Request is invoked");
    }

    protected void Play(ScreenInternal screen, string reason, Action<TResult>? callback)
    {
        (ScreenName, Reason, _currentCallback) = (screen.Name, reason, callback);
        // Everything the reports rely on is in place before ShowInternal, because a failure could
        // be reported while that call is still running.
        _retriedAfterFailedToPlay = false;
        _isPlaying = true;
        Ads.LastShownFullscreenAdType = AdType;
        AppPauseTracker.NotifyPause(PauseReason);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_start");
        Log.Info(LogTag, "Will be shown: no info");
        _source.ShowInternal();
        Log.Info(LogTag, "Trying to show");
    }

    /// <summary>Gives the answer that is still owed, if any.</summary>
    protected void Answer(TResult result)
    {
        var callback = _currentCallback;
        // Cleared before the callback runs: a callback that shows the next ad stores its own,
        // which must not be wiped afterwards, and a second Answer finds nothing to call.
        _currentCallback = null;
        _isPlaying = false;
        FollowNetwork();
        callback.SafeInvoke(result);
    }

    protected void LogAttempt(string screen, string reason, TResult result) => Analytics.LogInterAdAttemptEvent(AdType, screen, reason, result);

    /// <summary>
    /// Hears the network while there is something to hear, and no longer: several controllers may share it, and one at rest would count
    /// and answer the others' ads. Whoever is replaced in the middle of an ad still hears how that ends.
    /// </summary>
    void FollowNetwork()
    {
        // Example: deactivated in the middle of an ad with no request open, this gives false and
        // true. The load handlers go at once, the ad handlers stay until Answer clears _isPlaying
        // and comes back here.
        var (hearsLoads, hearsAds) = (IsActivated || _source.HasActiveRequest, IsActivated || _isPlaying);
        if (hearsLoads != _hasRequestEvents)
        {
            _hasRequestEvents = hearsLoads;
            if (hearsLoads)
                _source.SetRequestEventsInternal();
            else
                _source.UnsetRequestEventsInternal();
        }
        if (hearsAds != _hasEvents)
        {
            _hasEvents = hearsAds;
            if (hearsAds)
                _source.SetEventsInternal();
            else
                _source.UnsetEventsInternal();
        }
    }

    void OnConnectionChanged(bool isConnected)
    {
        // Request gives up while offline and sets no timer, so the return of the connection has to
        // start loading again.
        if (isConnected)
            Request();
    }
}
