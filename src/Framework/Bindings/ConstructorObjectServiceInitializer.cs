/*
 * Makes a service by reflection when CreateInstance is called: a component type is added to a
 * scene object, other types go through a public constructor that fits the stored arguments.
 */
using System;
using System.Reflection;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service made with its constructor.</summary>
public sealed class ConstructorObjectServiceInitializer<TService>
    : ServiceInitializer<ConstructorObjectServiceInitializer<TService>, TService>
{
    object?[] _arguments = [];

    internal ConstructorObjectServiceInitializer()
    {
    }

    /// <summary>The constructor's arguments; for a component, the one object that it is added to.</summary>
    public ConstructorObjectServiceInitializer<TService> WithArguments(params object?[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    internal override object CreateInstance() => typeof(TService).IsSubclassOf(typeof(Component)) ? AddComponent() : Construct();

    /// <summary>
    /// The pattern needs exactly one argument, a SceneObject that is not null; no arguments, two of
    /// them or a single null end in the exception.
    /// </summary>
    Component AddComponent() => _arguments is [SceneObject owner]
        ? owner.Add(typeof(TService))
        : throw ServiceCreationFailureException.CreateForComponent(Key, _arguments);

    object Construct()
    {
        // DoNotWrapExceptions lets the constructor's own exception reach the catch below, not one
        // wrapped in a TargetInvocationException.
        const BindingFlags constructors = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        try
        {
            return Activator.CreateInstance(typeof(TService), constructors, binder: null, _arguments, culture: null)!;
        }
        catch (Exception exception)
        {
            throw ServiceCreationFailureException.Create(Key, _arguments, exception);
        }
    }
}
