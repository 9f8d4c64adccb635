namespace Tervin.Engine;

/// <summary>A laid out line; the count includes the spaces at its end.</summary>
public sealed record TextLine(int First, int Count, float Width, float Size);
