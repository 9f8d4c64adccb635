using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of one service: how it is made, when, and under which keys it is found.</summary>
public abstract class ServiceInitializer
{
    private protected ServiceInitializer()
    {
    }

    internal ServiceLocator Locator { get; set; } = null!;

    /// <summary>The key that the service was registered with.</summary>
    internal ServiceType Key { get; set; }

    /// <summary>The keys that it is found under; only the registered one when none is named.</summary>
    internal HashSet<ServiceType> RegisterTargets { get; private set; } = [];

    internal bool IsLazy { get; private protected set; } = true;

    internal abstract object CreateInstance();

    /// <summary>Continues a binding that did not know yet how its service is made.</summary>
    internal void TakeOver(ServiceInitializer other)
    {
        Locator = other.Locator;
        Key = other.Key;
        RegisterTargets = other.RegisterTargets;
        IsLazy = other.IsLazy;
    }

    /// <summary>What a given function yields; nothing is no service.</summary>
    private protected object Call<T>(Func<T> getter)
    {
        object? result;
        try
        {
            result = getter();
        }
        catch (Exception exception)
        {
            throw ServiceCreationFailureException.Create(Key, getter, exception);
        }
        return result ?? throw ServiceCreationFailureException.Create(Key, getter);
    }
}

/// <summary>The sentence of a binding: <c>.To&lt;IShop&gt;().NonLazy()</c>.</summary>
public abstract class ServiceInitializer<TInitializer, TService> : ServiceInitializer
    where TInitializer : ServiceInitializer<TInitializer, TService>
{
    private protected ServiceInitializer()
    {
    }

    /// <summary>Lets the service be found as its own type, when it is also found as another.</summary>
    public TInitializer ToSelf(string? id = null) => To<TService>(id);

    /// <summary>Lets the service be found as a base or interface, and then no longer as its own type unless that is said too.</summary>
    public TInitializer To<TRegister>(string? id = null)
    {
        var target = new ServiceType(typeof(TRegister), id);
        if (RegisterTargets.Contains(target))
            throw ServiceAlreadyRegisteredException.Create(target);
        if (!typeof(TRegister).IsAssignableFrom(typeof(TService)))
            throw ServiceNotAssignableException.Create(target, Key);
        Locator.Expose(this, target);
        return (TInitializer)this;
    }

    /// <summary>Creates the service with its context instead of when it is first asked for.</summary>
    public TInitializer NonLazy()
    {
        IsLazy = false;
        return (TInitializer)this;
    }
}
