using System.Numerics;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A sub-context made from a template.</summary>
public sealed class PrefabObjectContextInitializer : ContextInitializer
{
    readonly Template<Context> _prefab;
    Placement _placement;

    internal PrefabObjectContextInitializer(Template<Context> prefab) => _prefab = prefab;

    /// <summary>Lets the parent offer a service of the sub-context.</summary>
    public PrefabObjectContextInitializer Expose<TService>(string? id = null)
    {
        ExposedServiceTypes.Add(new ServiceType(typeof(TService), id));
        return this;
    }

    /// <summary>Where the sub-context stands; at the top of the scene when nothing is said.</summary>
    public PrefabObjectContextInitializer WithParent(Transform parent)
    {
        _placement.Parent = parent;
        return this;
    }

    public PrefabObjectContextInitializer WithPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        _placement.Pose = (position, rotation);
        return this;
    }

    internal override Context CreateInstance() => (Context)_placement.Instantiate(_prefab);
}
