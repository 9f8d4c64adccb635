using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The key of a service: its type and an optional name. No name and an empty one are two keys.</summary>
public readonly record struct ServiceType(Type? Type, string? Id = null)
{
    public bool Equals(ServiceType other) => ReferenceEquals(Type, other.Type) && string.Equals(Id, other.Id);

    public override int GetHashCode()
    {
        var hash = Type?.GetHashCode() ?? 0;
        return Id == null ? hash : HashCode.Combine(hash, Id);
    }

    public override string ToString() => (Type?.ToString() ?? "(None)") + (Id == null ? "" : $" ({Id})");
}
