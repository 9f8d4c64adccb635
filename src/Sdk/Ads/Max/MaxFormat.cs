/*
 * Lets its users handle interstitials and rewarded videos alike. The ad type is compared once, at
 * construction, and the result picks the network's method and set of events for each operation;
 * any type but Rewarded is treated as an interstitial. Loads and ads on the screen are followed
 * separately, so a listener can hear one without the other.
 */
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>One of the network's two kinds of full-screen ads, which it knows under different names.</summary>
sealed class MaxFormat(BaseMaxInterpreter network, AdType adType)
{
    readonly bool _isRewarded = adType == AdType.Rewarded;

    public AdType AdType => adType;

    public BaseMaxInterpreter Network => network;

    public AdEvents Events => _isRewarded ? network.Rewarded : network.Interstitial;

    public void FollowLoads(IMaxListener listener)
    {
        Events.Loaded += listener.OnLoaded;
        Events.LoadFailed += listener.OnLoadFailed;
    }

    /// <summary>
    /// Handlers are matched by listener and method, so this needs the same listener that was given
    /// to FollowLoads. One that was added twice has to be removed twice.
    /// </summary>
    public void UnfollowLoads(IMaxListener listener)
    {
        Events.Loaded -= listener.OnLoaded;
        Events.LoadFailed -= listener.OnLoadFailed;
    }

    /// <summary>
    /// The reward is followed for interstitials too; the set of events is the same, and it is up to
    /// the network whether one comes.
    /// </summary>
    public void FollowAds(IMaxListener listener)
    {
        Events.Displayed += listener.OnDisplayed;
        Events.DisplayFailed += listener.OnDisplayFailed;
        Events.Clicked += listener.OnClicked;
        Events.Hidden += listener.OnHidden;
        Events.RewardReceived += listener.OnRewardReceived;
    }

    public void UnfollowAds(IMaxListener listener)
    {
        Events.Displayed -= listener.OnDisplayed;
        Events.DisplayFailed -= listener.OnDisplayFailed;
        Events.Clicked -= listener.OnClicked;
        Events.Hidden -= listener.OnHidden;
        Events.RewardReceived -= listener.OnRewardReceived;
    }

    public bool IsReady(string adUnit) => _isRewarded ? network.IsRewardedAdReady(adUnit) : network.IsInterstitialReady(adUnit);

    public void Load(string adUnit)
    {
        if (_isRewarded)
            network.LoadRewardedAd(adUnit);
        else
            network.LoadInterstitial(adUnit);
    }

    public void Show(string adUnit)
    {
        // The program's version is passed as the placement, for both kinds.
        if (_isRewarded)
            network.ShowRewardedAd(adUnit, App.Version);
        else
            network.ShowInterstitial(adUnit, App.Version);
    }

    /// <summary>Tells a place the price of its next ads, for a thousand views.</summary>
    public void SetPrice(string adUnit, string key, double ecpm)
    {
        // Written with a point in any culture, so 2.5 is sent as "2.5"; MaxInterpreterLocal reads
        // it back in the same way.
        var value = ecpm.ToString(CultureInfo.InvariantCulture);
        if (_isRewarded)
            network.SetRewardedAdExtraParameter(adUnit, key, value);
        else
            network.SetInterstitialExtraParameter(adUnit, key, value);
    }
}
