/*
 * Adapts the network's ad source to a service that does its own pricing: the flow is off, and
 * ceilings and floors are accepted but ignored. Showing an ad and being paid for it are reported
 * apart, the latter through RevenuePaid.
 */
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>What the service chooses for one place. It sets its own prices.</summary>
sealed class MeticaAdSource(MaxFormat network, PreBid preBid) : MaxAdSource(network, preBid)
{
    protected override bool FlowSupported => false;

    protected override string Mediation => "Metica mediation";

    public override void SetEventsInternal()
    {
        base.SetEventsInternal();
        // Must be paired with UnsetEventsInternal, or a payment would be counted once for each
        // subscription.
        Format.Events.RevenuePaid += OnRevenuePaid;
    }

    public override void UnsetEventsInternal()
    {
        base.UnsetEventsInternal();
        Format.Events.RevenuePaid -= OnRevenuePaid;
    }

    public override void SetCeilingInternal(double ceiling)
    {
    }

    public override void SetFloorInternal(double floor)
    {
    }

    // The money is told of separately.
    public override void OnDisplayed(AdInfo info) => Reports.OnShown(info.AdUnitId, FlowSupported, info.NetworkName);

    /// <summary>
    /// Revenue is for one view and the report takes it per thousand: 0.004 dollars becomes 4.
    /// Missing details count as 0.
    /// </summary>
    void OnRevenuePaid(AdInfo? info) => MainThreadDispatcher.Enqueue(() => Reports.OnImpressionTracked((float)((info?.Worth ?? 0) * 1000)));
}
