/*
 * Draws triangles that a subclass supplies through Build, keeping the result between pictures.
 * Rebuild only marks the mesh as stale; the next Draw calls Prepare, which refills it and asks for
 * a path. Without a path, because some point has a colour, Draw makes vertices instead.
 */
using System;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A graphic that builds its own form from triangles.</summary>
public abstract class MeshGraphic : Graphic
{
    static readonly SKPaint Paint = new() { IsAntialias = true };

    readonly Mesh _mesh = new();
    SKPath? _path;
    SKVertices? _vertices;
    Color _verticesTint;
    bool _isStale = true;

    /// <summary>Has the mesh built anew before it is drawn next.</summary>
    public void Rebuild()
    {
        _isStale = true;
        Screen.Redraw();
    }

    protected abstract void Build(Mesh mesh);

    protected internal override void Draw(in Brush brush)
    {
        if (_isStale)
            Prepare();
        if (_mesh.Points.Count == 0)
            return;
        if (_path != null)
        {
            Paint.Color = Color.ToSkia(brush.Alpha);
            brush.Canvas.DrawPath(_path, Paint);
            return;
        }
        // The graphic's colour is multiplied into the vertices, so a new colour needs new ones.
        // The brush's opacity goes into the paint instead, so fading reuses them.
        if (_vertices == null || _verticesTint != Color)
        {
            _vertices?.Dispose();
            _vertices = _mesh.ToVertices(Color);
            _verticesTint = Color;
        }
        Paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(brush.Alpha * 255));
        brush.Canvas.DrawVertices(_vertices, SKBlendMode.Modulate, Paint);
    }

    protected override void OnResized() => Rebuild();

    protected override void OnDestroyed() => Forget();

    void Prepare()
    {
        // Cleared before Build, so that a Rebuild called from within it still counts for the next
        // picture.
        _isStale = false;
        Forget();
        _mesh.Clear();
        Build(_mesh);
        _path = _mesh.ToPath();
    }

    void Forget()
    {
        _path?.Dispose();
        _vertices?.Dispose();
        _path = null;
        _vertices = null;
    }
}
