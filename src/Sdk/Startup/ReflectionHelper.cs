using System;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Finds the classes that serve the running platform.</summary>
static class ReflectionHelper
{
    static readonly BaseAssemblyLocator Locator = PlatformLocator.Find<BaseAssemblyLocator>("Quassel.");

    /// <summary>The class that serves a base type on this platform.</summary>
    public static Type GetServiceType(Type baseType) => Locator.GetServiceType(baseType);

    public static T GetServiceInstance<T>() => Locator.GetServiceInstance<T>();
}
