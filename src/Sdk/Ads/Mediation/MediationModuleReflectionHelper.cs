using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Finds the classes that all ad networks use on the running platform.</summary>
static class MediationModuleReflectionHelper
{
    static readonly PlatformLocator Locator = PlatformLocator.Find<Internal.BaseAssemblyLocator>("Quassel.Mediation.");

    public static T GetServiceInstance<T>() => Locator.GetServiceInstance<T>();
}
