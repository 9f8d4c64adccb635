namespace Tervin.Quassel.Tools;

/// <summary>A stored key of which the cloud has a copy.</summary>
public sealed record KeyConfig(DataType dataType, UpdatePriority updatePriority);
