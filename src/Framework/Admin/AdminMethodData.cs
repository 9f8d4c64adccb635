using System.Reflection;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A method that testers can call now, and the object that has it.</summary>
public sealed record AdminMethodData(object Instance, MethodInfo MethodInfo, object?[]? Arguments, object Context);
