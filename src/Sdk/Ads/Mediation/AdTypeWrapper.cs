using System;
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>One rule at work: a network, the players it serves, and one kind of its ads.</summary>
/// <param name="rule">The rule.</param>
/// <param name="format">The kind of ad, for the log.</param>
/// <param name="getController">The network's present component for the kind.</param>
/// <param name="loadController">Lets the network choose that component anew.</param>
sealed class AdTypeWrapper<TController>(
    MediationRule rule, string format, Func<IAdManager, TController> getController, Action<IAdManager> loadController)
    where TController : class
{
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
            Log.Error(Tag.ADS, $"No active {typeof(TController).Name} configurations found!");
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

    void LogChoice(double worth) => Log.Any(
        Tag.ADS, $"Best {format} eCPM: {worth / rule.multiplier} from {ManagerName} (multiplier: {rule.multiplier} multiplied: {worth})");
}
