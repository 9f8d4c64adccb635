/*
 * Joins the base controller to a MaxAdSource for interstitials and adds one network setting once
 * initialization is reported.
 */
namespace Tervin.Quassel.Monetization.Max;

/// <summary>Interstitials of the network.</summary>
sealed class MaxInterstitialController : BaseInterstitialController
{
    readonly BaseMaxInterpreter _instance;
    readonly MaxAdSource _source;

    public MaxInterstitialController(BaseMaxInterpreter instance, PreBid preBid) : this(instance, new MaxAdSource(new MaxFormat(instance, AdType.Inter), preBid))
    {
    }

    /// <summary>
    /// Takes a finished source, so that the base class and _source share the same one.
    /// </summary>
    MaxInterstitialController(BaseMaxInterpreter instance, MaxAdSource source) : base(source) => (_instance, _source) = (instance, source);

    protected override void OnInitialized()
    {
        base.OnInitialized();
        // The id is passed as it stands at this moment; a later refresh does not repeat the call.
        if (FullscreenAdConfig.InterstitialConfig.DisableB2B)
            _instance.SetExtraParameter("disable_b2b_ad_unit_ids", _source.AdUnitId);
    }
}
