/*
 * Turns the type name kept in a custom rule into a new combinator object by reflection; whichever
 * step fails hands its own reason to the caller's callback and gives null, so the caller must be
 * ready for a rule without a combinator.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Finds the combinator that a rule names.</summary>
static class Combinators
{
    public static IDataCombinator? Create(string entryKey, string? name, Action<UserDataErrorReason, string> report)
    {
        if (string.IsNullOrEmpty(name))
        {
            report(UserDataErrorReason.NoTypeRef, $"Custom rule for '{entryKey}' has no combinator type assigned at runtime");
            return null;
        }
        Type? type;
        try
        {
            // An unknown type gives null here, but a malformed or unloadable assembly name can
            // still throw, so the two outcomes are reported apart.
            type = Type.GetType(name);
        }
        catch (Exception exception)
        {
            report(UserDataErrorReason.TypeGetThrew, $"Custom rule for '{entryKey}': Type.GetType('{name}') threw {Describe(exception)}");
            return null;
        }
        if (type == null)
        {
            report(UserDataErrorReason.TypeNotFound, $"Custom rule for '{entryKey}': type '{name}' not found (was it renamed, or left out of the build?)");
            return null;
        }
        // After this test the cast below cannot fail. Structs are refused too, even when they
        // implement the interface.
        if (!type.IsClass || type.IsAbstract || type.ContainsGenericParameters || !type.IsAssignableTo(typeof(IDataCombinator)))
        {
            report(UserDataErrorReason.NotCombinator, $"Custom rule for '{entryKey}': type '{name}' is not a concrete IDataCombinator class");
            return null;
        }
        try
        {
            // Needs a public constructor without parameters. An exception from inside that
            // constructor arrives wrapped in a TargetInvocationException, so the report names the
            // wrapper.
            return (IDataCombinator)Activator.CreateInstance(type)!;
        }
        catch (Exception exception)
        {
            report(UserDataErrorReason.InstantiationFailed, $"Custom rule for '{entryKey}': Activator.CreateInstance('{name}') threw {Describe(exception)}");
            return null;
        }
    }

    public static string Describe(Exception exception) => $"{exception.GetType().Name}: {exception.Message}";
}
