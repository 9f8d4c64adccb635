using System;
using System.Numerics;

namespace Tervin.Trellan.Look;

/// <summary>How much a content must grow for an area; 1 while it has no size.</summary>
public static class CoverScaleUtility
{
    /// <summary>Until nothing of the area is left free.</summary>
    public static float CoverScale(Vector2 contentSize, Vector2 areaSize) =>
        IsEmpty(contentSize) ? 1 : MathF.Max(areaSize.X / contentSize.X, areaSize.Y / contentSize.Y);

    /// <summary>As far as it fits in whole.</summary>
    public static float ContainScale(Vector2 contentSize, Vector2 areaSize) =>
        IsEmpty(contentSize) ? 1 : MathF.Min(areaSize.X / contentSize.X, areaSize.Y / contentSize.Y);

    static bool IsEmpty(Vector2 size) => size.X <= 0 || size.Y <= 0;
}
