using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>The name of a place, or of whoever speaks, between two short lines, like the foot line of a poster.</summary>
public sealed class PlaceName : Component
{
    float _lineLength;
    float _gap;
    Label _label = null!;
    Shape _left = null!;
    Shape _right = null!;
    TextStyle _style = null!;

    /// <summary>How wide the name may be between its lines; a longer one is set smaller.</summary>
    public float Widest { get; private set; } = float.PositiveInfinity;

    public string Text
    {
        get => _label.Text;
        // The one small letter that becomes two large ones.
        set
        {
            _label.Size = _style.Size;
            _label.SetTextRtl(value.Replace("ß", "SS").ToUpperInvariant());
        }
    }

    internal static PlaceName Add(Ui ui, string text, TextStyle style, float lineLength, float gap, float widest = float.PositiveInfinity)
    {
        var name = ui.Add<PlaceName>();
        name.Widest = widest;
        name._style = style;
        name._lineLength = lineLength;
        name._gap = gap;
        name.Transform.SizeDelta = Vector2.Zero;
        ui = new Ui(name.Object);
        name._left = ui.Form(Palette.Ink, lineLength, 2, 1);
        name._right = ui.Form(Palette.Ink, lineLength, 2, 1);
        name._label = ui.Text("", style);
        name._label.Changed += name.Arrange;
        name.Text = text;
        return name;
    }

    void Arrange()
    {
        if (_label.PreferredSize.X > Widest)
        {
            // Comes back here until it fits.
            _label.Size -= 0.5f;
            return;
        }
        var reach = _label.PreferredSize.X / 2 + _gap + _lineLength / 2;
        _left.At(-reach, 0);
        _right.At(reach, 0);
    }
}
