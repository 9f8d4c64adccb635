using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Marks a field that the context fills with a service before the object begins.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResolveAttribute(string? id, bool throwIfNotFound = true) : Attribute
{
    public ResolveAttribute(bool throwIfNotFound = true) : this(id: null, throwIfNotFound)
    {
    }

    public string? Id => id;

    /// <summary>Whether the object cannot do without the service; otherwise the field stays empty.</summary>
    public bool ThrowIfNotFound => throwIfNotFound;
}
