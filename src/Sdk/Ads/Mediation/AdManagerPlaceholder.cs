/*
 * Fills each kind of ad with a plain placeholder, so that callers get a component to talk to
 * without a network behind it. The slots of the base class call the Activate methods, which
 * install the placeholder and report success. InitializeSDK logs once and starts nothing.
 */
using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization;

/// <summary>Serves where there is no network, or none yet.</summary>
sealed class AdManagerPlaceholder : BaseAdManager
{
    public override void InitializeSDK()
    {
        if (InitInvoked)
            return;
        InitInvoked = true;
        Log.Info(Tag.ADS, "Ad manager placeholder initialized.");
    }

    public override bool ActivateBannerComponent()
    {
        BannerComponent = new BannerPlaceholder();
        return true;
    }

    public override bool ActivateInterstitialComponent()
    {
        InterstitialComponent = new InterstitialPlaceholder();
        return true;
    }

    public override bool ActivateRewardedVideoComponent()
    {
        RewardedVideoComponent = new RewardedPlaceholder();
        return true;
    }

    public override void OpenTestPanel(Action<string> refused) => refused("No network serves ads");
}
