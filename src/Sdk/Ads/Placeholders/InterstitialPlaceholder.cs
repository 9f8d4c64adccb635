/*
 * Takes the place of an interstitial controller and refuses each request. Subclasses supply
 * Reason, which goes to both the caller and analytics, and Explanation, which goes to the log.
 * Show is the only path that records an attempt; CanShow just returns the reason.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Stands where there are no interstitials, and answers at once with the reason.</summary>
class InterstitialPlaceholder : IInterstitialController, IAdComponent
{
    public bool IsReady => false;

    /// <summary>
    /// There is no impression here to count from, so the clock's own reading is given.
    /// </summary>
    public float TimeSinceLastImpression => (float)Clock.RealTime;

    public double LoadedAdEcpm => 0;

    protected virtual AdAttemptResult Reason => AdAttemptResult.NotReady;

    protected virtual string Explanation => "Component is not initialized";

    public AdAttemptResult CanShow(AdConditionModifier? modifier = null) => Reason;

    public void Show(ScreenInternal screen, string reason, Action<AdAttemptResult>? callback = null, AdConditionModifier? modifier = null)
    {
        Explain();
        Analytics.LogInterAdAttemptEvent(AdType.Inter, screen.Name, reason, Reason);
        OnRefused();
        // Runs before Show returns, and after the attempt is logged and OnRefused has done its
        // counting.
        callback.SafeInvoke(Reason);
    }

    public void SkipNextBgInter(bool skip) => Explain();

    public void SetBGInterScreenActive(bool isActive) => Explain();

    public void Activate() => Log.Info(Tag.INT, "Component can not be activated");

    public void Deactivate() => Log.Info(Tag.INT, "Component is already inactive");

    protected virtual void OnRefused()
    {
    }

    void Explain() => Log.Info(Tag.INT, Explanation);
}
