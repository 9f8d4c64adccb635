using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Finds the class that speaks to the ad network on the running platform.</summary>
static class MaxReflectionHelper
{
    static readonly PlatformLocator Locator = PlatformLocator.Find<Internal.Max.BaseAssemblyLocator>("Quassel.Mediation.Max.");

    public static T GetServiceInstance<T>() => Locator.GetServiceInstance<T>();
}
