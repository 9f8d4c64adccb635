namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service that has been registered; say next how it is made.</summary>
public sealed class IncompleteServiceInitializer<TService> : ServiceInitializer<IncompleteServiceInitializer<TService>, TService>
{
    internal IncompleteServiceInitializer()
    {
    }

    internal override object CreateInstance() => throw IncompleteServiceDefinitionException.Create(Key);

    internal T CompleteWith<T>(T initializer) where T : ServiceInitializer
    {
        initializer.TakeOver(this);
        Locator.Replace(initializer);
        return initializer;
    }
}
