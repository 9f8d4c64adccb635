using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A sub-context that should outlive the scene stands below an object that does not.</summary>
public sealed class SubcontextImpersistenceException(string message) : Exception(message)
{
    public static SubcontextImpersistenceException Create(string subcontextName) =>
        new($"Subcontext '{subcontextName}' of the project context must be placed at root or as a child of project context.")
        {
            Data = { ["SubcontextName"] = subcontextName },
        };
}
