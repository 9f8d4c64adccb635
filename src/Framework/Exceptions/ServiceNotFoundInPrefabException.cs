using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The root of a template lacks the component that it was bound for.</summary>
public sealed class ServiceNotFoundInPrefabException(string message) : Exception(message)
{
    public static ServiceNotFoundInPrefabException Create(string prefabName, Type type) =>
        new($"Prefab '{prefabName}' does not contain component '{type}'.")
        {
            Data = { ["PrefabName"] = prefabName, ["Type"] = type },
        };
}
