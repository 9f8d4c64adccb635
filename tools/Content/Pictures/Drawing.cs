using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>A drawing as a flat list of marks, every one at its final place.</summary>
public sealed class Drawing(SKSize size)
{
    public SKSize Size => size;

    public List<Mark> Marks { get; } = [];

    public List<Layer> Layers { get; } = [];

    /// <summary>Numbers that stand with the drawing, by their names, such as how far a place rises behind a board.</summary>
    public Dictionary<string, float> Data { get; } = [];

    /// <summary>Makes the marks from the given one on see-through as one piece.</summary>
    public void Fade(int first, float opacity)
    {
        var group = Marks.GetRange(first, Marks.Count - first);
        if (opacity >= 1 || group.Count == 0)
            return;
        Marks.RemoveRange(first, group.Count);
        // A real group costs a picture of its own each time it is drawn. One shape does not need it, nor do shapes of one plain colour.
        if (InOnePiece(group) is { } piece)
        {
            Marks.Add(piece with { Ink = piece.Ink.Faded(opacity) });
            return;
        }
        Marks.Add(new FadeMark(opacity, Bounds(group)));
        Marks.AddRange(group);
        Marks.Add(new EndMark());
    }

    /// <summary>Shows the marks from the given one on only inside a path.</summary>
    public void Clip(int first, SKPath path)
    {
        Marks.Insert(first, new ClipMark(path));
        Marks.Add(new EndMark());
    }

    public SKRect Bounds(int first, int end) => Bounds(Marks.GetRange(first, end - first));

    static PathMark? InOnePiece(List<Mark> group)
    {
        if (group is [PathMark only])
            return only;
        if (group[0] is not PathMark { Ink: { Line: null, Gradient: null } ink } || !group.All(mark => mark is PathMark path && path.Ink == ink))
            return null;
        using var union = new SKPath.OpBuilder();
        foreach (var mark in group)
            union.Add(((PathMark)mark).Path, SKPathOp.Union);
        var whole = new SKPath();
        return union.Resolve(whole) ? new PathMark(whole, ink) : null;
    }

    public static SKRect Bounds(IEnumerable<Mark> marks)
    {
        var bounds = SKRect.Empty;
        // What can be seen inside the groups that are open.
        var windows = new Stack<SKRect>([SKRect.Create(float.MinValue / 2, float.MinValue / 2, float.MaxValue, float.MaxValue)]);
        foreach (var mark in marks)
        {
            switch (mark)
            {
                case ClipMark clip: windows.Push(SKRect.Intersect(windows.Peek(), clip.Path.TightBounds)); break;
                case FadeMark: windows.Push(windows.Peek()); break;
                case EndMark: windows.Pop(); break;
                case PathMark path when SKRect.Intersect(windows.Peek(), Reach(path)) is { IsEmpty: false } box:
                    bounds = bounds.IsEmpty ? box : SKRect.Union(bounds, box);
                    break;
            }
        }
        return bounds;
    }

    static SKRect Reach(PathMark path)
    {
        var box = path.Path.TightBounds;
        if (path.Ink.Line is { } line)
        {
            // Sharp corners and square ends stick out; a little more than needed does no harm.
            var reach = line.Width / 2 * (line.Join == SKStrokeJoin.Miter ? line.Miter : 1.5f);
            box.Inflate(reach, reach);
        }
        return box;
    }
}

public sealed record Layer(string Name, int First, int End);

public abstract record Mark;

public sealed record PathMark(SKPath Path, Ink Ink) : Mark;

public sealed record FadeMark(float Opacity, SKRect Bounds) : Mark;

public sealed record ClipMark(SKPath Path) : Mark;

public sealed record EndMark : Mark;

/// <summary>A colour or gradient; drawn along the path when there is a line, else filling it.</summary>
public sealed record Ink(SKColor Color, Gradient? Gradient, Line? Line)
{
    public Ink Faded(float opacity) => this with { Color = Color.WithAlpha((byte)(Color.Alpha * opacity + 0.5f)) };
}

public sealed record Line(float Width, SKStrokeCap Cap, SKStrokeJoin Join, float Miter, float[] Dashes, float DashStart)
{
    public Line Scaled(float scale) => this with { Width = Width * scale, Dashes = [.. Dashes.Select(dash => dash * scale)], DashStart = DashStart * scale };
}

public sealed record Gradient(bool IsRadial, SKPoint From, SKPoint To, SKMatrix Matrix, IReadOnlyList<(float At, SKColor Color)> Stops);
