using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Curves;

/// <summary>Builds a dashed ribbon along a line of points.</summary>
static class DashedLineMesh
{
    const float Epsilon = 0.00001f;

    /// <summary>How far the corner of a sharp bend may reach, in half widths.</summary>
    const float MiterLimit = 4;

    static readonly List<Vector2> DashPoints = new(32);

    /// <summary>Adds the dashes from the line's beginning up to a share of its length.</summary>
    public static void Build(ReadOnlySpan<Vector2> line, float lineWidth, float dashLength, float gapLength, float progress, Mesh mesh)
    {
        var length = 0f;
        for (var i = 1; i < line.Length; i++)
            length += Vector2.Distance(line[i - 1], line[i]);
        if (lineWidth <= 0 || length <= Epsilon)
            return;
        var visible = Math.Clamp(progress, 0, 1) * length;
        var dash = MathF.Max(dashLength, 0.01f);
        var step = dash + MathF.Max(gapLength, 0);
        for (var start = 0f; start < visible - Epsilon; start += step)
        {
            Collect(line, start, MathF.Min(start + dash, visible));
            AddRibbon(lineWidth / 2, mesh);
        }
    }

    /// <summary>Takes the piece of the line between two ways from its beginning.</summary>
    static void Collect(ReadOnlySpan<Vector2> line, float from, float to)
    {
        DashPoints.Clear();
        var before = 0f;
        for (var i = 1; i < line.Length && before < to; i++)
        {
            var length = Vector2.Distance(line[i - 1], line[i]);
            var after = before + length;
            if (length > Epsilon && after > from + Epsilon)
            {
                if (DashPoints.Count == 0)
                    DashPoints.Add(Vector2.Lerp(line[i - 1], line[i], MathF.Max(0, (from - before) / length)));
                DashPoints.Add(Vector2.Lerp(line[i - 1], line[i], MathF.Min(1, (to - before) / length)));
            }
            before = after;
        }
    }

    static void AddRibbon(float half, Mesh mesh)
    {
        for (var i = 0; i < DashPoints.Count; i++)
        {
            var offset = OffsetAt(i, half);
            var left = mesh.Add(DashPoints[i] + offset);
            var right = mesh.Add(DashPoints[i] - offset);
            if (i == 0)
                continue;
            mesh.AddTriangle(left - 2, right - 2, right);
            mesh.AddTriangle(right, left, left - 2);
        }
    }

    /// <summary>From the middle of the ribbon to its left edge, so that neighbouring pieces meet.</summary>
    static Vector2 OffsetAt(int index, float half)
    {
        var next = Side(Math.Min(index, DashPoints.Count - 2));
        if (index == 0 || index == DashPoints.Count - 1)
            return next * half;
        var sum = Side(index - 1) + next;
        if (sum.Length() <= Epsilon)
            return next * half;
        var middle = Vector2.Normalize(sum);
        var share = Vector2.Dot(next, middle);
        return share <= Epsilon ? next * half : middle * MathF.Min(half / share, MiterLimit * half);
    }

    static Vector2 Side(int segment)
    {
        var way = DashPoints[segment + 1] - DashPoints[segment];
        var length = way.Length();
        return length <= Epsilon ? Vector2.Zero : new Vector2(-way.Y, way.X) / length;
    }
}
