using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Serves all kinds of ads from one network, which it starts.</summary>
sealed class MaxAdManager : BaseAdManager
{
    /// <summary>The names under which a place at the network is told the price of its next ads.</summary>
    public const string PRICE_CEILING_KEY = "mCv4b";

    readonly BaseMaxInterpreter _instance = MaxReflectionHelper.GetServiceInstance<BaseMaxInterpreter>();
    readonly BaseAmazonInterpreter _amazonInstance = MediationModuleReflectionHelper.GetServiceInstance<BaseAmazonInterpreter>();
    readonly PreBid _preBid;

    public MaxAdManager() => _preBid = new PreBid(_amazonInstance, _instance);

    public override void InitializeSDK()
    {
        if (InitInvoked)
            return;
        InitInvoked = true;
        MaxRevenueRegistry.Initialize(_instance);
        _instance.SetHasUserConsent(GdprManager.GetStatus() != ConsentStatus.Denied);
        _instance.SetSdkKey(QuasselData.GetApplovinSDKKey());
        _instance.InitializeSdk();
        _instance.SetMuted(RemoteConfigManager.GetBoolValue("QZL_max_ads_muted", true));
        _instance.SetExtraParameter("enable_autorotate_crash_fix", "true");
        if (SuperUser.IsActive())
        {
            _instance.SetCreativeDebuggerEnabled(true);
            _instance.SetVerboseLogging(true);
        }
        MaxRevenueReport.Follow(_instance);
        if (QuasselData.GetAmazonAppId() is { Length: > 0 } key)
            Core.Internal.Initializer.Try(() => _amazonInstance.Initialize(key));
        Log.InfoSilent(Tag.ADS, "Max SDK is initialized.");
    }

    public override bool ActivateBannerComponent()
    {
        BannerComponent = new MaxBannerController(_instance, _preBid);
        return true;
    }

    public override bool ActivateInterstitialComponent()
    {
        InterstitialComponent = new MaxInterstitialController(_instance, _preBid);
        return true;
    }

    public override bool ActivateRewardedVideoComponent()
    {
        RewardedVideoComponent = new MaxRewardedController(_instance, _preBid);
        return true;
    }

    public override void OpenTestPanel() => _instance.OpenTestPanel();
}
