namespace Tervin.Palvo.ServiceLocator;

/// <summary>A sub-context that stands in the scene already.</summary>
public sealed class InstancedObjectContextInitializer : ContextInitializer
{
    readonly Context _instance;

    internal InstancedObjectContextInitializer(Context instance) => _instance = instance;

    /// <summary>Lets the parent offer a service of the sub-context.</summary>
    public InstancedObjectContextInitializer Expose<TService>(string? id = null)
    {
        ExposedServiceTypes.Add(new ServiceType(typeof(TService), id));
        return this;
    }

    internal override Context CreateInstance() => _instance;
}
