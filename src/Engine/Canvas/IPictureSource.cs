using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Something that a <see cref="Picture"/> can show.</summary>
public interface IPictureSource
{
    /// <summary>The size in units at which it was drawn.</summary>
    Vector2 Size { get; }

    /// <summary>Draws it stretched to fill a box, every colour multiplied by the tint.</summary>
    void Draw(SKCanvas canvas, SKRect box, Color tint);
}
