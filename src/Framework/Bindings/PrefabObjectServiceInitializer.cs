using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service on the root of a template's copy.</summary>
public sealed class PrefabObjectServiceInitializer<TService> : ServiceInitializer<PrefabObjectServiceInitializer<TService>, TService>
    where TService : class
{
    readonly Func<Template> _prefabGetter;
    Placement _placement;

    internal PrefabObjectServiceInitializer(Func<Template> prefabGetter, Transform parent)
    {
        _prefabGetter = prefabGetter;
        _placement.Parent = parent;
    }

    /// <summary>Where the copy stands; below the context when nothing is said, so that it lives as long.</summary>
    public PrefabObjectServiceInitializer<TService> WithParent(Transform parent)
    {
        _placement.Parent = parent;
        return this;
    }

    public PrefabObjectServiceInitializer<TService> WithPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        _placement.Pose = (position, rotation);
        return this;
    }

    internal override object CreateInstance()
    {
        var template = (Template)Call(_prefabGetter);
        var copy = _placement.Instantiate(template).Object;
        return copy as object as TService ?? copy.Get<TService>()
            ?? throw ServiceNotFoundInPrefabException.Create(template.Name, typeof(TService));
    }
}
