using System;

namespace Tervin.Quassel.Tools;

/// <summary>The object is made with the constructor that takes these fields, in this order.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class JsonCustomConstruction(params string[] fieldNames) : Attribute
{
    internal string[] FieldNames => fieldNames;
}
