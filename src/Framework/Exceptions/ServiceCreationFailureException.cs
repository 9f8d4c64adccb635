/*
 * Builds the error for each way in which making a service can fail, with a message for people and
 * the same facts in Data for code that handles it. The service key is under "Type" in each case,
 * and List turns constructor arguments into text.
 */
using System;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service could not be made the way its binding says.</summary>
public sealed class ServiceCreationFailureException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>A component needs the one object that it is added to.</summary>
    public static ServiceCreationFailureException CreateForComponent(ServiceType key, object?[] arguments) =>
        new($"Service '{key}' (Component) requires a single {nameof(SceneObject)} argument. "
            + $"Use FromNew().WithArguments(sceneObject). Given arguments: {List(arguments)}")
        {
            Data = { ["Type"] = key },
        };

    /// <summary>
    /// "ArgumentTypes" holds the finished text, not an array of types; the cause stays readable as
    /// the inner exception.
    /// </summary>
    public static ServiceCreationFailureException Create(ServiceType key, object?[] arguments, Exception cause) =>
        new($"Service '{key}' can't be created with the given ctor arguments: {List(arguments)}", cause)
        {
            Data = { ["Type"] = key, ["ArgumentTypes"] = List(arguments) },
        };

    public static ServiceCreationFailureException CreateForNullGetter(ServiceType key) =>
        new($"Service '{key}' can't be created with null getter.")
        {
            Data = { ["Type"] = key },
        };

    /// <summary>
    /// The getter must not be null, since its method name is read; CreateForNullGetter covers that
    /// case.
    /// </summary>
    public static ServiceCreationFailureException Create(ServiceType key, Delegate getter, Exception? cause = null) =>
        new($"Service '{key}' can't be created with the given getter: {getter.Method.Name}", cause)
        {
            Data = { ["Type"] = key, ["FunctionName"] = getter.Method.Name },
        };

    /// <summary>
    /// Names the types and not the values: 5 and null give "System.Int32, null".
    /// </summary>
    static string List(object?[] arguments) =>
        arguments.Length == 0 ? "(none)" : string.Join(", ", arguments.Select(a => a?.GetType().ToString() ?? "null"));
}
