/*
 * Answers whether an interstitial may be shown at this moment, shows it, and keeps the limits that
 * the next one is measured against. Show asks CanShow, logs the outcome, and then either counts
 * the refusal and answers at once or hands over to Play in the base class. The session count, last
 * impression time and last impression level are the state CanShow reads; OnShown and ResetCooldown
 * move them forward. After an ad is closed, OnDismissed gives the callback its answer and asks for
 * the next ad.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

using InterstitialConfig = FullscreenAdConfig.InterstitialConfig;

/// <summary>Decides whether an interstitial may come now, and shows it.</summary>
abstract partial class BaseInterstitialController(FullscreenAdSource source) : FullscreenAdController<AdAttemptResult>(source), IInterstitialController
{
    static readonly AdConditionModifier _DefaultConditionModifier = new();

    int _sessionInterCount;
    /// <summary>
    /// Starts at 0, so with a level interval of 3 the first ad has to wait for progress 3.
    /// </summary>
    int _lastImpressionLevel;

    protected sealed override AdType AdType => AdType.Inter;

    protected sealed override string LogTag => Tag.INT;

    protected sealed override PauseReason PauseReason => PauseReason.Interstitial;

    protected sealed override string ReportName => "inter";

    protected sealed override AdAttemptResult FailedToPlay => AdAttemptResult.FailedToPlay;

    /// <summary>
    /// The first rule that fails decides the answer, and NoteRefusal counts by that answer, so
    /// changing the order changes the statistics. Rules about the player come before connection and
    /// fill, so a player still in cooldown gets Cooldown even when offline.
    /// </summary>
    public AdAttemptResult CanShow(AdConditionModifier? modifier = null)
    {
        modifier ??= _DefaultConditionModifier;
        var progress = UserData.GetProgress();
        if (!modifier.IgnoreNoAds && UserData.HasNoAds())
            return AdAttemptResult.NoAds;
        if (!IsActivated || IsAdOnScreen)
            return AdAttemptResult.NotReady;
        if (progress < Chosen(modifier.MinimumLevel, InterstitialConfig.MinLevel))
            return AdAttemptResult.LowLevel;
        // A limit of 0 means none. With -1 in the modifier and 3 configured, the fourth ad of a
        // session is refused; with 0 in the modifier the configured 3 is ignored.
        if (Chosen(modifier.MaxAdsPerSession, InterstitialConfig.MaxInterPerSession) is > 0 and var limit && _sessionInterCount >= limit)
            return AdAttemptResult.SessionLimit;
        if (TimeSinceLastImpression < Chosen(modifier.Cooldown, InterstitialConfig.Cooldown))
            return AdAttemptResult.Cooldown;
        if (progress - _lastImpressionLevel < InterstitialConfig.LevelInterval)
            return AdAttemptResult.LevelCooldown;
        if (!ConnectionListener.Reachable)
            return IsReadyInternal ? AdAttemptResult.NoConnectionWithFill : AdAttemptResult.NoConnection;
        // Until a first load has worked, an empty slot is told apart from one that ran dry later.
        if (!IsReadyInternal)
            return HasEverLoaded ? AdAttemptResult.NoFill : AdAttemptResult.NoFillFirstRequest;
        return modifier.MinimumEcpm > 0 && LoadedAdEcpm < modifier.MinimumEcpm ? AdAttemptResult.LowEcpm : AdAttemptResult.Success;
    }

    public void Show(ScreenInternal screen, string reason, Action<AdAttemptResult>? callback = null, AdConditionModifier? modifier = null)
    {
        Log.Info(LogTag, $"Invoked show at screen: {screen.Name} with reason: {reason}");
        var result = CanShow(modifier);
        LogAttempt(screen.Name, reason, result);
        if (result != AdAttemptResult.Success)
        {
            NoteRefusal(result);
            callback.SafeInvoke(result);
            return;
        }
        // Without a modifier the cooldown starts anew. It does so before the ad plays, so an ad
        // that then fails to play has still used it up.
        if (modifier?.ResetCooldown ?? true)
            ResetCooldown();
        PenaltyManager.RegisterInterstitialWatched();
        Play(screen, reason, callback);
    }

    public override void Activate()
    {
        // The base method sets IsActivated, so this check has to come before it; otherwise the
        // listener would never be added. A repeated call adds no second one.
        if (!IsActivated)
            AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        base.Activate();
    }

    public override void Deactivate()
    {
        AppPauseTracker.RemovePersistentPauseStateChangedListener(OnPauseStateChanged);
        base.Deactivate();
    }

    protected override void OnInitializing()
    {
        // The settings are read once right away and again after each fetch, since CanShow may be
        // asked before any fetch has come in.
        Configure();
        RemoteConfigManager.AddFetchListener(Configure);
    }

    protected override void OnInitialized()
    {
        SessionTracker.AddSessionStartListener(() => _sessionInterCount = 0);
        base.OnInitialized();
    }

    public override void OnShown(string adId, bool flowSupported, string message)
    {
        SuperUser.InterStats.ImpressionCount++;
        // Counted when the ad is really shown rather than in Show, so a failed play does not eat
        // into the session limit.
        _sessionInterCount++;
        base.OnShown(adId, flowSupported, message);
    }

    public override void OnDismissed(string message)
    {
        // The base lifts the pause first. A callback that at once asks for another ad would
        // otherwise be refused with NotReady.
        base.OnDismissed(message);
        Answer(AdAttemptResult.Success);
        AdCallbacks.TellInterstitialDismissed();
        Request();
    }

    protected sealed override void TellLoaded(float revenue) => AdCallbacks.TellInterstitialLoaded(revenue);

    /// <summary>
    /// A negative value in the modifier means "use the configured one": -1 with 30 configured gives
    /// 30, while 0 gives 0.
    /// </summary>
    static int Chosen(int own, int configured) => own >= 0 ? own : configured;

    void Configure()
    {
        FullscreenAdConfig.Refresh();
        // Configure runs repeatedly, so the handler is taken off before it may be put on again.
        // This keeps it from being attached twice and also drops it when the option has been
        // switched off.
        AdCallbacks.OnRewardedAdDismissedPersistent -= ResetCooldown;
        if (InterstitialConfig.ResetCooldownAfterRewarded)
            AdCallbacks.OnRewardedAdDismissedPersistent += ResetCooldown;
    }

    /// <summary>
    /// Time and level move together because CanShow measures the cooldown from one and the level
    /// interval from the other.
    /// </summary>
    void ResetCooldown() => (LastImpressionTime, _lastImpressionLevel) = (Now, UserData.GetProgress());

    void NoteRefusal(AdAttemptResult result)
    {
        ref var stats = ref SuperUser.InterStats;
        switch (result)
        {
            case AdAttemptResult.NoFill or AdAttemptResult.NoFillFirstRequest:
                Log.Info(LogTag, "Ad is not ready");
                stats.NoFillCount++;
                // An ad missing for lack of fill is registered as watched, just like a shown one,
                // while a lack of connection below is registered as missed.
                PenaltyManager.RegisterInterstitialWatched();
                Request();
                break;
            case AdAttemptResult.NoConnection or AdAttemptResult.NoConnectionWithFill:
                Log.Info(LogTag, result == AdAttemptResult.NoConnection ? "No internet connection" : "Ad is ready but no internet connection");
                stats.NoConnectionCount++;
                PenaltyManager.RegisterInterstitialMissed();
                break;
            case AdAttemptResult.LowEcpm:
                Log.Info(LogTag, "Ecpm is lower than expected");
                stats.LowEcpmCount++;
                break;
            case AdAttemptResult.Cooldown:
                Log.Info(LogTag, "Cooldown is not passed yet");
                stats.CooldownCount++;
                break;
            case AdAttemptResult.LowLevel:
                Log.Info(LogTag, "User level is lower than expected");
                stats.LowLevelCount++;
                break;
            default:
                Log.Info(LogTag, $"Not shown: {result}");
                break;
        }
    }
}
