using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Keeps the picture of laid out letters ready, so that a text that stays or only moves costs nothing to prepare.</summary>
sealed class TextPainter
{
    static readonly SKTextBlobBuilder Builder = new();
    static readonly SKPaint Face = new() { IsAntialias = true };
    static readonly SKPaint Twin = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    static readonly SKPaint Soft = new() { IsAntialias = true };
    static readonly Dictionary<float, SKMaskFilter> Blurs = [];

    /// <summary>Neighbours of one colour; all their fonts lie in one picture.</summary>
    readonly List<(SKTextBlob Letters, Color? Color)> _runs = [];
    SKTextBlob?[] _single = [];
    ushort[] _ids = [];
    SKPoint[] _places = [];

    /// <summary>Forgets the picture because the letters changed.</summary>
    public void Clear()
    {
        foreach (var run in _runs)
            run.Letters.Dispose();
        _runs.Clear();
        foreach (var letter in _single)
            letter?.Dispose();
        Array.Clear(_single);
    }

    public void Draw(SKCanvas canvas, ReadOnlySpan<Letter> letters, ReadOnlySpan<CharacterPose> poses, TextStyle style, float size, Color color, float alpha)
    {
        if (style.Shadow is { } shadow)
        {
            Soft.MaskFilter = Blur(shadow.Blur);
            var place = new SKPoint(shadow.Offset.X, -shadow.Offset.Y);
            Draw(canvas, letters, poses, size, place, Soft, shadow.Color, isTwin: true, alpha * color.A);
        }
        if (style.Outline is { } outline)
        {
            Twin.StrokeWidth = outline.Width;
            var place = new SKPoint(outline.Offset.X, -outline.Offset.Y);
            Draw(canvas, letters, poses, size, place, Twin, outline.Color, isTwin: true, alpha * color.A);
        }
        Draw(canvas, letters, poses, size, default, Face, color, isTwin: false, alpha);
    }

    void Draw(SKCanvas canvas, ReadOnlySpan<Letter> letters, ReadOnlySpan<CharacterPose> poses, float size, SKPoint place, SKPaint paint, Color color, bool isTwin, float alpha)
    {
        if (!poses.IsEmpty)
        {
            DrawPosed(canvas, letters, poses, size, place, paint, color, isTwin, alpha);
            return;
        }
        if (_runs.Count == 0)
            Prepare(letters, size);
        foreach (var run in _runs)
        {
            if (Tint(paint, run.Color, color, isTwin, alpha))
                canvas.DrawText(run.Letters, place.X, place.Y, paint);
        }
    }

    void DrawPosed(SKCanvas canvas, ReadOnlySpan<Letter> letters, ReadOnlySpan<CharacterPose> poses, float size, SKPoint place, SKPaint paint, Color color, bool isTwin, float alpha)
    {
        if (_single.Length < letters.Length)
            Array.Resize(ref _single, letters.Length);
        for (var i = 0; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            var pose = poses[i];
            if (letter.IsSpace || !Tint(paint, letter.Color, color, isTwin, alpha * pose.Alpha))
                continue;

            var picture = _single[i] ??= Single(letter, size);
            var middle = letter.Width / 2;
            var x = letter.Left + middle + pose.Offset.X + place.X;
            var y = -letter.Baseline - pose.Offset.Y + place.Y;
            if (pose.Angle == 0)
            {
                canvas.DrawText(picture, x - middle, y, paint);
                continue;
            }
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(-pose.Angle);
            canvas.DrawText(picture, -middle, 0, paint);
            canvas.Restore();
        }
    }

    // A tag's colour replaces the text's, but fades with it; what lies behind a letter fades with the letter.
    static bool Tint(SKPaint paint, Color? own, Color color, bool isTwin, float alpha)
    {
        if (own is { } tag)
            color = isTwin ? color.WithAlpha(color.A * tag.A) : tag.WithAlpha(tag.A * color.A);
        paint.Color = color.ToSkia(alpha);
        return paint.Color.Alpha > 0;
    }

    void Prepare(ReadOnlySpan<Letter> letters, float size)
    {
        if (_ids.Length < letters.Length)
        {
            _ids = new ushort[letters.Length];
            _places = new SKPoint[letters.Length];
        }
        for (var i = 0; i < letters.Length;)
        {
            var first = letters[i];
            var hasInk = false;
            for (; i < letters.Length && letters[i].Color == first.Color;)
                hasInk |= AddSameFont(letters, ref i, size);
            if (hasInk && Builder.Build() is { } picture)
                _runs.Add((picture, first.Color));
        }
    }

    bool AddSameFont(ReadOnlySpan<Letter> letters, ref int i, float size)
    {
        var first = letters[i];
        var count = 0;
        for (; i < letters.Length; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Color != first.Color || letter.Glyph.Font != first.Glyph.Font || letter.Factor != first.Factor || letter.IsSlanted != first.IsSlanted)
                break;
            if (letter.IsSpace)
                continue;
            _ids[count] = letter.Glyph.Id;
            _places[count++] = new SKPoint(letter.Left, -letter.Baseline);
        }
        if (count == 0)
            return false;
        Builder.AddPositionedRun(_ids.AsSpan(0, count), first.Glyph.Font!.At(size * first.Factor, first.IsSlanted), _places.AsSpan(0, count));
        return true;
    }

    static SKTextBlob Single(in Letter letter, float size)
    {
        Builder.AddPositionedRun([letter.Glyph.Id], letter.Glyph.Font!.At(size * letter.Factor, letter.IsSlanted), [default]);
        return Builder.Build()!;
    }

    static SKMaskFilter? Blur(float blur)
    {
        if (blur <= 0)
            return null;
        if (!Blurs.TryGetValue(blur, out var filter))
            Blurs[blur] = filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return filter;
    }
}
