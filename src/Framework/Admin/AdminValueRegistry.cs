using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Tervin.Engine;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The marked values of all living services, for the administration panel.</summary>
public static class AdminValueRegistry
{
    static AdminValueRegistry() => App.Ended += MemberData.Clear;

    /// <summary>A value is about to leave the panel with its context; the path is its own.</summary>
    public static event Action<string>? Removing;

    public static Dictionary<MemberInfo, AdminValueData> MemberData { get; } = [];

    /// <summary>Takes a value in; of two objects of one class the later one is edited.</summary>
    public static void RegisterMember(MemberInfo memberInfo, string path, IList? choices, object obj, object context)
    {
        if (SuperUser.IsActive())
            MemberData[memberInfo] = new AdminValueData(path, choices, obj, context);
        else
            PalvoAdminLateRegistry.AddAdminListener();
    }

    public static bool TryGetMember(MemberInfo member, out AdminValueData? data) => MemberData.TryGetValue(member, out data);

    /// <summary>The present value.</summary>
    public static object? GetInstance(MemberInfo member)
    {
        if (!MemberData.TryGetValue(member, out var data))
            return null;
        return member switch
        {
            FieldInfo field => field.GetValue(data.Instance),
            PropertyInfo property => property.GetValue(data.Instance),
            _ => null,
        };
    }

    public static IList? GetChoices(MemberInfo member) => MemberData.GetValueOrDefault(member)?.Choices;

    /// <summary>Writes a value, given as such or as text; one that does not fit raises an error and changes nothing.</summary>
    public static bool TrySetValue(MemberInfo member, object? newValue)
    {
        if (!MemberData.TryGetValue(member, out var data))
            return false;
        if (member is PropertyInfo property)
            property.SetValue(data.Instance, ConvertTo(property.PropertyType, newValue));
        else if (member is FieldInfo field)
            field.SetValue(data.Instance, ConvertTo(field.FieldType, newValue));
        return true;
    }

    public static MemberInfo? GetMemberByPath(string path) => MemberData.FirstOrDefault(entry => entry.Value.Path == path).Key;

    /// <summary>Lets go of what ends with a context, whether or not anyone can see it now.</summary>
    public static void RemoveByContext(object context)
    {
        foreach (var (member, data) in MemberData.Where(entry => entry.Value.Context == context).ToList())
        {
            Removing.SafeInvoke(data.Path);
            MemberData.Remove(member);
        }
    }

    static object? ConvertTo(Type type, object? value) =>
        type.IsEnum ? Enum.Parse(type, value?.ToString() ?? "") : Convert.ChangeType(value, type);
}
