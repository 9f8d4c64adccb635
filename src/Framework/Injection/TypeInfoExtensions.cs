using System;
using System.Collections.Generic;
using System.Reflection;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The marked members of classes, looked up once for each class: its own first, then those it inherits.</summary>
static class TypeInfoExtensions
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<Type, ResolutionModel[]> Resolutions = [];
    static readonly Dictionary<Type, (MemberInfo, AdminValueAttribute)[]> AdminValues = [];
    static readonly Dictionary<Type, (MethodInfo, AdminMethodAttribute)[]> AdminMethods = [];

    public static ResolutionModel[] GetResolutionModels(Type type) => Find(Resolutions, type, static (level, found) =>
    {
        foreach (var field in level.GetFields(Declared))
        {
            if (field.GetCustomAttribute<ResolveAttribute>() is { } mark)
                found.Add(new ResolutionModel(field, mark));
        }
    });

    public static (MemberInfo Member, AdminValueAttribute Mark)[] GetAdminValueMembers(Type type) => Find(AdminValues, type, static (level, found) =>
    {
        foreach (var member in level.GetMembers(Declared))
        {
            if (member.GetCustomAttribute<AdminValueAttribute>() is { } mark)
                found.Add((member, mark));
        }
    });

    /// <summary>A method stands here once for each of its marks.</summary>
    public static (MethodInfo Method, AdminMethodAttribute Mark)[] GetAdminMethods(Type type) => Find(AdminMethods, type, static (level, found) =>
    {
        foreach (var method in level.GetMethods(Declared))
        {
            foreach (var mark in method.GetCustomAttributes<AdminMethodAttribute>(inherit: false))
                found.Add((method, mark));
        }
    });

    static T[] Find<T>(Dictionary<Type, T[]> known, Type type, Action<Type, List<T>> look)
    {
        if (known.TryGetValue(type, out var found))
            return found;
        var members = new List<T>();
        for (var level = type; level != null && MayHaveMarks(level); level = level.BaseType)
            look(level, members);
        return known[type] = [.. members];
    }

    // The engine and the runtime know nothing of this framework, and their classes have many members.
    static bool MayHaveMarks(Type type) => type.Assembly != typeof(Component).Assembly && type.Assembly != typeof(object).Assembly;
}
