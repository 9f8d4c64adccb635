using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Dialogs;
using Tervin.Platform.Help;
using Tervin.Platform.Notices;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Dialogs;
using Tervin.Trellan.Overlay;
using Tervin.Trellan.Overlay.Admin;
using Tervin.Trellan.StandIns;

namespace Velk.Desktop;

/// <summary>What this game tells the SDK about itself.</summary>
static class SdkSettings
{
    public static void Register()
    {
        RegisterScreens();
        RegisterGame();
        SetPrices();
        Resources.Register(nameof(CloudPrefsConfig), GameKeys.CreateCloudConfig());
        CloudFolder.Measure = static texts => texts.TryGetValue(UserDataSynchronizer.DataKey, out var journey) ? GameKeys.MeasureDeeds(journey) : 0;
        Resources.Register(nameof(DeveloperData), new DeveloperData
        {
            // The first picture and the loading screen.
            LoadingScenes = 2,
            QuickActionURLScheme = "velk://shortcut",
            NetworkTimeServers = ["0.pool.ntp.org", "1.pool.ntp.org", "2.pool.ntp.org"],
        });
    }

    /// <summary>What its own screens look like, and those of whatever stands in for a phone or a vendor.</summary>
    static void RegisterScreens()
    {
        Resources.Register(nameof(ResourceData), new ResourceData
        {
            BuildStore = Store.PlayStore,
            Environment = ProjectEnvironment.Prod,
            Canvas = OverlayTemplates.Canvas,
            LoadingBlocker = OverlayTemplates.LoadingBlocker,
            PrivacyPanel = PrivacyTemplates.Panel,
            PrivacyPopup = PrivacyTemplates.Notice,
            ForceUpdateImmediate = AnnouncementTemplates.Update,
            OstrelPromotionPopup = AnnouncementTemplates.OtherGame,
            AdminPanel = AdminTemplates.Panel,
            AdminPanelButton = AdminTemplates.Button,
            ScreenShotButton = AdminTemplates.ScreenShotButton,
            HeaderArea = AdminTemplates.HeaderArea,
            FaqPanel = GuideTemplates.Guide,
            SafeArea = BottomStripTemplates.Room,
            BannerArea = BottomStripTemplates.Ground,
        });
        Resources.Register("Prefabs/DevelopmentMonitoringPanelPinned", MonitorPage.Pinned);
        AdNetwork.Screen = new AdScreen();
        SystemDialog.Screen = new DialogScreen();
        NoticeCenter.Question = ReminderQuestion.Ask;
        ConsentPlatform.Ask = TestConsent.Open;
    }

    static void RegisterGame()
    {
        Resources.Register(nameof(QuasselData), Milestones.AddTo(new QuasselData
        {
            PublisherName = "Tervin",
            ApplicationName = "Velk",
            // By this name the conditions in content/conditions know the program.
            FirebaseAndroidAppId = "velk",
            // The help service that stands in for one lets everybody in.
            ZendeskURL = HelpService.Address,
            ZendeskAppID = "velk",
            ZendeskClientID = "velk",
            // The places at the test network, for each of the networks as which it appears.
            ApplovinAndroidBannerAdUnitId = "banner",
            ApplovinAndroidInterstitialAdUnitId = "interstitial",
            ApplovinAndroidRewardedAdUnitId = "rewarded",
            ApplovinAndroidInterstitialABTestAdUnitId = "interstitial-dear,interstitial-dearer",
            ApplovinAndroidRewardedABTestAdUnitId = "rewarded-dear,rewarded-dearer",
            ApplovinAndroidInterstitialMultiMediationAdUnitId = "interstitial",
            ApplovinAndroidRewardedMultiMediationAdUnitId = "rewarded",
            AdMobAndroidBannerAdUnitId = "banner",
            AdMobAndroidInterstitialAdUnitId = "interstitial",
            AdMobAndroidRewardedAdUnitId = "rewarded",
            AdMobAndroidInterstitialMultiMediationAdUnitId = "interstitial",
            AdMobAndroidRewardedMultiMediationAdUnitId = "rewarded",
            MeticaAppID = "test",
            MeticaAPIKey = "test",
        }));
        Resources.Register(nameof(ScreenShotData), new ScreenShotData
        {
            LanguageKeys = [Language.English, Language.Spanish, Language.Arabic, Language.German, Language.French],
            LanguageValues = ["57,1,160", "57,1,160", "57,1,160", "57,1,160", "57,1,160"],
        });
    }

    /// <summary>What an advertiser pays the test network for an ad in each of its places, in US dollars.</summary>
    static void SetPrices()
    {
        AdNetwork.SetPrice("banner", 0.0004);
        AdNetwork.SetPrice("interstitial-dear", 0.006);
        AdNetwork.SetPrice("interstitial-dearer", 0.0065);
        AdNetwork.SetPrice("rewarded", 0.012);
        AdNetwork.SetPrice("rewarded-dear", 0.015);
        AdNetwork.SetPrice("rewarded-dearer", 0.016);
    }
}
