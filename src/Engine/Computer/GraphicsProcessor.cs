namespace Tervin.Engine;

/// <summary>A graphics processor, as its driver names it.</summary>
public readonly record struct GraphicsProcessor(string Vendor, string Name);
