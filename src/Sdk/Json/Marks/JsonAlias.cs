using System;

namespace Tervin.Quassel.Tools;

/// <summary>The field has another name in JSON.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonAlias(string alias) : Attribute
{
    public string GetReplacementName() => alias;
}
