using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

/// <summary>A record that JSON cannot hold loses what players have earned, and nothing says so when it happens.</summary>
public sealed class StoredRecordTests
{
    /// <summary>Whose type arguments, or those of their methods, lie on players' computers and in content files.</summary>
    static readonly string[] Keepers = ["QuasselJson", "PersistentData", "PersistentDataManager", "StateManager", "EventRecords`1", "PendingGrants`1", "JsonSerializer"];

    /// <summary>Whose type arguments are read from stored or configured JSON.</summary>
    static readonly string[] Readers = ["QuasselJson", "PersistentData", "PersistentDataManager", "RemoteConfigManager", "RCInternal"];

    static readonly Type[] Collections = [typeof(List<>), typeof(HashSet<>), typeof(SortedSet<>), typeof(Queue<>), typeof(Stack<>)];

    [Fact]
    public void Everything_in_stored_and_configured_records_comes_back()
    {
        var records = Modules.SelectMany(module => module.GetTypes()).Where(type => IsMarked(type) && !IsOnlyReported(type)).ToList();
        Assert.NotEmpty(records);

        var faults = records.SelectMany(FaultsOf)
            .Concat(Modules.SelectMany(module => TypesRead(module, Readers)).Distinct().SelectMany(type => FaultsOfValue(type, "read from JSON")));

        Assert.Empty(faults);
    }

