using System;

namespace Tervin.Quassel.Tools;

/// <summary>The type is written and read field by field. Without this mark a value is written as its text form and cannot be read back.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class JsonSerializable(bool deepSerialize = false) : Attribute
{
    public bool DeepSerialize => deepSerialize;
}
