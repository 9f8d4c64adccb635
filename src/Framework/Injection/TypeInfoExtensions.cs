using System;
using System.Collections.Generic;
using System.Linq;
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

    public static ResolutionModel[] GetResolutionModels(Type type) => Find(Resolutions, type, static level =>
        from field in level.GetFields(Declared)
        let mark = field.GetCustomAttribute<ResolveAttribute>()
        where mark != null
        select new ResolutionModel(field, mark));

    public static (MemberInfo Member, AdminValueAttribute Mark)[] GetAdminValueMembers(Type type) => Find(AdminValues, type, static level =>
        from member in level.GetMembers(Declared)
        let mark = member.GetCustomAttribute<AdminValueAttribute>()
        where mark != null
        select (member, mark));

    /// <summary>A method stands here once for each of its marks.</summary>
    public static (MethodInfo Method, AdminMethodAttribute Mark)[] GetAdminMethods(Type type) => Find(AdminMethods, type, static level =>
        from method in level.GetMethods(Declared)
        from mark in method.GetCustomAttributes<AdminMethodAttribute>(inherit: false)
        select (method, mark));

    static T[] Find<T>(Dictionary<Type, T[]> known, Type type, Func<Type, IEnumerable<T>> look)
    {
        if (known.TryGetValue(type, out var found))
            return found;
        var members = new List<T>();
        for (var level = type; level != null && MayHaveMarks(level); level = level.BaseType)
            members.AddRange(look(level));
        return known[type] = [.. members];
    }

    // The engine and the runtime know nothing of this framework, and their classes have many members.
    static bool MayHaveMarks(Type type) => type.Assembly != typeof(Component).Assembly && type.Assembly != typeof(object).Assembly;
}