    /// <summary>Records are stored by the names of their fields, and what lies under another name is lost.</summary>
    [Fact]
    public void Every_field_of_a_stored_record_keeps_the_name_under_which_players_have_it()
    {
        var kept = Modules.SelectMany(module => TypesRead(module, Keepers))
            .Concat(Modules.SelectMany(module => module.GetTypes())
                .SelectMany(type => type.GetFields(QuasselJson.BINDING_FLAGS).Select(field => field.FieldType).Append(type.BaseType))
                .Where(type => Keepers.Contains(type?.Name))
                .SelectMany(type => type!.GenericTypeArguments));
        var records = new HashSet<Type>();
        foreach (var type in kept)
            AddRecords(type, records);
        var stored = records
            .SelectMany(record => StoredMembers(record).Select(member => $"{record.FullName![(record.Namespace!.Length + 1)..].Replace('+', '.')}.{member.Name}"))
            .ToList();

        var listed = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "stored-fields.txt")).Where(line => line != "" && line[0] != '#').ToList();
        var (missing, unknown) = (listed.Except(stored).ToList(), stored.Except(listed).ToList());
        Assert.True(missing.Count == 0,
            $"Players have it, and nobody reads it any more: {string.Join(", ", missing)}. A renamed field keeps its old name: [JsonAlias(\"old\")].");
        Assert.True(unknown.Count == 0, $"If it is new, add it to tests/stored-fields.txt: {string.Join(", ", unknown)}");
    }

    /// <summary>Some names come about only where no test leads.</summary>
    [Fact]
    public void The_list_of_stored_names_leaves_out_none_of_which_somebody_says_what_becomes_of_it()
    {
        var rules = GameKeys.All.SelectMany(static keys => keys.Travelling.Concat(keys.Staying).Concat(keys.Combined.Select(static rule => rule.key)));
        Assert.All(rules, static rule => Assert.Contains(StoredKeyList.Names, name => EntryKey.Fits(rule, name)));
    }

    static IEnumerable<Module> Modules { get; } = Directory.GetFiles(AppContext.BaseDirectory, "*.dll")
        .Where(file => FileVersionInfo.GetVersionInfo(file).CompanyName == "Tervin" && !file.EndsWith(".Tests.dll"))
        .Select(file => Assembly.Load(Path.GetFileNameWithoutExtension(file)).ManifestModule)
        .ToList();

    /// <summary>Adds a type of ours that is written by its members, and all that it holds.</summary>
    static void AddRecords(Type type, HashSet<Type> records)
    {
        foreach (var part in type.IsArray ? [type.GetElementType()!] : type.GenericTypeArguments)
            AddRecords(part, records);
        // What has no namespace is anonymous, and only written.
        if (!Modules.Contains(type.Module) || type.IsArray || type.IsEnum || type.IsGenericParameter || type.Namespace == null || !records.Add(type))
            return;
        foreach (var (_, held) in StoredMembers(type))
            AddRecords(held, records);
    }

    static IEnumerable<(string Name, Type Type)> StoredMembers(Type record) => IsMarked(record)
        ? record.GetFields(QuasselJson.BINDING_FLAGS).Where(field => IsKept(field) && !field.IsLiteral)
            .Select(field => (field.GetCustomAttribute<JsonAlias>()?.GetReplacementName() ?? field.Name, field.FieldType))
        : record.GetProperties().Select(property => (property.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? property.Name, property.PropertyType));

    static IEnumerable<string> FaultsOf(Type record)
    {
        if (!record.IsValueType && !record.IsAbstract && record.GetConstructor([]) == null && !record.IsDefined(typeof(JsonCustomConstruction)))
            yield return $"{record} has no public constructor without parameters";

        for (var type = record.BaseType; type != null && type != typeof(object); type = type.BaseType)
        {
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic).Where(field => field.IsPrivate && IsKept(field)))
                yield return $"{record} would lose {field.Name}, which is private in {type}";
        }

        foreach (var field in record.GetFields(QuasselJson.BINDING_FLAGS).Where(IsKept))
        {
            foreach (var fault in FaultsOfValue(field.FieldType, $"{record}.{field.Name}"))
                yield return fault;
            // Left out while it is the default, a value must be the default again in a new record.
            if (field.GetCustomAttribute<JsonIgnoreIfDefaultValue>() is { } omission
                && !field.IsStatic && !record.ContainsGenericParameters && record.GetConstructor([]) != null
                && field.GetValue(Activator.CreateInstance(record)) is { } initial && !initial.Equals(omission.DefaultValue))
                yield return $"{record}.{field.Name} is left out at {omission.DefaultValue ?? "nothing"} but begins as {initial}";
        }
    }

    static IEnumerable<string> FaultsOfValue(Type type, string place)
    {
        // Whoever fills the gap of a generic record is looked at in the types that derive from it.
        if (type.IsGenericParameter)
            return [];
        if (type.IsArray)
            return FaultsOfValue(type.GetElementType()!, place);
        if (type.IsAssignableTo(typeof(IDictionary)) && DictionaryArguments(type) is [var key, var value])
            return key == typeof(string) ? FaultsOfValue(value, place) : [$"{place}: {type} is not keyed by text"];
        if (type.IsGenericType && (Collections.Contains(type.GetGenericTypeDefinition()) || type.IsAssignableTo(typeof(ITuple))))
            return type.GenericTypeArguments.SelectMany(argument => FaultsOfValue(argument, place));
        if (type.IsEnum)
            return type.GetEnumUnderlyingType() == typeof(int) ? [] : [$"{place}: {type} is not based on int"];
        return IsMarked(type) || IsPlain(type) ? [] : [$"{place}: {type} carries no JSON mark"];
    }

    static bool IsKept(FieldInfo field) => !field.IsDefined(typeof(JsonIgnore));

    static Type[]? DictionaryArguments(Type type) =>
        Array.Find(type.GetInterfaces(), i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IDictionary<,>))?.GenericTypeArguments;

    static bool IsOnlyReported(Type type) => type.IsAssignableTo(typeof(CommonEventBase));

    static bool IsMarked(Type type) => type.IsDefined(typeof(JsonSerializable), inherit: true);

    // What comes back as a default value from a text that names another one has no form of its own.
    static bool IsPlain(Type type) =>
        type.IsPrimitive || type == typeof(string) || type == typeof(object) || type == typeof(DateTime) || type == typeof(JsonObject)
        || type == typeof(Type) || type == typeof(Version) || type.Namespace is "System.Numerics" or "Tervin.Engine" && type.IsValueType;

    /// <summary>The types with which a module calls the readers, out of its table of generic calls.</summary>
    static IEnumerable<Type> TypesRead(Module module, string[] readers)
    {
        const int GenericCalls = 0x2B000000;
        for (var row = 1; ; row++)
        {
            MethodBase? call;
            try
            {
                call = module.ResolveMethod(GenericCalls | row);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception exception) when (exception is ArgumentException or BadImageFormatException)
            {
                // Within a generic method the type is not known yet; its own callers name it.
                continue;
            }
            if (call?.DeclaringType is { } owner && readers.Contains(owner.Name))
            {
                foreach (var type in call.GetGenericArguments().Where(type => !type.ContainsGenericParameters))
                    yield return type;
            }
        }
    }
}
