using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The marked methods of all living services, as buttons for the administration panel.</summary>
public static class AdminMethodRegistry
{
    static AdminMethodRegistry() => App.Ended += MethodData.Clear;

    /// <summary>A button is about to leave the panel with its context; the path is its own.</summary>
    public static event Action<string>? Removing;

    public static Dictionary<string, AdminMethodData> MethodData { get; } = [];

    /// <summary>Takes a button in; a later one of the same path replaces it.</summary>
    public static void RegisterMethod(object instance, MethodInfo methodInfo, string path, object context, object?[]? arguments)
    {
        if (SuperUser.IsActive())
            MethodData[path] = new AdminMethodData(instance, methodInfo, arguments, context);
        else
            PalvoAdminLateRegistry.AddAdminListener();
    }

    public static bool TryGetMethod(string path, out AdminMethodData? data) => MethodData.TryGetValue(path, out data);

    /// <summary>Presses the button and gives what the method answers.</summary>
    public static object? CallMethod(string path) => MethodData.TryGetValue(path, out var data)
        ? data.MethodInfo.Invoke(data.Instance, BindingFlags.DoNotWrapExceptions, binder: null, data.Arguments, culture: null)
        : null;

    /// <summary>The stored arguments by the names of the method's parameters.</summary>
    public static Dictionary<string, object?>? GetCurrentArguments(string path) => MethodData.GetValueOrDefault(path) is { } data
        ? data.MethodInfo.GetParameters().ToDictionary(p => p.Name!, p => data.Arguments![p.Position])
        : null;

    /// <summary>Lets go of what ends with a context, whether or not anyone can see it now.</summary>
    public static void RemoveByContext(object context)
    {
        foreach (var path in MethodData.Where(entry => entry.Value.Context == context).Select(entry => entry.Key).ToList())
        {
            Removing.SafeInvoke(path);
            MethodData.Remove(path);
        }
    }
}
