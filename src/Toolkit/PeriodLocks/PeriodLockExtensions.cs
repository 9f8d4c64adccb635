using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>Gives a context settings that stay as they are while a period runs.</summary>
public static class PeriodLockExtensions
{
    /// <summary>
    /// Binds a feature's settings, and the <see cref="PeriodLockedConfigService{TConfig}"/> that brings them up to date when a
    /// period has ended. Whoever asks for the settings gets the same object for ever.
    /// </summary>
    /// <param name="context">The program's.</param>
    /// <param name="featureId">Under this name the settings of the last periods are stored.</param>
    /// <param name="remoteValue">Where the settings of today come from.</param>
    /// <param name="adapter">Says what a period is.</param>
    public static TConfig RegisterPeriodLock<TConfig>(this Context context, string featureId, RC remoteValue, IPeriodAdapter<TConfig> adapter)
        where TConfig : class, new()
    {
        var periodLock = new PeriodLockedConfigService<TConfig>(
            featureId, () => RemoteConfigManager.GetJsonClass(remoteValue, new TConfig()), adapter);
        var config = periodLock.Resolve(DateExtension.Now);
        context.Register<TConfig>().FromInstance(config);
        context.Register<PeriodLockedConfigService<TConfig>>().FromInstance(periodLock);
        return config;
    }
}
