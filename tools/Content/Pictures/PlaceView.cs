using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>A smaller picture of a place: what one of the views in its drawing shows.</summary>
static class PlaceView
{
    /// <param name="place">The drawing of the place.</param>
    /// <param name="view">Which of its views is cut out.</param>
    /// <param name="corner">The radius of the corners, as a share of the width.</param>
    public static Drawing Cut(SourceFile place, string view, float corner)
    {
        var card = new SvgReader(place).Read(view);
        var frame = SKRect.Create(card.Size.Width, card.Size.Height);
        card.Layers.Clear();
        // Most of a place lies outside, and would be drawn for nothing.
        card.Marks.RemoveAll(mark => mark is PathMark path && !Drawing.Bounds([path]).IntersectsWith(frame));
        using var edge = new SKPathBuilder();
        edge.AddRoundRect(frame, corner * card.Size.Width, corner * card.Size.Width);
        card.Clip(0, edge.Detach());
        return card;
    }
}
