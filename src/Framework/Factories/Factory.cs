using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Factory;

/// <summary>Makes a new item at every call, gives it its services and forgets it.</summary>
public abstract class Factory
{
    internal Context OwnerContext { get; set; } = null!;

    private protected T Fulfill<T>(T item) where T : class
    {
        OwnerContext.FulfillDependencies(item);
        return item;
    }
}
