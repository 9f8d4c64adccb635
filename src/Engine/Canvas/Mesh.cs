using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Triangles in an object's own units.</summary>
public sealed class Mesh
{
    readonly List<Vector2> _points = [];
    readonly List<Color> _colors = [];
    readonly List<int> _corners = [];
    bool _hasColors;

    public IReadOnlyList<Vector2> Points => _points;

    public void Clear()
    {
        _points.Clear();
        _colors.Clear();
        _corners.Clear();
        _hasColors = false;
    }

    /// <summary>Adds a point and gives its number.</summary>
    public int Add(Vector2 point) => Add(point, Color.White);

    /// <summary>Adds a point with a colour that runs into those of its neighbours.</summary>
    public int Add(Vector2 point, Color color)
    {
        _points.Add(point);
        _colors.Add(color);
        _hasColors |= color != Color.White;
        return _points.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        _corners.Add(a);
        _corners.Add(b);
        _corners.Add(c);
    }

    /// <summary>The triangles as one path, whose edges are smooth; none when the points have colours of their own.</summary>
    internal SKPath? ToPath()
    {
        if (_hasColors)
            return null;
        using var path = new SKPathBuilder();
        for (var i = 0; i < _corners.Count; i += 3)
        {
            var (a, b, c) = (_points[_corners[i]], _points[_corners[i + 1]], _points[_corners[i + 2]]);
            // All in one sense of rotation: otherwise overlapping triangles would cancel out.
            if ((b.X - a.X) * (c.Y - a.Y) < (b.Y - a.Y) * (c.X - a.X))
                (b, c) = (c, b);
            path.MoveTo(a.X, -a.Y);
            path.LineTo(b.X, -b.Y);
            path.LineTo(c.X, -c.Y);
            path.Close();
        }
        return path.Detach();
    }

    internal SKVertices ToVertices(Color tint)
    {
        var points = new SKPoint[_corners.Count];
        var colors = new SKColor[_corners.Count];
        for (var i = 0; i < points.Length; i++)
        {
            var point = _points[_corners[i]];
            points[i] = new SKPoint(point.X, -point.Y);
            colors[i] = (_colors[_corners[i]] * tint).ToSkia();
        }
        return SKVertices.CreateCopy(SKVertexMode.Triangles, points, colors);
    }
}
