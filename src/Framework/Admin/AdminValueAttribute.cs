using System;
using System.Collections;
using System.Linq;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Lets testers see and change a field or property in the administration panel, under a path such as "Shop/Discount".</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AdminValueAttribute(string path, object? choices = null) : Attribute
{
    public string Path => path;

    /// <summary>The values that can be chosen; any value when there are none.</summary>
    public IList? Choices { get; } = choices is Array array ? array.Cast<object?>().ToList() : choices as IList;
}
