/*
 * Decides when the card for another game appears and where its button leads. Init reads the remote
 * config and hooks up to two occasions: the unloading of the last loading scene, and the dismissal
 * of an interstitial ad. Each handler keeps its own pace in Preferences and then calls Show, which
 * counts the showing, opens the card and reports it. _linkType is shared: Show sets it, and Report
 * and RedirectToStore read it later.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Promotes another game of the house, in one store only: after some starts, and after an ad once the player has come further.</summary>
public static class OstrelPromotionManager
{
    const string OSTREL_PROMOTION_KEY = "QZL_ostrel_promotion_config";
    const string COLD_OPEN_COUNT_KEY = "QZL.OstrelPromotion.ColdOpenCount";
    const string COLD_START_SHOW_COUNT_KEY = "QZL.OstrelPromotion.ColdStartShowCount";
    const string AFTER_AD_SHOW_COUNT_KEY = "QZL.OstrelPromotion.AfterAdShowCount";
    const string LAST_SHOWN_LEVEL_KEY = "QZL.OstrelPromotion.LastShownLevel";

    static OstrelPromotionConfig _config = new();
    static SceneObject? _popupInstance;
    static OstrelPromotionLinkType _linkType;

    static OstrelPromotionManager() => App.Ended += static () => (_config, _popupInstance) = (new(), null);

    public static void ClosePopup()
    {
        if (_popupInstance.Exists())
            UIElements.Close(_popupInstance);
        _popupInstance = null;
    }

    /// <summary>Opens the other game's page; the card stays.</summary>
    public static void RedirectToStore()
    {
        if (_config.affiliateLinks is not { Count: > 0 } links)
            return;
        Report("ostrel_promotion_clicked");
        // The type's number is the index of its link: AfterAd, 1, takes the second link, or the
        // first if the list has only one.
        Computer.OpenUrl(links[(int)_linkType < links.Count ? (int)_linkType : 0]);
    }

    internal static void Init()
    {
        if (ResourceData.GetStore() != Store.AppStore)
            return;
        var config = RemoteConfigManager.GetJsonClass(OSTREL_PROMOTION_KEY, new OstrelPromotionConfig(), QuasselJson.BINDING_FLAGS);
        if (!config.isActive)
            return;
        // Kept only when active, so otherwise the empty default stays and RedirectToStore finds no
        // links.
        _config = config;
        Log.Info(Tag.CROSSPROMO, "Ostrel Promotion Manager Initialized");
        if (config.coldStartConfig.IsDue(Preferences.GetInt(COLD_START_SHOW_COUNT_KEY), UserData.GetProgress()))
        {
            Scenes.Unloaded += OnColdStart;
            Log.Info(Tag.CROSSPROMO, "Ostrel Promotion Cold Start Hooked");
        }
        if (config.afterAdConfig.IsDue(Preferences.GetInt(AFTER_AD_SHOW_COUNT_KEY), UserData.GetProgress()))
        {
            AdCallbacks.AddPersistentInterstitialAdDismissedListener(OnInterstitialAdDismissed);
            Log.Info(Tag.CROSSPROMO, "Ostrel Promotion After Ad Hooked");
        }
    }

    static void OnColdStart(Scene scene)
    {
        // Scenes count from 0: with two loading scenes the one with index 1 is the last, and its
        // unloading means that loading is over.
        if (scene.BuildIndex != DeveloperData.Instance.LoadingScenes - 1)
            return;
        var (count, frequency) = (Preferences.GetInt(COLD_OPEN_COUNT_KEY), _config.coldStartConfig.frequency);
        Preferences.Set(COLD_OPEN_COUNT_KEY, count + 1);
        Log.Info(Tag.CROSSPROMO, $"Remaining cold opens until next show: {frequency - count - 1}");
        // With a frequency of 2 the counts 0 and 1 pass without a card, and the third start shows
        // it and begins again at 0. A frequency of 0 or less shows it at each start.
        if (count < frequency)
            return;
        Preferences.Set(COLD_OPEN_COUNT_KEY, 0);
        Show(OstrelPromotionLinkType.ColdOpen, COLD_START_SHOW_COUNT_KEY, "Cold Start");
    }

    static void OnInterstitialAdDismissed()
    {
        var progress = UserData.GetProgress();
        // With a frequency of 5 and the last card at level 10, level 13 leaves 2 to go, and the
        // card comes from level 15 on.
        var remaining = _config.afterAdConfig.frequency + Preferences.GetInt(LAST_SHOWN_LEVEL_KEY) - progress;
        Log.Info(Tag.CROSSPROMO, $"Remaining level until next show: {remaining}");
        if (remaining > 0)
            return;
        Preferences.Set(LAST_SHOWN_LEVEL_KEY, progress);
        Show(OstrelPromotionLinkType.AfterAd, AFTER_AD_SHOW_COUNT_KEY, "After Ad");
    }

    static void Show(OstrelPromotionLinkType type, string countKey, string occasion)
    {
        // Must be set before Report, which sends it with the event.
        _linkType = type;
        Preferences.Set(countKey, Preferences.GetInt(countKey) + 1);
        Log.Info(Tag.CROSSPROMO, $"Showing Ostrel Promotion {occasion} Popup");
        // A card that is still open is kept instead of a second one being put on top, but the
        // showing is counted and reported all the same.
        if (!_popupInstance.Exists())
            _popupInstance = UIElements.Open(ResourceData.Instance.OstrelPromotionPopup, nameof(ResourceData.OstrelPromotionPopup));
        Report("ostrel_promotion_shown");
    }

    static void Report(string name) => Analytics.LogEvent(name, [new("type", (int)_linkType)]);
}
