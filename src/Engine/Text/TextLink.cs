namespace Tervin.Engine;

/// <summary>The characters between a pair of link tags.</summary>
public sealed record TextLink(string Id, int First, int Count);
