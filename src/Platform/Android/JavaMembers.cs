using System;
using System.Collections.Concurrent;
using System.Reflection;

namespace Tervin.Platform.Android;

/// <summary>Finds members by the names that Java knows them by, and remembers them: layouts ask for some all the time.</summary>
static class JavaMembers
{
    const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    // The Java side calls from threads of its own.
    static readonly ConcurrentDictionary<(Type, string, int), MethodInvoker> Methods = [];

    public static object? Call(Type type, object? target, string name, object?[] arguments)
    {
        if (!Methods.TryGetValue((type, name, arguments.Length), out var method))
            Methods[(type, name, arguments.Length)] = method = FindMethod(type, name, arguments.Length);
        return method.Invoke(target, arguments.AsSpan());
    }

    public static object? Get(Type type, object? target, string name)
    {
        var field = type.GetField(Ours(name), Members) ?? throw new MissingFieldException(type.Name, name);
        return field.GetValue(target);
    }

    static MethodInvoker FindMethod(Type type, string name, int arguments)
    {
        var method = Array.Find(type.GetMethods(Members), method => method.Name == Ours(name) && method.GetParameters().Length == arguments);
        return MethodInvoker.Create(method ?? throw new MissingMethodException(type.Name, name));
    }

    // Java begins the names of members small.
    static string Ours(string name) => char.ToUpperInvariant(name[0]) + name[1..];
}
