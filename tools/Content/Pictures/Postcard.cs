using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>The small picture of a place at the head of popups: what the view "postcard" of its drawing shows.</summary>
static class Postcard
{
    const float Width = 299;
    const float Corner = 20;

    public static Drawing Cut(SourceFile place)
    {
        var card = new SvgReader(place).Read("postcard");
        var frame = SKRect.Create(card.Size.Width, card.Size.Height);
        card.Layers.Clear();
        // Most of a place lies outside, and would be drawn for nothing.
        card.Marks.RemoveAll(mark => mark is PathMark path && !Drawing.Bounds([path]).IntersectsWith(frame));
        var corner = Corner * card.Size.Width / Width;
        using var edge = new SKPathBuilder();
        edge.AddRoundRect(frame, corner, corner);
        card.Clip(0, edge.Detach());
        return card;
    }
}
