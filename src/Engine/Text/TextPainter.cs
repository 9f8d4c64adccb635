/*
 * Draws laid out letters from text blobs that are built when Draw first needs them and kept until
 * Clear. Without poses, neighbours of one colour share a blob; with poses each visible letter has
 * its own, so that it can move, turn and fade alone. Either way the shadow is painted first, then
 * the outline, then the face. Glyphs and sizes are baked into the blobs, so Clear must follow each
 * new layout. Paints, builder and buffers are static and shared by all painters, so only one may
 * draw at a time.
 */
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

    /// <summary>
    /// Room for the glyphs of one font run, refilled for each; both arrays grow together and never
    /// shrink.
    /// </summary>
    static ushort[] _ids = new ushort[64];
    static SKPoint[] _places = new SKPoint[64];

    readonly List<Run> _runs = [];
    /// <summary>
    /// One blob per letter, at the letter's own index; null for a space.
    /// </summary>
    SKTextBlob?[]? _single;

    /// <summary>Forgets the picture because the letters changed.</summary>
    public void Clear()
    {
        foreach (var run in _runs)
            run.Letters.Dispose();
        _runs.Clear();
        if (_single == null)
            return;
        foreach (var letter in _single)
            letter?.Dispose();
        _single = null;
    }

    public void Draw(SKCanvas canvas, Letter[] letters, int count, CharacterPose[]? poses, TextStyle style, float size, Color color, float alpha)
    {
        // Each kind of picture is made only when needed; both may exist until Clear.
        if (poses == null && _runs.Count == 0)
            Prepare(letters, count, size);
        else if (poses != null && _single == null)
            PrepareSingle(letters, count, size);

        if (style.Shadow is { } shadow)
        {
            Soft.MaskFilter = SoftShadow.Blur(shadow.Blur);
            // Offsets point up but the canvas down, hence the minus. What lies behind also takes
            // the text colour's alpha: at 0.5, with alpha 0.5, the shadow keeps a quarter of its
            // own.
            Draw(canvas, letters, poses, new Layer(Soft, shadow.Color, shadow.Offset.X, -shadow.Offset.Y, IsBehind: true), alpha * color.A);
        }
        if (style.Outline is { } outline)
        {
            Twin.StrokeWidth = outline.Width;
            Draw(canvas, letters, poses, new Layer(Twin, outline.Color, outline.Offset.X, -outline.Offset.Y, IsBehind: true), alpha * color.A);
        }
        Draw(canvas, letters, poses, new Layer(Face, color, 0, 0, IsBehind: false), alpha);
    }

    void Draw(SKCanvas canvas, Letter[] letters, CharacterPose[]? poses, in Layer layer, float alpha)
    {
        if (poses == null)
        {
            foreach (var run in _runs)
            {
                if (layer.Tint(run.Color, alpha))
                    canvas.DrawText(run.Letters, layer.X, layer.Y, layer.Paint);
            }
            return;
        }
        // Poses and _single must both have one entry per letter.
        for (var i = 0; i < poses.Length; i++)
        {
            if (_single![i] is { } picture && layer.Tint(letters[i].Color, alpha * poses[i].Alpha))
                DrawPosed(canvas, picture, letters[i], poses[i], layer);
        }
    }

    static void DrawPosed(SKCanvas canvas, SKTextBlob picture, in Letter letter, in CharacterPose pose, in Layer layer)
    {
        var middle = letter.Width / 2;
        var x = letter.Left + middle + pose.Offset.X + layer.X;
        var y = layer.Y - letter.Baseline - pose.Offset.Y;
        if (pose.Angle == 0)
        {
            canvas.DrawText(picture, x - middle, y, layer.Paint);
            return;
        }
        // The canvas turns around the middle of the letter's baseline, so the blob, which starts
        // at zero, is drawn half a width to the left. Skia turns clockwise for positive angles;
        // the minus makes them turn the other way.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(-pose.Angle);
        canvas.DrawText(picture, -middle, 0, layer.Paint);
        canvas.Restore();
    }

    void Prepare(Letter[] letters, int count, float size)
    {
        if (_ids.Length < count)
        {
            _ids = new ushort[count];
            _places = new SKPoint[count];
        }
        // One pass covers one colour, and AddSameFont moves i past at least one letter. Black,
        // red, black gives three runs.
        for (var i = 0; i < count;)
        {
            var color = letters[i].Color;
            var hasInk = false;
            // The |= calls AddSameFont each time, even once there is ink; with || the loop would
            // stop moving on.
            while (i < count && letters[i].Color == color)
                hasInk |= AddSameFont(letters, ref i, count, size);
            if (hasInk)
                _runs.Add(new Run(Builder.Build()!, color));
        }
    }

    static bool AddSameFont(Letter[] letters, ref int i, int end, float size)
    {
        ref readonly var first = ref letters[i];
        var count = 0;
        for (; i < end; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.Color != first.Color || letter.Glyph.Font != first.Glyph.Font || letter.Factor != first.Factor || letter.IsSlanted != first.IsSlanted)
                break;
            // Spaces can be skipped without closing the gap, as each glyph has its own place.
            if (letter.IsSpace)
                continue;
            _ids[count] = letter.Glyph.Id;
            _places[count++] = new SKPoint(letter.Left, -letter.Baseline);
        }
        if (count == 0)
            return false;
        var font = first.Glyph.Font!.At(size * first.Factor, first.IsSlanted);
        Builder.AddPositionedRun(new ReadOnlySpan<ushort>(_ids, 0, count), font, new ReadOnlySpan<SKPoint>(_places, 0, count));
        return true;
    }

    void PrepareSingle(Letter[] letters, int count, float size)
    {
        _single = new SKTextBlob?[count];
        for (var i = 0; i < count; i++)
        {
            ref readonly var letter = ref letters[i];
            if (letter.IsSpace)
                continue;
            // Placed at zero; DrawPosed brings in the letter's place.
            Builder.AddPositionedRun([letter.Glyph.Id], letter.Glyph.Font!.At(size * letter.Factor, letter.IsSlanted), [default]);
            _single[i] = Builder.Build();
        }
    }

    /// <summary>Neighbours of one colour; all their fonts lie in one picture.</summary>
    sealed record Run(SKTextBlob Letters, Color? Color);

    /// <summary>The letters themselves, or what lies behind them.</summary>
    readonly record struct Layer(SKPaint Paint, Color Color, float X, float Y, bool IsBehind)
    {
        /// <summary>Sets the colour and tells whether there is anything to see.</summary>
        public bool Tint(Color? own, float alpha)
        {
            // A tag's colour replaces the text's but fades with it; what lies behind a letter fades with the letter.
            var color = own is not { } tag ? Color : IsBehind ? Color.WithAlpha(Color.A * tag.A) : tag.WithAlpha(tag.A * Color.A);
            var ink = color.ToSkia(alpha);
            Paint.Color = ink;
            // Alpha is a byte here, so a tint too faint for one step is not drawn at all.
            return ink.Alpha > 0;
        }
    }
}
