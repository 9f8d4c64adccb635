using System;

namespace Tervin.Quassel.Tools;

/// <summary>The field is left out while it holds the given value, or nothing when none is given.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonIgnoreIfDefaultValue(object? value = null) : Attribute
{
    public object? DefaultValue => value;
}
