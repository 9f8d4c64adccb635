using System;

namespace Tervin.Quassel.Tools;

/// <summary>The type is written and read field by field. Without this mark only its text form is written, and nothing is read.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class JsonSerializable(bool deepSerialize = false) : Attribute
{
    public bool DeepSerialize => deepSerialize;
}
