/*
 * Writes a field whose value is taken once, when the member is made, and hands that value back on
 * reading. Member.Of picks it for the fields that FieldLocator.IsFixed accepts, and the place
 * passed to its methods is ignored.
 */
using System;
using System.Reflection;

namespace Tervin.Quassel.Tools;

/// <summary>A constant of a record: it is written like any field, and reading leaves it alone.</summary>
sealed class FixedMember(FieldInfo field, JsonTypes types) : Member(field)
{
    readonly object? _value = field.GetValue(null);
    readonly Type _declared = field.FieldType;
    readonly JsonIgnoreIfDefaultValue? _omission = field.GetCustomAttribute<JsonIgnoreIfDefaultValue>();

    public override bool IsLeftOut(ref byte place) => _omission != null && Equals(_value, _omission.DefaultValue);

    public override void Write(QuasselJson.Serializer output, ref byte place)
    {
        // An object field holding 5 is written by the int type, with object passed as the declared
        // one.
        if (_value == null)
            output.Add("null");
        else
            types.Of(_value.GetType()).WriteAny(output, _value, _value.GetType() == _declared ? null : _declared);
    }

    public override void Read(JsonTree tree, int node, ref byte place)
    {
    }

    /// <summary>
    /// The JSON is ignored, so a constructor argument filled from this field gets the constant.
    /// </summary>
    public override object? ReadNew(JsonTree tree, int node) => _value;

    public override void Store(ref byte place, object? value)
    {
    }
}
