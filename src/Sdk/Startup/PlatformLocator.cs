using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the class behind each service of a module that depends on the platform.</summary>
abstract class PlatformLocator
{
    Dictionary<Type, Type> _serviceTypes = [];

    protected abstract Dictionary<Type, Type> ServiceTypes { get; }

    /// <summary>Finds a module's locator for the running platform.</summary>
    /// <param name="module">How the assemblies begin in which platforms may bring their own part of the module.</param>
    public static T Find<T>(string module) where T : PlatformLocator
    {
        var suffix = Device.Platform switch
        {
            DevicePlatform.Android => "Android",
            DevicePlatform.IOS => "IOS",
            _ => "Placeholder",
        };
        var name = $"{typeof(T).Namespace}.AssemblyLocator{suffix}";
        // A platform's own part is looked for first, so that the SDK does not depend on it.
        var type = Type.GetType($"{name}, {module}{suffix}, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null")
            ?? typeof(T).Assembly.GetType(name)
            ?? throw new TypeLoadException($"No class {name} says which services this platform has.");
        var locator = (T)Activator.CreateInstance(type, nonPublic: true)!;
        locator.Init();
        return locator;
    }

    public void Init() => _serviceTypes = ServiceTypes;

    public Type GetServiceType(Type baseType) => _serviceTypes[baseType];

    public T GetServiceInstance<T>()
    {
        var type = GetServiceType(typeof(T));
        ConsoleLog.Write("Instance created: " + type.Name);
        return (T)Activator.CreateInstance(type, nonPublic: true)!;
    }
}
