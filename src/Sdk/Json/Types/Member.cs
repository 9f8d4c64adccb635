/*
 * Connects a field of a record with its JSON name and with the converter for its content.
 * RecordType makes its members through Of, then passes each one a reference to where the field
 * lies. Reading goes either straight into that place, or through ReadNew and later Store when the
 * object has yet to be constructed.
 */
using System;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tervin.Quassel.Tools;

/// <summary>One field of a record, reached through the place where it lies.</summary>
abstract class Member(FieldInfo info)
{
    public string FieldName { get; } = info.Name;

    /// <summary>The name in JSON.</summary>
    public string Name { get; } = info.GetCustomAttribute<JsonAlias>()?.GetReplacementName() ?? info.Name;

    /// <summary>The name as it is written, with quotes and colon.</summary>
    public string Label => field ??= QuasselJson.Serialize(Name) + ":";

    public static Member Of(FieldInfo field, JsonTypes types)
    {
        // Fixed fields are sorted out first, so a JsonDate on one has no effect. It has none on a
        // DateTime? field either, since the type must be exactly DateTime.
        if (FieldLocator.IsFixed(field))
            return new FixedMember(field, types);
        if (field.FieldType == typeof(DateTime) && field.GetCustomAttribute<JsonDate>() is { } format)
            return new Member<DateTime>(field, types, new DateTextType(format));
        return (Member)Activator.CreateInstance(typeof(Member<>).MakeGenericType(field.FieldType), field, types, null)!;
    }

    public abstract bool IsLeftOut(ref byte place);

    public abstract void Write(QuasselJson.Serializer output, ref byte place);

    public abstract void Read(JsonTree tree, int node, ref byte place);

    /// <summary>Reads a value for an object that does not exist yet.</summary>
    public abstract object? ReadNew(JsonTree tree, int node);

    public abstract void Store(ref byte place, object? value);
}

sealed class Member<T>(FieldInfo field, JsonTypes types, JsonType<T>? type) : Member(field)
{
    /// <summary>
    /// The references are reinterpreted without a check, so T must be exactly the field's type and
    /// the place must belong to this field.
    /// </summary>
    readonly Place<T> _content = new(types, type);
    readonly JsonIgnoreIfDefaultValue? _omission = field.GetCustomAttribute<JsonIgnoreIfDefaultValue>();

    /// <summary>
    /// Both sides are compared as boxed objects, so their types must agree: a long field holding 0
    /// is not left out for a default of the int 0.
    /// </summary>
    public override bool IsLeftOut(ref byte place) => _omission != null && Equals(Unsafe.As<byte, T?>(ref place), _omission.DefaultValue);

    public override void Write(QuasselJson.Serializer output, ref byte place) => _content.Write(output, Unsafe.As<byte, T?>(ref place));

    public override void Read(JsonTree tree, int node, ref byte place) => _content.Read(tree, node, ref Unsafe.As<byte, T?>(ref place));

    public override object? ReadNew(JsonTree tree, int node)
    {
        var value = default(T);
        _content.Read(tree, node, ref value);
        return value;
    }

    /// <summary>
    /// The value must be what ReadNew of the same member gave, because the cast unboxes to exactly
    /// T.
    /// </summary>
    public override void Store(ref byte place, object? value) => Unsafe.As<byte, T?>(ref place) = (T?)value;
}
