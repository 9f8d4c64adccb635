/*
 * Turns the remote mediation rules into running networks and decides which of them serves each
 * kind of ad. InitAdManagers reads the rules, lets Validate replace those whose ad units are
 * missing, then builds the lists of alternatives from which the public properties pick a
 * controller. Networks are created on first demand by InitAdManagerInstance and kept in
 * _AdManagers, so new rules reuse those already started. RetireManagers then switches off the
 * components that no rule needs any more.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

// Which network serves which kind of ad.
public static partial class Ads
{
    /// <summary>The networks by preference; the first is the one that serves where nothing else is said.</summary>
    internal static readonly string[] MediationOrder = ["max", "dmax", "dxmax", "admob"];

    /// <summary>Those that this build has.</summary>
    static readonly Dictionary<string, Func<BaseAdManager>> Networks = new()
    {
        [DEFAULT_MEDIATION] = static () => new AdManagerPlaceholder(),
        ["Max"] = static () => new MaxAdManager(),
        ["Dmax"] = static () => new DmaxAdManager(),
        ["Dxmax"] = static () => new DxmaxAdManager(),
        ["Admob"] = static () => new AdmobAdManager(),
        ["Metica"] = static () => new MeticaAdManager(),
    };

    /// <summary>Those that have been started.</summary>
    static readonly OrderedDictionary<string, IAdManager> _AdManagers = [];

    /// <summary>
    /// These lists are replaced whole by SetRules and emptied by Reset. While one is empty, the
    /// public property for its kind can fall back to a placeholder.
    /// </summary>
    static List<AdTypeWrapper<IBannerController>> _BannerAdAlternatives = [];
    static List<AdTypeWrapper<IInterstitialController>> _InterstitialAdAlternatives = [];
    static List<AdTypeWrapper<IRewardedController>> _RewardedAdAlternatives = [];

    /// <summary>The rules in force.</summary>
    internal static MediationConfig MediationConfig { get; private set; } = new();

    /// <summary>
    /// Chooses between the ad unit for several networks and the plain one; AdmobBannerController
    /// reads it in RefreshAdUnitIds. Validate gives the value, and Reset turns it off.
    /// </summary>
    internal static bool BannerMultipleMediation { get; private set; }

    internal static bool InterstitialMultipleMediation { get; private set; }

    internal static bool RewardedMultipleMediation { get; private set; }

    /// <summary>Opens the test screen of the first network whose name holds the word.</summary>
    /// <param name="mediation">The word.</param>
    /// <param name="refused">Hears why there is none to see.</param>
    public static void ShowTestSuite(string mediation, Action<string> refused)
    {
        // Looks only at networks already started, the earliest first. With no match the default
        // pair has a null Value, which leads to the refusal.
        if (_AdManagers.FirstOrDefault(manager => manager.Key.Contains(mediation, StringComparison.OrdinalIgnoreCase)).Value is { } manager)
            manager.OpenTestPanel(refused);
        else
            refused($"“{mediation}” serves no ads now, so it has not been started");
    }

    /// <summary>Makes the networks anew from the remote rules.</summary>
    internal static void InitAdManagers()
    {
        var config = MediationConfig = RemoteConfigManager.GetJsonClass(MediationConfig.RC_KEY, new MediationConfig(), QuasselJson.BINDING_FLAGS);
        // There is one place for banners, so only one network can have it.
        MediationRule[] banner = [MediationRule.GetMainRule(config.BannerRules) ?? DefaultRule()];
        // Unlike banners, these kinds keep all their rules, and the default rule is added at the
        // end only if none of them is a main rule.
        var (interstitial, rewarded) = (WithMainRule(config.InterstitialRules), WithMainRule(config.RewardedRules));

        (banner, BannerMultipleMediation) = Validate(
            "Banner", banner, QuasselData.GetApplovinBannerMultiMediationAdUnit(),
            QuasselData.GetAdMobBannerMultiMediationAdUnit(), QuasselData.GetAdMobBannerAdUnit());
        (interstitial, InterstitialMultipleMediation) = Validate(
            "Interstitial", interstitial, QuasselData.GetApplovinInterstitialMultiMediationAdUnit(),
            QuasselData.GetAdMobInterstitialMultiMediationAdUnit(), QuasselData.GetAdMobInterstitialAdUnit());
        (rewarded, RewardedMultipleMediation) = Validate(
            "Rewarded", rewarded, QuasselData.GetApplovinRewardedMultiMediationAdUnit(),
            QuasselData.GetAdMobRewardedMultiMediationAdUnit(), QuasselData.GetAdMobRewardedAdUnit());

        // The order matters. The flags above are set by now, because controllers read them to
        // choose their ad units; retiring compares against the new lists; and the reload comes
        // last, so it works on what remains.
        SetRules(banner, interstitial, rewarded);
        RetireManagers();
        ReloadAdComponents();
    }

    /// <summary>The network of that name, or the best one that this build has.</summary>
    internal static IAdManager GetAdManager(string? mediation) =>
        InitAdManagerInstance(mediation) ?? MediationOrder.Select(InitAdManagerInstance).FirstOrDefault(manager => manager != null)
        ?? InitAdManagerInstance(DEFAULT_MEDIATION)!;

    /// <summary>
    /// Gives null for a missing name, an unknown network or one that lacks its keys, and
    /// GetAdManager then goes on to the next candidate. Its search is lazy, so no further network
    /// is started once one is found.
    /// </summary>
    static IAdManager? InitAdManagerInstance(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        // The keys of Networks have one capital in front, while rules and MediationOrder may be
        // written otherwise: "dxmax" and "DXMAX" both become "Dxmax".
        name = char.ToUpperInvariant(name[0]) + name[1..].ToLowerInvariant();
        if (_AdManagers.TryGetValue(name, out var known))
            return known;
        if (!Networks.TryGetValue(name, out var create))
            return null;
        // This network is passed over unless both its key and its app id are configured.
        if (name == "Metica" && (QuasselData.GetMeticaAPIKey() == "" || QuasselData.GetMeticaAppId() == ""))
            return null;
        var manager = create();
        manager.InitializeSDK();
        // Stored only after the start was invoked without an exception; otherwise the next request
        // creates a new one.
        return _AdManagers[name] = manager;
    }

    /// <summary>
    /// EarlyInit calls this too, with one blank rule for each kind. The first lambda of each pair
    /// reads a manager's component of that kind, the second has it loaded.
    /// </summary>
    static void SetRules(MediationRule[] banner, MediationRule[] interstitial, MediationRule[] rewarded)
    {
        _BannerAdAlternatives = AdTypeWrapper<IBannerController>.Create(
            banner, static manager => manager.Banner, static manager => manager.LoadBannerComponent());
        _InterstitialAdAlternatives = AdTypeWrapper<IInterstitialController>.Create(
            interstitial, static manager => manager.Interstitial, static manager => manager.LoadInterstitialComponent());
        _RewardedAdAlternatives = AdTypeWrapper<IRewardedController>.Create(
            rewarded, static manager => manager.RewardedVideo, static manager => manager.LoadRewardedComponent());
    }

    /// <summary>
    /// A new rule each time, naming the first of the preferences, "max".
    /// </summary>
    static MediationRule DefaultRule() => new() { mediationName = MediationOrder[0] };

    /// <summary>Somebody must serve everybody.</summary>
    static MediationRule[] WithMainRule(MediationRule[]? rules) =>
        MediationRule.GetMainRule(rules) == null ? [.. rules ?? [], DefaultRule()] : rules!;

    /// <summary>Two networks at once need places of their own at each of them.</summary>
    static (MediationRule[] Rules, bool IsMultiple) Validate(
        string format, MediationRule[] rules, string maxUnit, string adMobUnit, string adMobPlainUnit)
    {
        var names = MediationRule.GetUniqueMediations(rules);
        if (names.Length > 1)
        {
            // Both networks must be named and both must have a unit for shared use. So "max" with
            // "dmax" is turned down as well, because AdMob is not among the names.
            var (isMaxReady, isAdMobReady) = (names.Contains("max") && maxUnit != "", names.Contains("admob") && adMobUnit != "");
            if (isMaxReady && isAdMobReady)
                return (rules, true);
            Log.Verbose(
                Tag.ADS,
                $"{format} multi mediation ad units not properly configured, reverting to default mediation. "
                + $"Max ready: {isMaxReady}, AdMob ready: {isAdMobReady}");
            // All the rules are given up here, not just the one that lacks a unit, and the flag
            // stays false so that plain units are used.
            return ([DefaultRule()], false);
        }
        // Only AdMob on its own is checked for a plain unit; any other single network passes with
        // its rules unchanged.
        if (names is not ["admob"] || adMobPlainUnit != "")
            return (rules, false);
        Log.Verbose(Tag.ADS, $"AdMob {format.ToLowerInvariant()} ad units not configured, reverting to default mediation.");
        return ([DefaultRule()], false);
    }

    /// <summary>Networks that no longer serve a kind of ad rest.</summary>
    static void RetireManagers()
    {
        // Managers stay in _AdManagers even when nothing is left for them to serve, so later rules
        // can take them up again without another start.
        foreach (var manager in _AdManagers.Values)
        {
            // Each kind is judged by its own list: a network that has only interstitial rules
            // loses its banner and rewarded components but keeps the interstitial one.
            if (!_BannerAdAlternatives.Exists(wrapper => wrapper.AdManager == manager))
                manager.DeactivateBannerComponent();
            if (!_InterstitialAdAlternatives.Exists(wrapper => wrapper.AdManager == manager))
                manager.DeactivateInterstitialComponent();
            if (!_RewardedAdAlternatives.Exists(wrapper => wrapper.AdManager == manager))
                manager.DeactivateRewardedComponent();
        }
    }
}
