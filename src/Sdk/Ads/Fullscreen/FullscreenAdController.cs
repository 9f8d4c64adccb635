using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// What interstitials and rewarded videos have in common: one ad is always being loaded, and whoever shows one gets exactly one answer.
/// A network fills in the abstract members.
/// </summary>
abstract class FullscreenAdController<TResult> : INetworkAd where TResult : struct, Enum
{
    const int LongestRetryPower = 7;
    const int ShortestRetry = 5;

    Action<TResult>? _currentCallback;
    bool _isRequesting;

    /// <summary>Whether a placeholder took over, perhaps before the network was ready.</summary>
    bool _isReplaced;
    bool _retriedAfterFailedToPlay;

    /// <summary>Failed loads since the last that worked.</summary>
    int _requestCount;

    /// <summary>Where and why the last ad was shown, for whoever reports its revenue.</summary>
    public static string ScreenName { get; private set; } = "";

    public static string Reason { get; private set; } = "";

    public bool IsReady => IsActivated && ConnectionListener.Reachable && IsReadyInternal;

    public float TimeSinceLastImpression => Now - LastImpressionTime;

    public double LoadedAdEcpm => IsReadyInternal ? LastLoadedAdRevenue * 1000 : 0;

    protected static float Now => (float)Clock.RealTime;

    /// <summary>Whether an ad of any kind fills the screen: a second one would lose the first one's answer.</summary>
    protected static bool IsAdOnScreen => (AppPauseTracker.PauseReason & (PauseReason.Interstitial | PauseReason.RewardedVideo)) != 0;

    protected bool IsActivated { get; private set; }

    protected float LastImpressionTime { get; set; } = -1000;

    /// <summary>What one view of the loaded ad brings in.</summary>
    protected double LastLoadedAdRevenue { get; private set; }

    protected bool HasEverLoaded { get; private set; }

    protected FlowController? FlowController { get; private set; }

    protected abstract AdType AdType { get; }

    protected abstract string LogTag { get; }

    protected abstract PauseReason PauseReason { get; }

    /// <summary>What the ad is called in crash reports.</summary>
    protected abstract string ReportName { get; }

    protected abstract TResult FailedToPlay { get; }

    protected abstract bool InitializedInternal { get; }

    protected abstract bool IsReadyInternal { get; }

    /// <summary>Seconds until the next attempt after loads that failed.</summary>
    float RetryInterval => MathF.Pow(2, Math.Min(_requestCount, LongestRetryPower)) + ShortestRetry;

    public void Initialize()
    {
        OnInitializing();
        if (InitializedInternal)
            OnInitialized();
        else
            SetInitializationEventInternal(OnInitialized);
    }

    public abstract void RefreshAdUnitIds();

    public virtual void Activate()
    {
        _isReplaced = false;
        if (IsActivated)
            return;
        IsActivated = true;
        ConnectionListener.AddPersistentListener(OnConnectionChanged);
        Request();
    }

    public virtual void Deactivate()
    {
        _isReplaced = true;
        if (!IsActivated)
            return;
        IsActivated = false;
        ConnectionListener.RemovePersistentListener(OnConnectionChanged);
    }

    protected virtual void OnInitializing()
    {
    }

    protected virtual void OnInitialized()
    {
        FlowController = new FlowController(AdType, SetCeilingInternal);
        if (!_isReplaced)
            Activate();
    }

    protected abstract void SetInitializationEventInternal(Action onInitialized);

    /// <summary>Begins to load one ad.</summary>
    protected abstract void RequestInternal();

    protected abstract void ShowInternal();

    protected abstract void SetCeilingInternal(double ceiling);

    protected void Request()
    {
        if (_isRequesting || !IsActivated || !ConnectionListener.Reachable || IsReadyInternal)
            return;
        _isRequesting = true;
        Analytics.LogAdRequestEvent(AdType, FlowController?.CeilingReferenceECPM ?? 0);
        Log.Info(LogTag, "Request is invoked");
        RequestInternal();
    }

