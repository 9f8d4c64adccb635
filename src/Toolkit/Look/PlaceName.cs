using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The name of a place between two short lines, like the foot line of a poster.</summary>
public sealed class PlaceName : Component
{
    const float LineLength = 20;
    const float Gap = 12;

    Label _label = null!;
    Shape _left = null!;
    Shape _right = null!;

    public string Text
    {
        get => _label.Text;
        set => _label.Text = value.ToUpperInvariant();
    }

    internal static PlaceName Add(Ui ui, string text)
    {
        var name = ui.Add<PlaceName>();
        name.Transform.SizeDelta = Vector2.Zero;
        ui = new Ui(name.Object);
        name._left = ui.Form(Palette.Ink, LineLength, 2, 1);
        name._right = ui.Form(Palette.Ink, LineLength, 2, 1);
        name._label = ui.Text("", Lettering.PlaceName);
        name._label.Changed += name.Arrange;
        name.Text = text;
        return name;
    }

    void Arrange()
    {
        var reach = _label.PreferredSize.X / 2 + Gap + LineLength / 2;
        _left.At(-reach, 0);
        _right.At(reach, 0);
    }
}
