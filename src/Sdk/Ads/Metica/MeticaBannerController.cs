/*
 * Routes banner creation and loading through the MeticaSdk while the base class keeps the rest of
 * the banner's course. Payments come by their own event, which is subscribed and unsubscribed
 * along with the base events. The flow is off, and a price ceiling has no effect.
 */
using Tervin.Engine;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>Banners that the service has chosen, always in the middle.</summary>
sealed class MeticaBannerController(MeticaSdk sdk, PreBid preBid) : MaxBannerController(sdk, preBid)
{
    protected override bool FlowSupported => false;

    protected override void SetEventsInternal()
    {
        base.SetEventsInternal();
        sdk.Banner.RevenuePaid += OnRevenuePaid;
    }

    protected override void UnsetEventsInternal()
    {
        base.UnsetEventsInternal();
        sdk.Banner.RevenuePaid -= OnRevenuePaid;
    }

    protected override void CreateInternal() => sdk.CreateBanner(AdUnitId, App.Version);

    protected override void LoadInternal() => sdk.LoadBanner(AdUnitId);

    protected override void SetCeilingInternal(double ceiling)
    {
    }

    /// <summary>
    /// Passes the load on with this service's name and the flow marked as off.
    /// </summary>
    protected override void OnLoaded(AdInfo info) => OnLoaded(info, FlowSupported, "Metica mediation");

    /// <summary>
    /// Reports on the main thread, with the worth of one view times 1000; a payment without details
    /// gives 0 for both revenue and latency.
    /// </summary>
    void OnRevenuePaid(AdInfo? info) =>
        MainThreadDispatcher.Enqueue(() => OnImpressionTracked((float)((info?.Worth ?? 0) * 1000), info?.LatencyMillis ?? 0));
}
