using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Trellan.Overlay;
using Tervin.Trellan.StandIns;

namespace Velk.Desktop;

/// <summary>What this game tells the SDK about itself.</summary>
static class SdkSettings
{
    public static void Register()
    {
        Resources.Register(nameof(ResourceData), new ResourceData
        {
            BuildStore = Store.PlayStore,
            Environment = ProjectEnvironment.Prod,
            Canvas = OverlayTemplates.Canvas,
            LoadingBlocker = OverlayTemplates.LoadingBlocker,
            SafeArea = BottomStripTemplates.Room,
            BannerArea = BottomStripTemplates.Ground,
        });
        Resources.Register(nameof(QuasselData), new QuasselData
        {
            PublisherName = "Tervin",
            ApplicationName = "Velk",
            // The places at the test network.
            ApplovinAndroidBannerAdUnitId = "banner",
            ApplovinAndroidInterstitialAdUnitId = "interstitial",
            ApplovinAndroidRewardedAdUnitId = "rewarded",
        });
        AdNetwork.Screen = new AdScreen();
        Resources.Register(nameof(DeveloperData), new DeveloperData { NetworkTimeServers = ["0.pool.ntp.org", "1.pool.ntp.org", "2.pool.ntp.org"] });
    }
}
