using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A sub-context that has been declared; say next how it is made.</summary>
public sealed class IncompleteContextInitializer : ContextInitializer
{
    readonly List<ContextInitializer> _initializers;

    internal IncompleteContextInitializer(List<ContextInitializer> initializers) => _initializers = initializers;

    internal override Context CreateInstance() => throw IncompleteContextDefinitionException.Create();

    // At the end: sub-contexts are made in the order in which their bindings were completed.
    internal T CompleteWith<T>(T initializer) where T : ContextInitializer
    {
        _initializers.Remove(this);
        _initializers.Add(initializer);
        return initializer;
    }
}
