namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a factory of plain objects.</summary>
public sealed class NoArgFactoryInitializer<TFactory> : ServiceInitializer<NoArgFactoryInitializer<TFactory>, TFactory>
    where TFactory : Factory.Factory, new()
{
    internal NoArgFactoryInitializer()
    {
    }

    internal override object CreateInstance() => new TFactory { OwnerContext = Locator.OwnerContext };
}
