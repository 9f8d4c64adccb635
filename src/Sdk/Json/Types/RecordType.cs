/*
 * Writes a marked type as an object with one entry per field, and reads it back. Reading first
 * lets Match note where the value of each field stands. A type named in the JSON may then hand the
 * work to the converter of a derived type; otherwise the values go into the existing object, a new
 * one, or one built by Construct. Members, noted nodes and the field locator all use the same
 * index, which follows the order of the fields.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace Tervin.Quassel.Tools;

/// <summary>Types marked <see cref="JsonSerializable"/>: an object with a member for every field.</summary>
sealed class RecordType<T> : JsonType<T>
{
    /// <summary>
    /// Whether Activator can make one: a value type, or a class that is not abstract and has a
    /// public constructor without parameters.
    /// </summary>
    static readonly bool IsMade = typeof(T).IsValueType || !typeof(T).IsAbstract && typeof(T).GetConstructor([]) != null;

    readonly JsonTypes _types;
    readonly Member[] _members;
    /// <summary>
    /// Leads from both the field name and the JSON name to the member's index, and can be asked
    /// with the tree's characters without making a string.
    /// </summary>
    readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> _byName;
    readonly FieldLocator<T> _locate;
    readonly JsonCustomConstruction? _construction = typeof(T).IsValueType ? null : typeof(T).GetCustomAttribute<JsonCustomConstruction>();
    readonly bool _hasSharedNames;

    /// <summary>Derived types that JSON has named. Only those that fit are kept, so no text can fill it up.</summary>
    readonly ConcurrentDictionary<(string Name, string? Module), Type> _announced = [];

    public RecordType(JsonTypes types)
    {
        _types = types;
        var fields = types.FieldsOf(typeof(T)).Where(field => !field.IsDefined(typeof(JsonIgnore))).ToArray();
        _members = Array.ConvertAll(fields, field => Member.Of(field, types));
        // Must get the same array as the members, since _locate is called with a member's index.
        _locate = FieldLocator.For<T>(fields);
        // With the type field added there are n + 1 names for n members, so n or fewer distinct
        // ones mean a clash. Names a and b give 3 for 2 members; a twice gives 2. Only then does
        // Write pay for a set of used names.
        _hasSharedNames = _members.Select(member => member.Name).Append(QuasselJson.TYPE_FIELD_NAME).Distinct().Count() <= _members.Length;

        var byName = new Dictionary<string, int>();
        // Field names go in before JSON names, and TryAdd keeps the first entry, so a field's own
        // name wins over the same alias on another field.
        for (var i = 0; i < _members.Length; i++)
            byName.TryAdd(_members[i].FieldName, i);
        for (var i = 0; i < _members.Length; i++)
            byName.TryAdd(_members[i].Name, i);
        _byName = byName.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    public override void Write(QuasselJson.Serializer output, T value) => Write(output, value, null);

    public override void WriteAny(QuasselJson.Serializer output, object value, Type? announceIn) => Write(output, (T)value, announceIn);

    void Write(QuasselJson.Serializer output, T value, Type? announceIn)
    {
        output.Open('{');
        var written = _hasSharedNames ? new HashSet<string>() : null;
        var isFirst = true;
        // A value type has no derived types, so its name would tell the reader nothing.
        if (announceIn != null && !typeof(T).IsValueType)
        {
            Announce(output, announceIn);
            written?.Add(QuasselJson.TYPE_FIELD_NAME);
            isFirst = false;
        }
        for (var i = 0; i < _members.Length; i++)
        {
            var member = _members[i];
            ref var place = ref _locate(ref value, i);
            if (member.IsLeftOut(ref place))
                continue;
            // Checked after the omission, so two fields may share a name as long as no more than
            // one of them is written.
            if (written?.Add(member.Name) == false)
                throw new InvalidOperationException($"Field name already in use: {typeof(T)}/{member.Name}");
            if (!isFirst)
                output.Add(',');
            isFirst = false;
            output.Add(member.Label);
            member.Write(output, ref place);
        }
        output.Close('}');
    }

    public override void Read(JsonTree tree, int node, ref T? value)
    {
        // Where each field's value stands; 0, the root, for none. Of a repeated name the last one counts.
        Span<int> nodes = _members.Length <= 64 ? stackalloc int[_members.Length] : new int[_members.Length];
        var announcement = Match(tree, node, nodes);
        // Announced gives null when no name is readable, and the record then becomes null. It
        // gives T itself for an unusable name, and reading goes on below. For a derived type that
        // type's converter reads the same node again, finds itself announced and does not pass it
        // on.
        if (announcement > 0 && !typeof(T).IsValueType)
        {
            var announced = Announced(tree, announcement);
            if (announced != typeof(T))
            {
                value = announced == null ? default : (T?)_types.Of(announced).ReadAny(tree, node, value);
                return;
            }
        }
        // An object that already exists is not constructed again; its fields are filled below.
        if (_construction != null && value is null)
        {
            value = Construct(tree, nodes);
            return;
        }
        // An abstract class, or one without a public parameterless constructor, reads as null
        // here, even if an object lies in the place.
        if (!IsMade && _construction == null)
        {
            value = default;
            return;
        }
        value ??= Activator.CreateInstance<T>();
        for (var i = 0; i < nodes.Length; i++)
        {
            // Fields that the JSON does not mention keep what they hold, such as the values set by
            // the constructor.
            if (nodes[i] > 0)
                _members[i].Read(tree, nodes[i], ref _locate(ref value, i));
        }
    }

    /// <summary>Finds the value of every field and returns where the record announces its type, or 0.</summary>
    int Match(JsonTree tree, int node, Span<int> nodes)
    {
        var announcement = 0;
        // All nodes stay 0 for any other kind, so no field is read.
        if (tree.Kind(node) != JsonKind.Object)
            return announcement;

        var expected = 0;
        // Names and values alternate: the value follows its name directly, and After skips all
        // that lies inside it.
        for (var name = node + 1; name < tree.After(node); name = tree.After(name + 1))
        {
            var characters = tree.Characters(name);
            // Members usually stand in the order of the fields.
            var isExpected = expected < _members.Length && characters.SequenceEqual(_members[expected].Name);
            // The lookup also moves the expectation. With fields a, b, c and JSON holding b, c,
            // the name b is looked up as 1, and c then matches at once. An unknown name sets it
            // back to 0.
            if (isExpected || _byName.TryGetValue(characters, out expected))
                nodes[expected++] = name + 1;
            else if (characters is QuasselJson.TYPE_FIELD_NAME)
                announcement = name + 1;
        }
        return announcement;
    }

    void Announce(QuasselJson.Serializer output, Type declared)
    {
        output.Add($"\"{QuasselJson.TYPE_FIELD_NAME}\":");
        _types.Of<QuasselJson.TypeData>().Write(output, new QuasselJson.TypeData
        {
            Name = typeof(T).FullName,
            // Without its module a type of another one would not be found again, and its own fields would be lost.
            AssemblyName = typeof(T).Assembly == declared.Assembly ? null : typeof(T).Assembly.GetName().Name,
        });
    }

    /// <summary>The type that the JSON names, if it is a record that fits here; else this one. None when no name is given.</summary>
    Type? Announced(JsonTree tree, int node)
    {
        var data = default(QuasselJson.TypeData);
        _types.Of<QuasselJson.TypeData>().Read(tree, node, ref data);
        if (data.Name == null)
            return null;
        // A null module is part of the key, so a type named with its module and without it has two
        // entries.
        if (_announced.TryGetValue((data.Name, data.AssemblyName), out var known))
            return known;

        if (data.AssemblyName != null && !TypeNameType.IsPlain(data.AssemblyName))
            return typeof(T);
        // A missing module means that of T, which matches Announce: it leaves the module out when
        // both types share one.
        var type = TypeNameType.Find(data.Name, data.AssemblyName ?? typeof(T).Assembly.FullName!);
        // A type that is unknown, does not fit the place or is not marked falls back to T, so the
        // entry is read as the declared record.
        if (type == null || !type.IsAssignableTo(typeof(T)) || !type.IsDefined(typeof(JsonSerializable), inherit: true))
            return typeof(T);
        return _announced[(data.Name, data.AssemblyName)] = type;
    }

    /// <summary>
    /// All values are read before the object exists, because the constructor may need them.
    /// Arguments are matched by field name, not by JSON name, and stand in the order of FieldNames;
    /// one without a value stays null.
    /// </summary>
    T Construct(JsonTree tree, ReadOnlySpan<int> nodes)
    {
        var names = _construction!.FieldNames;
        var arguments = new object?[names.Length];
        var results = new object?[nodes.Length];
        for (var i = 0; i < nodes.Length; i++)
        {
            if (nodes[i] == 0)
                continue;
            results[i] = _members[i].ReadNew(tree, nodes[i]);
            if (Array.IndexOf(names, _members[i].FieldName) is >= 0 and var position)
                arguments[position] = results[i];
        }

        const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // The first constructor that fits is taken, whether public or not. Invoke turns a null
        // argument for a value type into its default.
        var constructor = typeof(T).GetConstructors(AnyInstance).FirstOrDefault(candidate => Takes(candidate, arguments))
            ?? throw new MissingMethodException($"{typeof(T)} has no constructor for the fields {string.Join(", ", names)}.");
        var value = (T)constructor.Invoke(arguments);
        // Fields passed to the constructor are stored as well, so the value from the JSON replaces
        // whatever the constructor made of it.
        for (var i = 0; i < nodes.Length; i++)
        {
            if (nodes[i] > 0)
                _members[i].Store(ref _locate(ref value, i), results[i]);
        }
        return value;
    }

    static bool Takes(ConstructorInfo constructor, object?[] arguments)
    {
        var parameters = constructor.GetParameters();
        // Null fits any parameter, while other values need the very type or a base of it: an int
        // does not fit a long parameter.
        return parameters.Length == arguments.Length
            && parameters.Zip(arguments).All(pair => pair.Second == null || pair.First.ParameterType.IsInstanceOfType(pair.Second));
    }
}
