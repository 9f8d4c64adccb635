namespace Tervin.Engine;

/// <summary>Shows a backdrop once more, over whatever lies before it; without one it is a plain sheet.</summary>
public sealed class Reflection : Graphic
{
    public Backdrop? Source { get; set; }

    protected internal override void Draw(in Brush brush)
    {
        if (Source.Exists() && Source.DrawAgain(brush.Canvas, brush.Alpha * Color.A))
            return;
        using var paint = new SkiaSharp.SKPaint { Color = Color.WithAlpha(brush.Alpha * Color.A).ToSkia() };
        brush.Canvas.DrawRect(brush.Box, paint);
    }
}
