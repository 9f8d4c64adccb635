using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>One rule at work: a network, the players it serves, and one kind of its ads.</summary>
/// <param name="rule">The rule.</param>
/// <param name="getController">The network's present component for the kind.</param>
/// <param name="loadController">Lets the network choose that component anew.</param>
sealed class AdTypeWrapper<TController>(MediationRule rule, Func<IAdManager, TController> getController, Action<IAdManager> loadController)
    where TController : class
{
    /// <summary>The kind of ad, for the log: that of an IBannerController is Banner.</summary>
    static readonly string Format = typeof(TController).Name[1..].Replace("Controller", "", StringComparison.Ordinal);

    readonly Interval _levels = Interval.Read(rule.levelInterval);
    readonly Interval _days = Interval.Read(rule.daysInterval);

    public IAdManager AdManager { get; } = Ads.GetAdManager(rule.mediationName);

    public bool IsActive
    {
        get
        {
            var (isLevel, isDay) = (_levels.Contains(UserData.GetProgress()), _days.Contains(SessionTracker.DaysSinceFirstOpen));
            return rule.constraintLogic == LogicalExpression.AND ? isLevel && isDay : isLevel || isDay;
        }
    }

    /// <summary>What the loaded ad is worth against those of other networks.</summary>
    public double EffectiveCPM => ((IAdComponent)Controller).LoadedAdEcpm * rule.multiplier;

    TController Controller => getController(AdManager);

    string ManagerName => AdManager.GetType().Name.Replace("AdManager", "", StringComparison.Ordinal);

    public static List<AdTypeWrapper<TController>> Create(
        IEnumerable<MediationRule> rules, Func<IAdManager, TController> getController, Action<IAdManager> loadController)
    {
        List<AdTypeWrapper<TController>> wrappers =
            [.. rules.Select(rule => new AdTypeWrapper<TController>(rule, getController, loadController))];
        wrappers.ForEach(static wrapper => wrapper.LogRule());
        return wrappers;
    }

    /// <summary>The component whose ad is worth the most; of equals the first.</summary>
    public static TController? GetBestAdController(List<AdTypeWrapper<TController>> wrappers)
    {
        AdTypeWrapper<TController>? best = null;
        var worth = 0.0;
        foreach (var wrapper in wrappers)
        {
            if (!wrapper.IsActive || best != null && wrapper.EffectiveCPM <= worth)
                continue;
            (best, worth) = (wrapper, wrapper.EffectiveCPM);
        }
        if (best == null)
            Log.Error(Tag.ADS, $"No active {Format} configurations found!");
        else if (Log.CompareLevel(LogLevel.Verbose))
            best.LogChoice(worth);
        return best?.Controller;
    }

    /// <summary>Lets each network choose anew, once, and without regard to others that fail.</summary>
    public static void ReloadAllControllers(List<AdTypeWrapper<TController>> wrappers)
    {
        var done = new HashSet<Type>();
        foreach (var wrapper in wrappers)
        {
            if (done.Add(wrapper.AdManager.GetType()))
                Core.Internal.Initializer.Try(wrapper.Load);
        }
    }

    void Load() => loadController(AdManager);

    void LogRule() => Log.Verbose(
        Tag.ADS,
        $"{Format} rule is set for {ManagerName} | Level Interval: {_levels.Min} - {_levels.Max} {rule.constraintLogic} "
        + $"Days Interval: {_days.Min} - {_days.Max}");

    void LogChoice(double worth) => Log.Any(
        Tag.ADS, $"Best {Format} eCPM: {worth / rule.multiplier} from {ManagerName} (multiplier: {rule.multiplier} multiplied: {worth})");
}
