using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.Tools;

/// <summary>The page for ads and revenue: which network serves them, what a player would see, what came in.</summary>
public sealed class MonetizationAdminPanel : Component
{
    const float TestEcpm = 100;
    const float TestPurchase = 2;

    static readonly ScreenInternal AdminScreen = new("Admin");

    /// <summary>What was counted since the program started.</summary>
    public static readonly IReadOnlyList<(string Name, Func<int> Read)> Counters =
    [
        ("Interstitials", static () => SuperUser.InterStats.ImpressionCount),
        ("no fill", static () => SuperUser.InterStats.NoFillCount),
        ("cooldown", static () => SuperUser.InterStats.CooldownCount),
        ("offline", static () => SuperUser.InterStats.NoConnectionCount),
        ("low level", static () => SuperUser.InterStats.LowLevelCount),
        ("Banners", static () => SuperUser.BannerStats.ImpressionCount),
        ("Rewarded", static () => SuperUser.RewardedStats.ImpressionCount),
    ];

    public static IReadOnlyList<string> Mediations => Ads.MediationOrder;

    public AdminButton ActivateMaxButton { get; set; } = null!;

    public AdminButton ActivateAdmobButton { get; set; } = null!;

    public AdminButton ActivateBothButton { get; set; } = null!;

    public AdminButton AdStatusButton { get; set; } = null!;

    public AdminButton ScreenShotSwitch { get; set; } = null!;

    public Label AdRevenueTotalText { get; set; } = null!;

    public Label IapRevenueTotalText { get; set; } = null!;

    public Label CurrentProgressText { get; set; } = null!;

    public Label EarlyUserClassText { get; set; } = null!;

    /// <summary>One for each counter.</summary>
    public IReadOnlyList<Label> CounterTexts { get; set; } = [];

    static (string Mediation, string Rules)[] Choices =>
    [
        ("max", ToText(MediationConfig.GetSingleMediationConfig("max"))),
        ("admob", ToText(MediationConfig.GetSingleMediationConfig("admob"))),
        ("both", ToText(MediationConfig.GetSampleMediationConfig("max", "admob"))),
    ];

    AdminButton[] MediationButtons => [ActivateMaxButton, ActivateAdmobButton, ActivateBothButton];

    /// <summary>Lets one mediation, or a mix of two, serve all ads on this device; the one that does so already is freed.</summary>
    /// <param name="index">max, admob or both, as their buttons stand.</param>
    public void ActivateMediation(int index)
    {
        if (MediationButtons[index].IsChosen)
        {
            RemoteConfigPanel.RemoveUpdatedParameter(MediationConfig.RC_KEY);
        }
        else
        {
            RemoteConfigPanel.AddUpdatedParameter(MediationConfig.RC_KEY, Choices[index].Rules);
            Ads.InitAdManagers();
        }
        CheckButtonStatus();
    }

    public void ChangeAdStatus()
    {
        if (SuperUser.HasForcedAdsStatus())
            SuperUser.RevokeForcedAdsStatus();
        else
            SuperUser.ForceAds();
        SetAdStatus();
    }

    public void ShowBanner() => Ads.Banner.Show();

    public void HideBanner() => Ads.Banner.Hide();

    public void RequestBanner() => Ads.Banner.Create();

    public void DestroyBanner() => Ads.Banner.Destroy();

    public void ShowTestInter()
    {
        var modifier = SuperUser.GetForcedAds() ? new AdConditionModifier { Cooldown = 0, MinimumLevel = 0, IgnoreNoAds = true } : new AdConditionModifier();
        Ads.Interstitial.Show(AdminScreen, "Admin", _ => UpdateStats(), modifier);
    }

    public void ShowTestRewarded() => Ads.RewardedVideo.Show(AdminScreen, "Admin", _ => UpdateStats());

    public void AddRandomAdFormatRevenue()
    {
        AdType[] types = [AdType.Banner, AdType.Inter, AdType.Rewarded];
        RevenueTracker.AddAdRevenue(TestEcpm, types[Random.Shared.Next(types.Length)]);
        UpdateStats();
    }

    public void AddIAPRevenue()
    {
        RevenueTracker.AddIAPRevenue(TestPurchase);
        UpdateStats();
    }

    public void AddProgress()
    {
        UserData.SetProgress(UserData.GetProgress() + 1);
        UpdateStats();
    }

    public void OnScreenShotButtonSwitchClicked()
    {
        var isActive = !ScreenShotSwitch.IsChosen;
        UIElements.ScreenShotButton.Active = isActive;
        SuperUser.SetScreenshotActive(isActive);
        SetScreenShotStatus();
    }

    protected override void OnEnabled()
    {
        UpdateStats();
        SetAdStatus();
        SetScreenShotStatus();
        CheckButtonStatus();
    }

    static string ToText(MediationConfig config) => QuasselJson.Serialize(config);

    static string Dollars(float amount) => string.Create(CultureInfo.InvariantCulture, $"${amount:F2}");

    void SetAdStatus()
    {
        AdStatusButton.IsChosen = SuperUser.HasForcedAdsStatus() && SuperUser.GetForcedAds();
        AdStatusButton.Text = AdStatusButton.IsChosen ? "ON" : "-";
    }

    void SetScreenShotStatus()
    {
        ScreenShotSwitch.IsChosen = SuperUser.GetScreenshotActive();
        ScreenShotSwitch.Text = ScreenShotSwitch.IsChosen ? "ON" : "OFF";
    }

    // Rules that somebody has written by hand are none of these.
    void CheckButtonStatus()
    {
        var rules = RemoteConfigPanel.ModifiedParametersDict.GetValueOrDefault(MediationConfig.RC_KEY);
        for (var i = 0; i < MediationButtons.Length; i++)
            MediationButtons[i].IsChosen = rules == Choices[i].Rules;
    }

    void UpdateStats()
    {
        for (var i = 0; i < CounterTexts.Count; i++)
            CounterTexts[i].Text = $"{Counters[i].Read()}";
        AdRevenueTotalText.Text = Dollars(RevenueTracker.GetTotalAdRevenue());
        IapRevenueTotalText.Text = Dollars(RevenueTracker.GetTotalPurchased());
        CurrentProgressText.Text = $"{UserData.GetProgress()}";
        EarlyUserClassText.Text = $"Class: {UserClassification.EarlyClass}";
    }
}
