using System.Collections;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A value that testers can change now, and the object that has it.</summary>
public sealed record AdminValueData(string Path, IList? Choices, object Instance, object Context);
