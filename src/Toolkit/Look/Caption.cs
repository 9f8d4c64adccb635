using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>An icon and a text that stand side by side, centred as one. Either may be missing.</summary>
public sealed class Caption : Component
{
    const float Gap = 0.26f;

    string? _icon;
    float _fullSize;

    public Label Label { get; private set; } = null!;

    public Picture Picture { get; private set; } = null!;

    /// <summary>As it is read, in the player's language.</summary>
    public string Text
    {
        get => Label.Text;
        set => Label.SetTextRtl(value);
    }

    public string? Icon
    {
        get => _icon;
        set
        {
            _icon = value;
            Picture.Object.Active = value != null;
            ShowIcon();
            Arrange();
        }
    }

    /// <summary>The ink of the text, and of the icon if that is a plain sign.</summary>
    public Color Ink { get; private set; }

    /// <summary>The lower edge of a plain sign.</summary>
    public Color InkEdge { get; private set; }

    /// <summary>The room on both sides; a longer text is drawn smaller.</summary>
    public float Padding { get; set; }

    /// <summary>How much nearer to its side an icon stands: a round one fits into a round end.</summary>
    public float IconReach { get; set; }

    /// <summary>How large the icon is, as a share of the text, where the usual size does not do.</summary>
    public float? IconSize { get; set; }

    /// <summary>Set for tags: the piece becomes as wide as its content, but never narrower than this.</summary>
    public float? NarrowestFit { get; set; }

    /// <summary>Where such a piece stops growing.</summary>
    public float WidestFit { get; set; } = float.PositiveInfinity;

    public void SetInk(Color ink, Color edge)
    {
        if (ink == Ink && edge == InkEdge)
            return;
        (Ink, InkEdge) = (ink, edge);
        Label.Color = ink;
        ShowIcon();
    }

    /// <summary>Gives a piece its caption, whose parts lie on the given face.</summary>
    internal static Caption Add(Component piece, SceneObject face, string text, TextStyle style, string? icon, float padding, float? narrowestFit = null)
    {
        var caption = piece.Add<Caption>();
        face.Transform.Turns = true;
        var ui = new Ui(face);
        caption.Picture = ui.Add<Picture>("Icon");
        caption.Label = ui.Add<Label>("Label");
        caption.Label.Style = style;
        caption.Label.SetTextRtl(text);
        caption.Label.Changed += caption.Arrange;
        caption.Padding = padding;
        caption.NarrowestFit = narrowestFit;
        caption._fullSize = style.Size;
        caption.Ink = style.Color;
        caption.InkEdge = style.Color;
        caption.Icon = icon;
        return caption;
    }

    protected override void OnResized() => Arrange();

    void ShowIcon()
    {
        if (_icon != null)
            Picture.Source = Icons.Load(_icon, Ink, InkEdge);
    }

    void Arrange()
    {
        // Widths grow evenly with the size, so one measure tells them all.
        var text = Text.Length == 0 ? 0 : Label.PreferredSize.X / Label.Size;
        var icon = _icon == null ? 0 : IconSize ?? (Icons.IsSign(_icon) ? 1.15f : 1.3f);
        var gap = text > 0 && icon > 0 ? Gap : 0;
        var needed = (text + icon + gap) * _fullSize;
        var reach = icon > 0 ? IconReach : 0;
        if (NarrowestFit is { } narrowest)
            Transform.Size = Transform.Size with { X = Math.Clamp(needed + 2 * Padding - reach, narrowest, WidestFit) };

        var size = _fullSize * MathF.Min(1, MathF.Max(0.1f, (Transform.Size.X - 2 * Padding + reach) / MathF.Max(needed, 1)));
        var left = -((text + icon + gap) * size + reach) / 2;
        // Each size is measured anew, with a rounding error of its own.
        if (MathF.Abs(Label.Size - size) > 0.01f)
            Label.Size = size;
        Label.Transform.AnchoredPosition = new Vector2(left + (icon + gap + text / 2) * size, 0);
        Label.Transform.SizeDelta = Vector2.Zero;
        Picture.Transform.AnchoredPosition = new Vector2(left + icon * size / 2, 0);
        Picture.Transform.SizeDelta = new Vector2(icon * size);
    }
}
