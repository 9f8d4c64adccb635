/*
 * Starts the ad network once for the program and builds the controllers for banners, interstitials
 * and rewarded videos on it. The interpreters, the PreBid and the flag that the network was
 * started are static, so this class and its subclasses share them. The first manager to call
 * InitializeSDK configures and starts the network; one that comes later runs only PostInitialize.
 * Subclasses change the start through InitializeSDKInternal and add their own needs in
 * PostInitialize.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Serves all kinds of ads from one network. Other managers use the same network in their own way: whoever comes first starts it.</summary>
class MaxAdManager : BaseAdManager
{
    /// <summary>The names under which a place at the network is told the price of its next ads.</summary>
    public const string PRICE_CEILING_KEY = "mCv4b";
    public const string PRICE_FLOOR_KEY = "jC7Fp";

    static BaseMaxInterpreter? _instance;
    static BaseAmazonInterpreter? _amazonInstance;
    static PreBid? _preBid;
    static bool _maxInitInvoked;

    /// <summary>
    /// The four are cleared together, because the PreBid holds both interpreters and would
    /// otherwise keep the old ones. The next access builds new instances, and the next start goes
    /// through the whole setup.
    /// </summary>
    static MaxAdManager() => App.Ended += static () =>
    {
        _instance = null;
        _amazonInstance = null;
        _preBid = null;
        _maxInitInvoked = false;
    };

    protected static BaseMaxInterpreter Instance => _instance ??= MaxReflectionHelper.GetServiceInstance<BaseMaxInterpreter>();

    protected static BaseAmazonInterpreter AmazonInstance =>
        _amazonInstance ??= MediationModuleReflectionHelper.GetServiceInstance<BaseAmazonInterpreter>();

    protected static PreBid PreBid => _preBid ??= new PreBid(AmazonInstance, Instance);

    public sealed override void InitializeSDK()
    {
        if (InitInvoked)
            return;
        InitInvoked = true;
        // Another manager has started the network, so the key, the consent and the start itself
        // must not be repeated.
        if (_maxInitInvoked)
        {
            PostInitialize();
            return;
        }
        _maxInitInvoked = true;
        MaxRevenueRegistry.Initialize(Instance);
        GdprManager.FollowConsent(Instance.SetHasUserConsent);
        // The key has to be known before InitializeSDKInternal starts the network.
        Instance.SetSdkKey(QuasselData.GetApplovinSDKKey());
        InitializeSDKInternal();
        Instance.SetMuted(RemoteConfigManager.GetBoolValue("QZL_max_ads_muted", true));
        Instance.SetExtraParameter("enable_autorotate_crash_fix", "true");
        if (SuperUser.IsActive())
        {
            Instance.SetCreativeDebuggerEnabled(true);
            Instance.SetVerboseLogging(true);
        }
        PostInitialize();
        MaxRevenueReport.Follow(Instance);
        // A null or empty id does not match the pattern, and then nothing is initialized here.
        if (QuasselData.GetAmazonAppId() is { Length: > 0 } key)
            Core.Internal.Initializer.Try(() => AmazonInstance.Initialize(key));
        Log.InfoSilent(Tag.ADS, "Max SDK is initialized.");
    }

    public override bool ActivateBannerComponent()
    {
        BannerComponent = new MaxBannerController(Instance, PreBid);
        return true;
    }

    public override bool ActivateInterstitialComponent()
    {
        InterstitialComponent = new MaxInterstitialController(Instance, PreBid);
        return true;
    }

    public override bool ActivateRewardedVideoComponent()
    {
        RewardedVideoComponent = new MaxRewardedController(Instance, PreBid);
        return true;
    }

    public sealed override void OpenTestPanel(Action<string> refused) => Instance.OpenTestPanel(refused);

    /// <summary>Starts the network.</summary>
    protected virtual void InitializeSDKInternal() => Instance.InitializeSdk();

    /// <summary>Tells the network what this manager needs, whoever has started it.</summary>
    protected virtual void PostInitialize()
    {
    }
}
