/*
 * Works out by reflection which hooks a component type overrides and caches the answer per type,
 * so World lists a component only where it has something to run.
 */
using System;
using System.Collections.Concurrent;
using System.Reflection;

namespace Tervin.Engine;

/// <summary>Which frame hooks a component type overrides, so that only those are called.</summary>
sealed class ComponentHooks
{
    static readonly ConcurrentDictionary<Type, ComponentHooks> Known = new();

    ComponentHooks(Type type)
    {
        Updates = Overrides(type, "OnUpdate");
        LateUpdates = Overrides(type, "OnLateUpdate");
        Resizes = Overrides(type, "OnResized");
        Application = Overrides(type, "OnPause") || Overrides(type, "OnFocus") || Overrides(type, "OnQuit");
    }

    public bool Updates { get; }

    public bool LateUpdates { get; }

    public bool Resizes { get; }

    public bool Application { get; }

    public static ComponentHooks Of(Type type) => Known.GetOrAdd(type, static t => new ComponentHooks(t));

    /// <summary>
    /// The lookup yields the most derived version, so a declaring type other than Component means
    /// an override. Renaming a hook without its string makes this throw.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
