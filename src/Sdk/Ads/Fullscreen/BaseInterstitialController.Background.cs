/*
 * Tries to show an interstitial when the app resumes after the player has been away. While the
 * controller is activated, OnPauseStateChanged hears each pause change and turns away the returns
 * that do not qualify. The rest reach ShowAfterBackground, directly or once a custom screen has
 * called back, and the ordinary Show there still applies its own checks, with the modifier built
 * here.
 */
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

using BackgroundInterConfig = FullscreenAdConfig.BackgroundInterConfig;

// The ad that may greet a player who comes back from elsewhere.
abstract partial class BaseInterstitialController
{
    /// <summary>Seconds after an ad, a purchase or a dialog in which coming back does not count.</summary>
    const float RestAfterOwnPause = 3;

    /// <summary>A little less than the required time away is enough.</summary>
    const float EnoughOfRequiredTime = 0.75f;

    static readonly ScreenInternal BackgroundScreen = new("Background");

    bool _isPreBgInterScreenEnabled;
    bool _skipBgInterForOnce;

    public void SkipNextBgInter(bool skip) => _skipBgInterForOnce = skip;

    public void SetBGInterScreenActive(bool isActive) => _isPreBgInterScreenEnabled = isActive;

    void OnPauseStateChanged(bool paused)
    {
        if (paused || AppPauseTracker.TimeSinceLastInternalResume < RestAfterOwnPause)
            return;
        var away = SessionTracker.LastBackgroundLength;
        if (BackgroundInterConfig.RestrictedScenes.Contains(Scenes.Active.Name))
        {
            LogAttempt("background", Reason, AdAttemptResult.SceneRestriction);
            return;
        }
        // A timeout of zero or less switches this upper limit off.
        if (BackgroundInterConfig.Timeout > 0 && away > BackgroundInterConfig.Timeout)
        {
            LogAttempt("background", Reason, AdAttemptResult.BGTimeout);
            return;
        }
        var required = BackgroundInterConfig.RequiredTime;
        // With 40 seconds required, 30 away give 0.75 and still end here. Zero lifts the rule and
        // must be tested before the division.
        if (required != 0 && away / required <= EnoughOfRequiredTime)
            return;
        if (_skipBgInterForOnce)
        {
            // The flag is used up only here, so a return turned away above leaves it set for a
            // later one.
            _skipBgInterForOnce = false;
            Log.Info(LogTag, "Background interstitial skipped for once");
            return;
        }

        // CanShow prefers any cooldown that is not negative to the configured one, so a required
        // time of 0 means no cooldown for this ad.
        var modifier = new AdConditionModifier { Cooldown = required, MinimumLevel = BackgroundInterConfig.MinimumLevel };
        if (_isPreBgInterScreenEnabled && BackgroundInterConfig.PreBgInterScreenEnabled && DeveloperData.Instance.PreBackgroundInterPrefab is { } template)
            OpenScreenBefore(template, modifier);
        else
            ShowAfterBackground(modifier);
    }

    void OpenScreenBefore(Template template, AdConditionModifier modifier)
    {
        var root = template.InstantiateRoot().Object;
        if (root.Get<Canvas>() == null)
            root.SetParent(UIElements.CanvasTransform.Object, keepPlace: false);
        if (root.Get<IPreBGInterScreen>() is { } screen)
        {
            screen.Initialize(() =>
            {
                // The screen goes first, so that it does not stay behind when the ad is refused.
                root.Destroy();
                ShowAfterBackground(modifier);
            });
            return;
        }
        root.Destroy();
        Log.Error(LogTag, "PreBGInter prefab must implement IPreBGInterScreen");
        ShowAfterBackground(modifier);
    }

    void ShowAfterBackground(AdConditionModifier modifier) => Show(BackgroundScreen, "background", null, modifier);
}
