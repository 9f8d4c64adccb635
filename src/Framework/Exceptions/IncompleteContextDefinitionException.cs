using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A sub-context was declared without saying how it is made.</summary>
public sealed class IncompleteContextDefinitionException(string message) : Exception(message)
{
    public static IncompleteContextDefinitionException Create() => new("Initialization method of the context is not defined.");
}
