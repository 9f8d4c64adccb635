using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.MissionCenter;

/// <summary>Round dots as one form, in a box with y down from its upper left corner.</summary>
static class Dots
{
    public static Outline At(IEnumerable<Vector2> places, float radius, Vector2 box)
    {
        using var path = new SKPathBuilder();
        foreach (var place in places)
            path.AddCircle(place.X, place.Y, radius);
        return new Outline(path.Detach(), box);
    }
}
