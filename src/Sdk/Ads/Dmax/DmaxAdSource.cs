/*
 * Loads, compares and shows fullscreen ads from a regular and a bid floor ad unit of one format.
 * RequestInternal may start a load at both, OnLoaded stores what each is worth, ShowInternal picks
 * one, and OnDisplayed or OnDisplayFailed forgets its worth. Outcomes go on through Reports, with
 * a flag that tells whether the regular unit was meant. Loads must be followed while requests run,
 * because only OnLoaded and OnLoadFailed clear the requesting flags.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Two places side by side: the regular one, which takes part in the price flow, and one for dearer ads, which is asked less often.
/// The ad that brings more is shown.
/// </summary>
class DmaxAdSource : FullscreenAdSource, IMaxListener
{
    /// <summary>So many loads of the regular place that the dearer one is due in any case.</summary>
    const int MAIN_REQUEST_COUNT_FORCE_BID_FLOOR = int.MaxValue / 2;

    readonly PreBid _preBid;
    string _mainAdUnitId = "";
    /// <summary>
    /// Worth of one view, not of a thousand; 0 means that no usable ad is known.
    /// </summary>
    double _mainLoadedAdRevenue;
    double _bidFloorLoadedAdRevenue;
    bool _mainIsRequesting;
    bool _bidFloorIsRequesting;

    /// <summary>Loads of the regular place since the dearer one was last asked.</summary>
    int _mainAdUnitRequestCount = MAIN_REQUEST_COUNT_FORCE_BID_FLOOR;

    public DmaxAdSource(MaxFormat format, PreBid preBid, string bidFloorUnit)
    {
        (Format, _preBid, BidFloorAdUnitId) = (format, preBid, bidFloorUnit);
        // Comes first, since it sets the regular unit that the checks below ask about.
        RefreshAdUnitIds();
        // Another manager may have had them loaded.
        if (format.IsReady(_mainAdUnitId))
            OnMainLoaded(_mainLoadedAdRevenue = KnownRevenue(_mainAdUnitId));
        if (format.IsReady(BidFloorAdUnitId))
            _bidFloorLoadedAdRevenue = KnownRevenue(BidFloorAdUnitId);
    }

    public override bool InitializedInternal => Format.Network.IsInitialized;

    public override bool HasActiveRequest => _mainIsRequesting || _bidFloorIsRequesting;

    /// <summary>
    /// IsReadyInternal runs first and clears the worth of an ad that is gone. With a regular ad at
    /// 0.004 and a lost bid floor ad at 0.010 this gives 4, not 10.
    /// </summary>
    public override double LoadedAdEcpm => IsReadyInternal ? Math.Max(_mainLoadedAdRevenue, _bidFloorLoadedAdRevenue) * 1000 : 0;

    public override bool IsReadyInternal
    {
        // Reading this also changes state: it sets the worth of each unit that is not ready to 0.
        get
        {
            var (isMainReady, isBidFloorReady) = (Format.IsReady(_mainAdUnitId), Format.IsReady(BidFloorAdUnitId));
            if (!isMainReady)
                _mainLoadedAdRevenue = 0;
            if (!isBidFloorReady)
                _bidFloorLoadedAdRevenue = 0;
            return isMainReady || isBidFloorReady;
        }
    }

    protected virtual string Name => "Dmax";

    protected MaxFormat Format { get; }

    protected string BidFloorAdUnitId { get; }

    /// <summary>Whether enough is known to ask the dearer place.</summary>
    protected virtual bool CanRequestBidFloor => true;

    string LogTag => Format.AdType == AdType.Rewarded ? Tag.RWD : Tag.INT;

    public override void SetInitializationEventInternal(Action onInitialized) => Format.Network.Initialized += onInitialized;

    public override void RefreshAdUnitIds()
    {
        _mainAdUnitId = Format.AdType == AdType.Rewarded ? QuasselData.GetApplovinRewardedAdUnit() : QuasselData.GetApplovinInterstitialAdUnit();
        _preBid.Ask(Format.AdType, _mainAdUnitId);
    }

    public override void SetRequestEventsInternal() => Format.FollowLoads(this);

    public override void UnsetRequestEventsInternal() => Format.UnfollowLoads(this);

    public override void SetEventsInternal() => Format.FollowAds(this);

    public override void UnsetEventsInternal() => Format.UnfollowAds(this);

    public override bool RequestInternal()
    {
        // Comes before the regular load because it may reset the count. With a threshold of 3, the
        // regular load that follows a reset counts as 1, two more make 3, and the request after
        // those asks the bid floor unit again.
        var isRequested = RequestBidFloor();
        if (_mainIsRequesting || Format.IsReady(_mainAdUnitId))
            return isRequested;
        // Set before Load, so that an answer arriving within that call clears the flag instead of
        // being overwritten.
        _mainIsRequesting = true;
        _mainLoadedAdRevenue = 0;
        // Goes on rising while the bid floor unit is ready or may not be asked. Starting at half
        // of int.MaxValue leaves about a billion steps before an overflow.
        _mainAdUnitRequestCount++;
        Format.Load(_mainAdUnitId);
        Log.Info(LogTag, $"[{Name}] Requesting Main ({_mainAdUnitId}); mainRequestCount={_mainAdUnitRequestCount}");
        return true;
    }

    public override void ShowInternal()
    {
        // Equal worth goes to the regular unit, and a regular ad that is not ready loses whatever
        // its stored worth. Read IsReadyInternal before calling this, since it clears the worth of
        // a bid floor ad that is gone, which could win here otherwise.
        var isBidFloor = _bidFloorLoadedAdRevenue > _mainLoadedAdRevenue || !Format.IsReady(_mainAdUnitId);
        var unit = isBidFloor ? BidFloorAdUnitId : _mainAdUnitId;
        Log.Info(
            LogTag,
            $"[{Name}] Showing {(isBidFloor ? "BidFloor" : "Main")} ({unit}); mainRev={_mainLoadedAdRevenue}, bidFloorRev={_bidFloorLoadedAdRevenue}");
        Format.Show(unit);
    }

    /// <summary>
    /// Only the regular unit gets the flow's ceiling and floor.
    /// </summary>
    public override void SetCeilingInternal(double ceiling) => Format.SetPrice(_mainAdUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling);

    public override void SetFloorInternal(double floor) => Format.SetPrice(_mainAdUnitId, MaxAdManager.PRICE_FLOOR_KEY, floor);

    public void OnLoaded(AdInfo info)
    {
        if (info.AdUnitId == BidFloorAdUnitId)
        {
            // After a fill the unit is due again as soon as this ad is used up, without waiting
            // for the threshold.
            _mainAdUnitRequestCount = MAIN_REQUEST_COUNT_FORCE_BID_FLOOR;
            _bidFloorIsRequesting = false;
            _bidFloorLoadedAdRevenue = info.Worth;
        }
        else if (info.AdUnitId == _mainAdUnitId)
        {
            _mainIsRequesting = false;
            OnMainLoaded(_mainLoadedAdRevenue = info.Worth);
        }
        Log.Info(LogTag, $"[{Name}] {NameOf(info.AdUnitId)} loaded ({info.AdUnitId}); revenue={info.Revenue}, network={info.NetworkName}");
        Reports.OnLoaded(info, IsMain(info.AdUnitId), Name + " mediation");
    }

    public void OnLoadFailed(string adUnit, string reason)
    {
        // The count stays as it is, so after a failure the unit waits until enough regular loads
        // have been made.
        if (adUnit == BidFloorAdUnitId)
            _bidFloorIsRequesting = false;
        else if (adUnit == _mainAdUnitId)
            _mainIsRequesting = false;
        Log.Info(LogTag, $"[{Name}] {NameOf(adUnit)} failed to load ({adUnit}): {reason}");
        Reports.OnFailedToLoad(IsMain(adUnit), $"{adUnit} {reason}");
    }

    public void OnDisplayed(AdInfo info)
    {
        // Cleared before the reports go out, so a listener that reads LoadedAdEcpm meanwhile does
        // not count the ad now on screen.
        ForgetRevenue(info.AdUnitId);
        Reports.OnShown(info.AdUnitId, IsMain(info.AdUnitId), info.NetworkName);
        // Turned into a price for a thousand views: 0.003 becomes about 3, and an unknown revenue
        // counts as 0.
        Reports.OnImpressionTracked((float)((info.Revenue ?? 0) * 1000));
    }

    public void OnDisplayFailed(AdInfo info, string reason)
    {
        ForgetRevenue(info.AdUnitId);
        Reports.OnFailedToPlay(info.AdUnitId, IsMain(info.AdUnitId), $"{info.AdUnitId} {info.NetworkName} {reason}");
    }

    public void OnClicked(AdInfo info) => Reports.OnClicked(info);

    public void OnHidden(AdInfo info) => Reports.OnDismissed(info.NetworkName);

    public void OnRewardReceived(AdInfo info) => Reports.OnReceivedReward();

    /// <summary>Sets what the dearer place must bring; returns what the log should say about it.</summary>
    protected virtual string PrepareBidFloor() => "";

    /// <summary>
    /// Gets the worth of one view. It can run from the base constructor, before the body of a
    /// subclass's constructor, so an override must not rely on what that body sets.
    /// </summary>
    protected virtual void OnMainLoaded(double revenue)
    {
    }

    bool RequestBidFloor()
    {
        var threshold = Ads.MediationConfig.DoubleAdUnitRequestThreshold;
        // Asks only when the count has reached the threshold, no load is running, no ad is waiting
        // and the subclass agrees. A refusal changes nothing, so the next request tries again.
        if (_mainAdUnitRequestCount < threshold || _bidFloorIsRequesting || Format.IsReady(BidFloorAdUnitId) || !CanRequestBidFloor)
            return false;
        _bidFloorIsRequesting = true;
        _bidFloorLoadedAdRevenue = 0;
        _mainAdUnitRequestCount = 0;
        // Must come before Load, so that the price it sets can apply to this request.
        var details = PrepareBidFloor();
        Format.Load(BidFloorAdUnitId);
        Log.Info(LogTag, $"[{Name}] Requesting BidFloor ({BidFloorAdUnitId}); threshold={threshold}{details}");
        return true;
    }

    double KnownRevenue(string adUnit)
    {
        // Both branches fill the same variable. Whether the unit was found is ignored, so for an
        // unknown one the registry's out value is taken as it is.
        _ = Format.AdType == AdType.Rewarded
            ? MaxRevenueRegistry.TryGetRewardedRevenue(adUnit, out var revenue)
            : MaxRevenueRegistry.TryGetInterstitialRevenue(adUnit, out revenue);
        return revenue;
    }

    /// <summary>
    /// If both units had the same id it would count as the bid floor unit, in line with the order
    /// of the checks elsewhere.
    /// </summary>
    bool IsMain(string adUnit) => adUnit == _mainAdUnitId && adUnit != BidFloorAdUnitId;

    string NameOf(string adUnit) => adUnit == BidFloorAdUnitId ? "BidFloor" : adUnit == _mainAdUnitId ? "Main" : "Unknown";

    void ForgetRevenue(string adUnit)
    {
        if (adUnit == BidFloorAdUnitId)
            _bidFloorLoadedAdRevenue = 0;
        else if (adUnit == _mainAdUnitId)
            _mainLoadedAdRevenue = 0;
    }
}
