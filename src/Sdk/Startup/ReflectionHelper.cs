using System;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Finds the classes that serve the running platform.</summary>
static class ReflectionHelper
{
    static readonly BaseAssemblyLocator Locator = FindLocator();

    /// <summary>The class that serves a base type on this platform.</summary>
    public static Type GetServiceType(Type baseType) => Locator.GetServiceType(baseType);

    public static T GetServiceInstance<T>()
    {
        var type = GetServiceType(typeof(T));
        ConsoleLog.Write("Instance created: " + type.Name);
        return (T)Activator.CreateInstance(type, nonPublic: true)!;
    }

    // A platform's own part is looked for first, so that the SDK does not depend on it.
    static BaseAssemblyLocator FindLocator()
    {
        var suffix = Device.Platform switch
        {
            DevicePlatform.Android => "Android",
            DevicePlatform.IOS => "IOS",
            _ => "Placeholder",
        };
        var name = "Tervin.Quassel.Core.Internal.AssemblyLocator" + suffix;
        var type = Type.GetType($"{name}, Quassel.{suffix}, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null")
            ?? typeof(ReflectionHelper).Assembly.GetType(name)
            ?? throw new TypeLoadException($"No class {name} says which services this platform has.");
        var locator = (BaseAssemblyLocator)Activator.CreateInstance(type, nonPublic: true)!;
        locator.Init();
        return locator;
    }
}
