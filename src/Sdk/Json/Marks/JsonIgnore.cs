using System;

namespace Tervin.Quassel.Tools;

/// <summary>The field is neither written nor read.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonIgnore : Attribute;
