using SkiaSharp;

namespace Tervin.Quassel.Core;

/// <summary>A picture that is known by its name.</summary>
public sealed record NamedIcon(string Name, SKImage Image);
