using System;

namespace Tervin.Quassel.Tools.Internal;

/// <summary>Marks a field that tools may show but not change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