    protected void Play(ScreenInternal screen, string reason, Action<TResult>? callback)
    {
        (ScreenName, Reason, _currentCallback) = (screen.Name, reason, callback);
        _retriedAfterFailedToPlay = false;
        Ads.LastShownFullscreenAdType = AdType;
        AppPauseTracker.NotifyPause(PauseReason);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_start");
        Log.Info(LogTag, "Will be shown: no info");
        ShowInternal();
        Log.Info(LogTag, "Trying to show");
    }

    /// <summary>Gives the answer that is still owed, if any.</summary>
    protected void Answer(TResult result)
    {
        var callback = _currentCallback;
        _currentCallback = null;
        callback.SafeInvoke(result);
    }

    protected void LogAttempt(string screen, string reason, TResult result) => Analytics.LogInterAdAttemptEvent(AdType, screen, reason, result);

    /// <summary>Hears from now on what the network tells about this kind of ads.</summary>
    protected void Follow(MaxAdEvents events)
    {
        events.Loaded += OnLoaded;
        events.LoadFailed += (place, reason) => OnFailedToLoad($"{place} {reason}");
        events.Displayed += OnShown;
        events.DisplayFailed += OnFailedToPlay;
        events.Clicked += OnClicked;
        events.Hidden += info => OnDismissed(info.NetworkName);
    }

    /// <summary>The ad is gone from the screen.</summary>
    protected virtual void OnDismissed(string message)
    {
        AppPauseTracker.NotifyResume(PauseReason);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_end");
        Log.Info(LogTag, "Closed: " + message);
    }

    protected virtual void OnShown(MaxAdInfo info)
    {
        FlowController?.OnAdShown(info.AdUnitId);
        Log.Info(LogTag, "Shown: " + info.NetworkName);
        var ecpm = (float)(Math.Max(0, info.Revenue) * 1000);
        Analytics.LogFullscreenAdImpressionEvent(AdType, ecpm, ScreenName, Reason);
        RevenueTracker.AddAdRevenue(ecpm, AdType);
    }

    protected abstract void TellLoaded(float revenue);

    void OnLoaded(MaxAdInfo info)
    {
        _isRequesting = false;
        _requestCount = 0;
        HasEverLoaded = true;
        LastLoadedAdRevenue = Math.Max(0, info.Revenue);
        FlowController?.OnAdLoaded(info.AdUnitId, info.NetworkName, LastLoadedAdRevenue);
        Analytics.LogAdLoadedEvent(AdType, info.NetworkName, LastLoadedAdRevenue, info.LatencyMillis);
        Analytics.SetCustomKey("last_quassel_event", ReportName + "_loaded");
        Analytics.SetCustomKey($"last_loaded_{AdType.ToString().ToLowerInvariant()}", info.NetworkName);
        Analytics.SetCustomKey($"last_loaded_{AdType.ToString().ToLowerInvariant()}_creative_id", info.CreativeId);
        TellLoaded((float)LastLoadedAdRevenue);
        Log.Info(LogTag, $"Loaded: Max mediation | Network: {info.NetworkName} | Revenue: {LastLoadedAdRevenue}");
    }

    void OnFailedToLoad(string message)
    {
        _isRequesting = false;
        _requestCount++;
        FlowController?.OnAdFailedToLoad();
        CoroutineManager.InvokeAfterSecondsRealtime(Request, RetryInterval);
        Log.Info(LogTag, "Failed to load: " + message);
    }

    void OnClicked(MaxAdInfo info)
    {
        Log.Info(LogTag, "Clicked on ad");
        Analytics.LogFullscreenAdClickEvent(AdType, info.NetworkName, info.NetworkPlacement, info.CreativeId, info.Revenue);
    }

    void OnFailedToPlay(MaxAdInfo info, string reason)
    {
        FlowController?.OnAdShown(info.AdUnitId);
        Request();
        if (!_retriedAfterFailedToPlay && IsReadyInternal)
        {
            _retriedAfterFailedToPlay = true;
            ShowInternal();
            return;
        }
        LogAttempt(ScreenName, Reason, FailedToPlay);
        AppPauseTracker.NotifyResume(PauseReason);
        Answer(FailedToPlay);
        Log.Info(LogTag, $"Failed to play: {info.AdUnitId} {info.NetworkName} {reason}");
    }

    void OnConnectionChanged(bool isConnected)
    {
        if (isConnected)
            Request();
    }
}
