/*
 * Draws the board that BoardScene describes straight onto an SKCanvas, as the bare side of a
 * timing comparison. The constructor renders the scenery once into an image and prepares text
 * blobs, letter positions and paints; Draw then replays them. Both go through Place for the same
 * matrix, so a canvas must have the size given to the constructor. Y grows downwards here and
 * upwards in the scene, which is why scene heights and angles are negated.
 */
using System;
using System.IO;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.Bench;

/// <summary>The same board, drawn by a loop that does nothing else: everything is made ready beforehand.</summary>
sealed class BareBoard
{
    readonly float _scale;
    readonly SKPoint _middle;
    readonly SKImage _place;
    readonly SKTextBlob[] _letters = new SKTextBlob[BoardScene.Columns * BoardScene.Rows];
    readonly SKPoint[] _places = new SKPoint[BoardScene.Columns * BoardScene.Rows];
    readonly BoardScene.Capsule[] _capsules = [.. BoardScene.Capsules];
    /// <summary>
    /// Shared by Fill and the letters, so its colour has to be set again before each use.
    /// </summary>
    readonly SKPaint _fill = new() { IsAntialias = true };
    readonly SKPaint _line = new() { IsAntialias = true, IsStroke = true, StrokeWidth = BoardScene.Keyline.Width, Color = Plain(BoardScene.Keyline.Color) };
    readonly SKPaint _shadow = new()
    {
        IsAntialias = true,
        Color = Plain(BoardScene.CardShadow.Color),
        MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, BoardScene.CardShadow.Blur),
    };

    public BareBoard(int width, int height)
    {
        // The smaller ratio keeps the whole reference screen visible: a canvas twice as wide and
        // three times as high gets a scale of 2.
        _scale = Math.Min(width / Screen.Reference.X, height / Screen.Reference.Y);
        _middle = new SKPoint(width / 2f, height / 2f);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Place(surface.Canvas);
        var size = Screen.Reference;
        Resources.Load<VectorPicture>(BoardScene.PlacePath)!.Draw(surface.Canvas, SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y), Color.White);
        _place = surface.Snapshot();

        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(Resources.Folder, "fonts", "Nunito_800ExtraBold.ttf")), BoardScene.LetterSize)
        {
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
            BaselineSnap = false,
        };
        for (var i = 0; i < _letters.Length; i++)
        {
            var letter = BoardScene.LetterAt(i).ToString();
            _letters[i] = SKTextBlob.Create(letter, font)!;
            var place = BoardScene.LetterPlace(i);
            // A blob is drawn from its left end on the baseline. Half the measured width centres
            // it, and 0.35 * 21.45, about 7.5 units, lowers the baseline below the middle of the
            // cell.
            _places[i] = new SKPoint(place.X - font.MeasureText(letter) / 2, -place.Y + 0.35f * BoardScene.LetterSize);
        }
    }

    public void Draw(SKCanvas canvas)
    {
        // The snapshot is already in device pixels, so it is drawn without the board's scale.
        canvas.ResetMatrix();
        canvas.DrawImage(_place, 0, 0, SKSamplingOptions.Default);
        Place(canvas);

        var size = BoardScene.CardSize;
        var card = SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y);
        var edge = card with { Top = card.Top + 5, Bottom = card.Bottom + 5 };
        canvas.DrawRoundRect(new SKRect(edge.Left + 1, edge.Top + 2, edge.Right - 1, edge.Bottom + 2), 24, 24, _shadow);
        Fill(canvas, edge, 24, BoardScene.CardEdge);
        Fill(canvas, card, 24, BoardScene.CardFace);
        var inset = BoardScene.Keyline.Inset;
        // The radius shrinks by the inset too, so the line runs parallel to the card's corners.
        canvas.DrawRoundRect(SKRect.Inflate(card, -inset, -inset), 24 - inset, 24 - inset, _line);

        foreach (var capsule in _capsules)
        {
            // The darker copy lies 2 units lower and goes first, leaving a rim below the capsule.
            Draw(canvas, capsule, 2, capsule.Color.Times(0.76f));
            Draw(canvas, capsule, 0, capsule.Color);
        }
        _fill.Color = Plain(BoardScene.Ink);
        for (var i = 0; i < _letters.Length; i++)
            canvas.DrawText(_letters[i], _places[i].X, _places[i].Y, _fill);
    }

    void Place(SKCanvas canvas) => canvas.SetMatrix(new SKMatrix(_scale, 0, _middle.X, 0, _scale, _middle.Y, 0, 0, 1));

    void Draw(SKCanvas canvas, in BoardScene.Capsule capsule, float down, Color color)
    {
        canvas.Save();
        // Moving before turning makes the capsule turn about its own middle.
        canvas.Translate(capsule.Middle.X, -capsule.Middle.Y + down);
        canvas.RotateDegrees(-capsule.Angle);
        var half = BoardScene.Capsule.Thickness / 2;
        Fill(canvas, SKRect.Create(-capsule.Length / 2, -half, capsule.Length, 2 * half), half, color);
        canvas.Restore();
    }

    void Fill(SKCanvas canvas, SKRect box, float radius, Color color)
    {
        _fill.Color = Plain(color);
        canvas.DrawRoundRect(box, radius, radius, _fill);
    }

    static SKColor Plain(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);
}
