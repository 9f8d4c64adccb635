using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>How a sub-context is made, and which of its services its parent offers as well.</summary>
public abstract class ContextInitializer
{
    private protected ContextInitializer()
    {
    }

    internal List<ServiceType> ExposedServiceTypes { get; } = [];

    internal abstract Context CreateInstance();
}
