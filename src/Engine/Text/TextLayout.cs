using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// A text laid out in a box: its lines, characters and links, and their picture. Everything is measured in the box's
/// units with y up; characters are counted without tags, from the first of the text.
/// </summary>
public sealed class TextLayout
{
    const int SizeSteps = 9;

    static readonly MarkupReader Reader = new();
    static readonly SKPaint UnderlineInk = new() { IsAntialias = true };

    readonly List<TextLine> _lines = [];
    readonly List<TextLine> _scratch = [];
    readonly List<TextLink> _links = [];
    readonly TextPainter _painter = new();
    Letter[] _letters = new Letter[16];
    CharacterPose[]? _poses;
    Vector2 _extent;

    public string Text { get; private set; } = "";

    public TextStyle Style { get; private set; } = new();

    public Rect Box { get; private set; }

    /// <summary>The text size; with automatic sizing, the one that was chosen.</summary>
    public float Size { get; private set; }

    /// <summary>How many characters there are, spaces and line ends included.</summary>
    public int Count { get; private set; }

    public IReadOnlyList<TextLine> Lines => _lines;

    public IReadOnlyList<TextLink> Links => _links;

    public TextCharacter this[int index]
    {
        get
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
            ref readonly var letter = ref _letters[index];
            return new TextCharacter(letter.Source, letter.Left, letter.Left + letter.Width, letter.Baseline, Size * letter.Factor, !letter.IsSpace);
        }
    }

    /// <summary>Lays the text out again if anything changed, which also takes back all poses. Tells whether it did.</summary>
    public bool Set(string text, TextStyle style, Rect box)
    {
        var isSame = text == Text && style == Style && Size > 0;
        if (isSame && box == Box)
            return false;

        Box = box;
        if (!isSame)
        {
            Text = text;
            Style = style;
            Count = Reader.Read(text, style, ref _letters, _links);
        }
        Size = style.AutoSize is { } range ? ChooseSize(range) : style.Size;
        LineBreaker.Break(_letters, Count, Size, style.Tracking, Width(box.Width), _lines);
        Place();
        _poses = null;
        _painter.Clear();
        return true;
    }

    /// <summary>The room the text would like, at its largest size, in lines no longer than the width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        LineBreaker.Break(_letters, Count, Style.AutoSize?.Max ?? Style.Size, Style.Tracking, Width(width), _scratch);
        return Extent(_scratch);
    }

    /// <summary>How a character is moved, turned and faded.</summary>
    public CharacterPose Pose(int index) => _poses?[index] ?? CharacterPose.None;

    public void SetPose(int index, CharacterPose pose)
    {
        if (_poses == null)
        {
            _poses = new CharacterPose[Count];
            Array.Fill(_poses, CharacterPose.None);
        }
        _poses[index] = pose;
        Screen.Redraw();
    }

    /// <summary>The link under a point of the box, if there is one.</summary>
    public TextLink? LinkAt(Vector2 point)
    {
        foreach (var link in _links)
        {
            for (var i = link.First; i < link.First + link.Count; i++)
            {
                var character = this[i];
                if (point.X >= character.Left && point.X <= character.Right && point.Y >= character.Bottom && point.Y <= character.Top)
                    return link;
            }
        }
        return null;
    }

    /// <summary>How far the picture may reach beyond the box.</summary>
    internal float Overhang
    {
        get
        {
            if (_poses != null)
                return float.PositiveInfinity;
            // Slanted letters, accents and marks leave their cells by less than their size.
            var reach = Math.Max(0, Math.Max(_extent.X - Box.Width, _extent.Y - Box.Height)) + Size;
            if (Style.Outline is { } outline)
                reach += outline.Width + outline.Offset.Length();
            if (Style.Shadow is { } shadow)
                reach += 3 * shadow.Blur + shadow.Offset.Length();
            return reach;
        }
    }

    /// <summary>Draws on a canvas whose y points down and whose zero is that of the box.</summary>
    public void Draw(SKCanvas canvas, Color color, float alpha = 1)
    {
        if (Style.Links != null)
            Underline(canvas, Style.Links.Line.ToSkia(alpha * color.A));
        _painter.Draw(canvas, _letters, Count, _poses, Style, Size, color, alpha);
    }

    /// <summary>Lets go of the picture; it is made again if it is drawn again.</summary>
    internal void Forget() => _painter.Clear();

    void Underline(SKCanvas canvas, SKColor color)
    {
        const float depth = 0.24f, thickness = 0.1f;

        UnderlineInk.Color = color;
        for (var i = 0; i < _links.Count; i++)
        {
            for (var line = 0; line < _lines.Count; line++)
            {
                var first = Math.Max(_links[i].First, _lines[line].First);
                var last = Math.Min(_links[i].First + _links[i].Count, _lines[line].First + _lines[line].Count) - 1;
                // The space at which a line ends belongs to nobody.
                while (last >= first && _letters[last].IsSpace)
                    last--;
                if (last < first)
                    continue;
                var left = Math.Min(_letters[first].Left, _letters[last].Left);
                var right = Math.Max(_letters[first].Left + _letters[first].Width, _letters[last].Left + _letters[last].Width);
                canvas.DrawRect(left, Size * depth - _letters[first].Baseline, right - left, Size * thickness, UnderlineInk);
            }
        }
    }

    float Width(float available) => Style.Wraps ? available : float.PositiveInfinity;

    float ChooseSize(SizeRange range)
    {
        if (Fits(range.Max))
            return range.Max;
        var (fitting, tooLarge) = (range.Min, range.Max);
        for (var i = 0; i < SizeSteps; i++)
        {
            var middle = (fitting + tooLarge) / 2;
            if (Fits(middle))
                fitting = middle;
            else
                tooLarge = middle;
        }
        return fitting;
    }

    bool Fits(float size)
    {
        var isWhole = LineBreaker.Break(_letters, Count, size, Style.Tracking, Width(Box.Width), _scratch);
        var extent = Extent(_scratch);
        return isWhole && extent.X <= Box.Width + LineBreaker.Slack && extent.Y <= Box.Height + LineBreaker.Slack;
    }

    Vector2 Extent(List<TextLine> lines)
    {
        var extent = Vector2.Zero;
        for (var i = 0; i < lines.Count; i++)
        {
            extent.X = Math.Max(extent.X, lines[i].Width);
            extent.Y += lines[i].Size * Letter.LineHeight * (i > 0 ? Style.LineSpacing : 1);
        }
        return extent;
    }

    void Place()
    {
        _extent = Extent(_lines);
        var top = Style.Anchor switch
        {
            TextAnchor.Top => Box.Top,
            TextAnchor.Bottom => Box.Bottom + _extent.Y,
            _ => Box.Center.Y + _extent.Y / 2,
        };
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            var lineHeight = line.Size * Letter.LineHeight;
            if (i > 0)
                top -= lineHeight * (Style.LineSpacing - 1);
            var left = Style.Align switch
            {
                TextAlign.Left => Box.Left,
                TextAlign.Right => Box.Right - line.Width,
                _ => Box.Center.X - line.Width / 2,
            };
            Place(line, left, top - lineHeight / 2 - line.Size * Letter.Middle);
            top -= lineHeight;
        }
    }

    void Place(TextLine line, float left, float baseline)
    {
        var pen = 0f;
        for (var i = line.First; i < line.First + line.Count; i++)
        {
            ref var letter = ref _letters[i];
            if (i > line.First)
                pen += LineBreaker.Gap(_letters[i - 1], letter, Size, Style.Tracking);
            letter.Width = LineBreaker.Width(letter, Size);
            letter.Left = Style.IsRightToLeft ? left + line.Width - pen - letter.Width : left + pen;
            letter.Baseline = Style.StandsAlone ? baseline + (Letter.Middle - letter.Glyph.Middle) * Size : baseline;
            pen += letter.Width;
        }
    }
}
