using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Gives testers a button in the administration panel that calls the method; one for each mark.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AdminMethodAttribute(string path, params object?[]? arguments) : Attribute
{
    public string Path => path;

    public object?[]? Arguments => arguments;
}
