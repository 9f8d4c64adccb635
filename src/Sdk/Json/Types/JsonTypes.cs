/*
 * Finds the converter for a type and keeps it for later calls. With picks the set that belongs to
 * some binding flags, Of looks in that set, and Create chooses a converter by the shape of the
 * type when there is none yet. Converters made here mostly receive this object, so that they can
 * ask for those of their elements and fields. The sets are shared between threads, hence the
 * concurrent dictionaries.
 */
using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Knows for every type how its values are written and read. Each type is looked into once.</summary>
sealed class JsonTypes(BindingFlags bindingFlags)
{
    static readonly JsonTypes Usual = new(QuasselJson.BINDING_FLAGS);
    /// <summary>
    /// Each set of flags needs its own converters, because the flags decide which fields a record
    /// has.
    /// </summary>
    static readonly ConcurrentDictionary<BindingFlags, JsonTypes> Others = [];

    readonly ConcurrentDictionary<Type, JsonType> _types = [];

    public static JsonTypes With(BindingFlags bindingFlags) =>
        bindingFlags == QuasselJson.BINDING_FLAGS ? Usual : Others.GetOrAdd(bindingFlags, flags => new JsonTypes(flags));

    /// <summary>
    /// Two threads may both run Create for one type, but GetOrAdd keeps a single result and gives
    /// it to both. Create may itself call Of, as it does for Quaternion, because the dictionary
    /// runs it outside its locks.
    /// </summary>
    public JsonType Of(Type type) => _types.TryGetValue(type, out var known) ? known : _types.GetOrAdd(type, Create);

    /// <summary>
    /// The cast holds only while Create answers a type T with a JsonType&lt;T&gt;, so a new case
    /// there must keep to that.
    /// </summary>
    public JsonType<T> Of<T>() => (JsonType<T>)Of(typeof(T));

    /// <summary>The fields that make up a record.</summary>
    public FieldInfo[] FieldsOf(Type type) => type.GetFields(bindingFlags);

    JsonType Create(Type type)
    {
        // The order matters: the first case that fits wins. A dictionary marked JsonSerializable
        // is still written as a dictionary, and a generic type that Generic does not know goes on
        // to the record check.
        if (Simple(type) is { } simple)
            return simple;
        if (type.IsEnum)
            return Make(typeof(EnumType<>), type);
        if (type.IsArray)
            return type.IsSZArray
                ? Make(typeof(ArrayType<>), type.GetElementType()!)
                : Make(typeof(GridType<,>), type, type.GetElementType()!);
        if (DictionaryArguments(type) is [var key, var value])
            return key == typeof(string) ? Make(typeof(DictionaryType<,>), type, value) : Make(typeof(UnsupportedDictionaryType<>), type);
        if (type.IsGenericType && Generic(type) is { } generic)
            return generic;
        return Make(type.IsDefined(typeof(JsonSerializable), inherit: true) ? typeof(RecordType<>) : typeof(OtherType<>), type);
    }

    /// <summary>
    /// Bool, char, float and double are primitive too, so they must stand above the IsPrimitive
    /// case, which takes the remaining ones such as byte and short.
    /// </summary>
    JsonType? Simple(Type type) => type switch
    {
        _ when type == typeof(string) => new TextType(),
        _ when type == typeof(bool) => new BoolType(),
        _ when type == typeof(char) => new CharacterType(),
        _ when type == typeof(int) => new IntegerType<int>(),
        _ when type == typeof(long) => new IntegerType<long>(),
        _ when type == typeof(float) => new FloatType<float>("G7"),
        _ when type == typeof(double) => new FloatType<double>("G15"),
        _ when type.IsPrimitive => Make(typeof(IntegerType<>), type),
        _ when type == typeof(DateTime) => new DateType(),
        _ when type == typeof(object) => new ObjectType(this),
        _ when type == typeof(JsonObject) => new TreeType(this),
        _ when type == typeof(Type) => new TypeNameType(),
        _ when type == typeof(Version) => new VersionType(),
        _ when type == typeof(Color) => new ColorType(),
        _ when type == typeof(Quaternion) => new RotationType(Of<Vector4>()),
        _ when type == typeof(Vector2) => new VectorType<Vector2, float>(shortest: 2, "G7", part => part.FloatValue),
        _ when type == typeof(Vector3) => new VectorType<Vector3, float>(shortest: 2, "G7", part => part.FloatValue),
        _ when type == typeof(Vector4) => new VectorType<Vector4, float>(shortest: 2, "G7", part => part.FloatValue),
        _ when type == typeof(Rect) => new VectorType<Rect, float>(shortest: 4, "G7", part => part.FloatValue),
        _ when type == typeof(Vector2Int) => new VectorType<Vector2Int, int>(shortest: 2, "D", part => part.IntValue),
        _ when type == typeof(Vector3Int) => new VectorType<Vector3Int, int>(shortest: 3, "D", part => part.IntValue),
        _ => null,
    };

    JsonType? Generic(Type type)
    {
        // Only the exact definitions count: a generic class derived from List<T> matches none of
        // them and is treated as a record or as another type.
        var definition = type.GetGenericTypeDefinition();
        if (definition == typeof(List<>))
            return Make(typeof(ListType<>), type.GenericTypeArguments);
        if (definition == typeof(HashSet<>) || definition == typeof(SortedSet<>))
            return Make(typeof(SetType<,>), type, type.GenericTypeArguments[0]);
        if (definition == typeof(Stack<>))
            return Make(typeof(StackType<>), type.GenericTypeArguments);
        if (definition == typeof(Queue<>))
            return Make(typeof(QueueType<>), type.GenericTypeArguments);
        return type.IsAssignableTo(typeof(ITuple)) ? Make(typeof(TupleType<>), type) : null;
    }

    /// <summary>
    /// The key and value types come from the implemented interface, so a class derived from
    /// Dictionary&lt;string, int&gt; gives string and int too. A Hashtable has no such interface
    /// and gives null.
    /// </summary>
    static Type[]? DictionaryArguments(Type type) => type.IsAssignableTo(typeof(IDictionary))
        ? Array.Find(type.GetInterfaces(), i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IDictionary<,>))?.GenericTypeArguments
        : null;

    JsonType Make(Type definition, params Type[] arguments)
    {
        var type = definition.MakeGenericType(arguments);
        // A converter made here needs a public constructor that takes either just a JsonTypes or
        // nothing. Those with other arguments, such as FloatType, are created directly in Simple.
        var needsTypes = type.GetConstructor([typeof(JsonTypes)]) != null;
        return (JsonType)Activator.CreateInstance(type, needsTypes ? [this] : [])!;
    }
}
