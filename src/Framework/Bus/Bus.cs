using System;
using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Knows the payload types of one context and who follows them.</summary>
abstract class Bus<TBase, TInterface> where TBase : class, TInterface where TInterface : class
{
    readonly Dictionary<Type, Followers> _followers = [];
    readonly Dictionary<Type, List<Type>> _links = [];

    /// <summary>Makes a payload type known; with its interfaces, whoever follows one of them follows the type too.</summary>
    public void Register<T>(bool includeInterfaces) where T : TBase
    {
        var type = typeof(T);
        if (HasType(type))
            throw BusAlreadyRegisteredException.Create(type);
        if (includeInterfaces)
            LinkInterfaces(type);
        _followers.Add(type, new Followers());
    }

    /// <summary>Everybody who listens here, by what they listen to.</summary>
    public IEnumerable<(Type Type, Delegate Listener)> AllListeners
    {
        get
        {
            foreach (var (type, followers) in _followers)
            {
                foreach (var (_, listener) in followers.InOrder)
                    yield return (type, listener);
            }
        }
    }

    public bool HasType(Type type) => _followers.ContainsKey(type) || _links.ContainsKey(type);

    public void Follow(Type type, Delegate listener, int invocationOrder)
    {
        if (_followers.TryGetValue(type, out var followers))
        {
            followers.Add(listener, invocationOrder);
            return;
        }
        foreach (var linked in LinkedTo(type))
            Follow(linked, listener, invocationOrder);
    }

    public void Unfollow(Type type, Delegate listener)
    {
        if (_followers.TryGetValue(type, out var followers))
        {
            followers.Remove(listener);
            return;
        }
        foreach (var linked in LinkedTo(type))
            Unfollow(linked, listener);
    }

    protected void RemoveAllListeners(Type type) => _followers.GetValueOrDefault(type)?.Clear();

    /// <summary>The type's own listeners; an interface has none, its followers stand with the types behind it.</summary>
    protected KeyValuePair<long, Delegate>[] ListenersOf(Type type) => _followers.GetValueOrDefault(type)?.InOrder ?? [];

    /// <summary>Calls a listener with the payload, or without it if it takes none.</summary>
    protected static void Call<T>(Delegate listener, T payload)
    {
        if (listener is Action<T> withPayload)
            withPayload.SafeInvoke(payload);
        else
            ((Action)listener).SafeInvoke();
    }

    List<Type> LinkedTo(Type type) => _links.GetValueOrDefault(type) ?? [];

    void LinkInterfaces(Type type)
    {
        foreach (var candidate in type.GetInterfaces())
        {
            if (candidate == typeof(TInterface) || !typeof(TInterface).IsAssignableFrom(candidate))
                continue;
            if (!_links.TryGetValue(candidate, out var linked))
                _links.Add(candidate, linked = []);
            linked.Add(type);
        }
    }
}
