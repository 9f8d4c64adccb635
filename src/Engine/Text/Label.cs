using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>A text on a canvas, laid out in its object's rectangle.</summary>
public sealed class Label : Graphic, IPreferredSize
{
    readonly TextLayout _layout = new();
    string _text = "";
    TextStyle _style = new();

    public Label() => Color = _style.Color;

    /// <summary>The text, its look or the room for it is another; poses of single characters are gone.</summary>
    public event Action? Changed;

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            MarkChanged();
        }
    }

    /// <summary>The look, with the label's present colour.</summary>
    public TextStyle Style
    {
        get => _style.Color == Color ? _style : _style with { Color = Color };
        set
        {
            Color = value.Color;
            if (_style == value)
                return;
            _style = value;
            MarkChanged();
        }
    }

    /// <summary>The text size in use. Setting it ends automatic sizing, so that a chosen size can be kept.</summary>
    public float Size
    {
        get => Layout.Size;
        set => Style = Style with { Size = value, AutoSize = null };
    }

    /// <summary>Lines, characters and links as they stand now, in the units of this object.</summary>
    public TextLayout Layout
    {
        get
        {
            _layout.Set(_text, _style, Transform.Rect);
            return _layout;
        }
    }

    /// <summary>The room the text would like; a wrapping one keeps the width it has.</summary>
    public Vector2 PreferredSize => Layout.Measure(_style.Wraps ? Transform.Size.X : float.PositiveInfinity);

    /// <summary>The link under a point of the world, if there is one.</summary>
    public TextLink? LinkAt(Vector2 world) => Layout.LinkAt(Transform.ToLocal(world));

    protected internal override float Overhang => Layout.Overhang;

    protected internal override void Draw(in Brush brush) => Layout.Draw(brush.Canvas, Color, brush.Alpha);

    protected override void OnResized() => Changed?.Invoke();

    protected override void OnDestroyed() => _layout.Forget();

    void MarkChanged()
    {
        Screen.Redraw();
        Changed?.Invoke();
    }
}
