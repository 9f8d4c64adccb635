/*
 * Carries out on the network what the base class decides about one banner place. The constructor
 * picks the place id, and each later call to the network names the place by it. SetEventsInternal
 * and UnsetEventsInternal add and remove the same handlers, so a change to one needs the same
 * change in the other. A loaded banner is reported first as loaded and then as a view with its
 * price.
 */
using System;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Banners of the network, which brings a new one every few seconds by itself.</summary>
class MaxBannerController : BaseBannerController
{
    readonly BaseMaxInterpreter _instance;
    readonly PreBid _preBid;

    public MaxBannerController(BaseMaxInterpreter instance, PreBid preBid)
    {
        (_instance, _preBid) = (instance, preBid);
        // Comes after the fields are set, because it uses _preBid.
        RefreshAdUnitIds();
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    protected virtual bool FlowSupported => true;

    protected string AdUnitId { get; private set; } = "";

    public sealed override void RefreshAdUnitIds()
    {
        AdUnitId = Ads.BannerMultipleMediation ? QuasselData.GetApplovinBannerMultiMediationAdUnit() : QuasselData.GetApplovinBannerAdUnit();
        _preBid.Ask(AdType.Banner, AdUnitId);
    }

    protected override void SetInitializationEventInternal(Action onInitialized) => _instance.Initialized += onInitialized;

    protected override void SetEventsInternal()
    {
        _instance.Banner.Loaded += OnLoaded;
        _instance.Banner.LoadFailed += OnLoadFailed;
        _instance.Banner.Clicked += OnClicked;
        _instance.Banner.Expanded += OnExpanded;
        _instance.Banner.Collapsed += OnCollapsed;
    }

    protected override void UnsetEventsInternal()
    {
        _instance.Banner.Loaded -= OnLoaded;
        _instance.Banner.LoadFailed -= OnLoadFailed;
        _instance.Banner.Clicked -= OnClicked;
        _instance.Banner.Expanded -= OnExpanded;
        _instance.Banner.Collapsed -= OnCollapsed;
    }

    protected virtual void OnLoaded(AdInfo info)
    {
        OnLoaded(info, FlowSupported, "Max mediation");
        // Loading counts as the view here. A Worth of 0.0005 is reported as 0.5 for a thousand.
        OnImpressionTracked((float)(info.Worth * 1000), info.LatencyMillis);
    }

    protected override void CreateInternal()
    {
        // Without a shift the network places the banner itself; any other range needs a computed
        // position.
        if (BannerConfig.BannerShiftRange == 0)
            _instance.CreateBanner(AdUnitId, App.Version);
        else
            CreateShifted();
        _instance.SetBannerExtraParameter(AdUnitId, "adaptive_banner", BannerConfig.AdaptiveBanner ? "true" : "false");
    }

    protected override void DestroyInternal() => _instance.DestroyBanner(AdUnitId);

    // Meanwhile the network must not load one by itself.
    protected override void LoadInternal()
    {
        SetManualFlow(true);
        _instance.LoadBanner(AdUnitId);
        // Handed back right after the call, without waiting for the result, so the network's own
        // refreshing goes on.
        SetManualFlow(false);
    }

    protected override void ShowInternal() => _instance.ShowBanner(AdUnitId);

    protected override void HideInternal() => _instance.HideBanner(AdUnitId);

    /// <summary>
    /// The invariant culture keeps 1.5 from being sent as 1,5 on a device whose language writes it
    /// so.
    /// </summary>
    protected override void SetCeilingInternal(double ceiling) =>
        _instance.SetBannerExtraParameter(AdUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling.ToString(CultureInfo.InvariantCulture));

    protected override void SetRefreshRateInternal(int refreshRate) =>
        _instance.SetBannerExtraParameter(AdUnitId, "ad_refresh_seconds", refreshRate.ToString(CultureInfo.InvariantCulture));

    void OnLoadFailed(string adUnit, string reason) => OnFailedToLoad(FlowSupported, reason);

    void CreateShifted()
    {
        // Pixels become canvas units here: 1080 pixels at a scale of 3 give 360.
        var room = NativeData.SafeArea.Size / Screen.Scale;
        // An adaptive banner fills the width and keeps its proportions: a Size of 320 by 50 in a
        // room 360 wide grows by 1.125 to 360 by 56.25. Others have a fixed size for tablet or
        // phone.
        var size = BannerConfig.AdaptiveBanner ? Size * (room.X / Size.X) : NativeData.IsTablet ? new Vector2(728, 90) : new Vector2(320, 50);
        var range = BannerConfig.BannerShiftRange;
        // Next leaves out its upper bound, so the added 1 lets both ends occur. The range is in
        // pixels and must be above zero: 30 at a scale of 3 gives a shift from -10 to 10.
        var shift = MathF.Round(Random.Shared.Next(-range, range + 1) / Screen.Scale);
        _instance.SetBannerWidth(AdUnitId, (int)MathF.Round(size.X));
        // Half of the free width centres the banner: 360 less 320 gives 20, and a shift of -10
        // makes it 10. The height is taken off so that it rests on the lower edge.
        _instance.CreateBanner(AdUnitId, (room.X - size.X) / 2 + shift, room.Y - size.Y, App.Version);
    }

    void SetManualFlow(bool enabled)
    {
        // Both keys follow the flag while auto refresh takes its opposite, so the three have to
        // change together.
        foreach (var key in (string[])["disable_auto_retries", "disable_precache"])
            _instance.SetBannerExtraParameter(AdUnitId, key, enabled ? "true" : "false");
        _instance.SetBannerAutoRefresh(AdUnitId, !enabled);
    }
}
