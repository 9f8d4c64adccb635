using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Two places of which the second must bring more than the best of the first one's latest ads. How much more falls with each attempt. What
/// those have brought is remembered for the next start.
/// </summary>
sealed class DxmaxAdSource(MaxFormat format, PreBid preBid, string bidFloorUnit) : DmaxAdSource(format, preBid, bidFloorUnit)
{
    const string LAST_AD_REVENUES_KEY = "QZL.Dxmax.LastRevs.";

    readonly string _key = LAST_AD_REVENUES_KEY + (format.AdType == AdType.Rewarded ? "Rwd" : "Int");
    List<double>? _mainLastAdRevenues;
    int _bidFloorTotalRequestCount;

    protected override string Name => "Dxmax";

    protected override bool CanRequestBidFloor => MainLastAdRevenues.Count > 0;

    List<double> MainLastAdRevenues => _mainLastAdRevenues ??= QuasselJson.DeserializeOrDefault<List<double>>(Preferences.GetText(_key, "[]")) ?? [];

    public override void SetFloorInternal(double floor) => Format.SetPrice(BidFloorAdUnitId, MaxAdManager.PRICE_FLOOR_KEY, floor);

    protected override string PrepareBidFloor()
    {
        var floor = MainLastAdRevenues.Max() * 1000 * Ads.MediationConfig.MultiplierAfter(_bidFloorTotalRequestCount++);
        SetFloorInternal(floor);
        return $"; floor={floor / 1000}; prevRevs={QuasselJson.Serialize(MainLastAdRevenues)}";
    }

    protected override void OnMainLoaded(double revenue)
    {
        MainLastAdRevenues.Add(revenue);
        var window = Math.Max(1, Ads.MediationConfig.DoubleAdUnitComparisonWindow);
        if (MainLastAdRevenues.Count > window)
            MainLastAdRevenues.RemoveRange(0, MainLastAdRevenues.Count - window);
        Preferences.Set(_key, QuasselJson.Serialize(MainLastAdRevenues));
    }
}
