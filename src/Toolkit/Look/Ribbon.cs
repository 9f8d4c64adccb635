/*
 * Builds a band around a text, with a mirrored tail behind each end. Add makes the pieces and ties
 * Fit to the label's Changed event, so band and tails follow each new text. Color shades edge and
 * tails from one colour.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>A band with a word of praise, whose ends are folded back.</summary>
public sealed class Ribbon : Component
{
    const float Height = 28;

    static readonly Outline Tail = new("M0 3H27L20 15L27 27H0Z", 27, 30);

    readonly Shape[] _tails = new Shape[2];
    Block _band = null!;

    /// <summary>The band is as long as its text.</summary>
    public Label Label { get; private set; } = null!;

    public Color Color
    {
        get => _band.Face.Color;
        set
        {
            _band.Face.Color = value;
            _band.Edge.Color = value.Times(0.72f);
            foreach (var tail in _tails)
                tail.Color = value.Times(0.6f);
        }
    }

    internal static Ribbon Add(Ui ui, Color color, string text)
    {
        var ribbon = ui.Add<Ribbon>();
        ribbon.Transform.SizeDelta = Vector2.Zero;
        ribbon.Transform.Turns = false;
        ui = new Ui(ribbon.Object);
        for (var i = 0; i < ribbon._tails.Length; i++)
        {
            ribbon._tails[i] = ui.Form(color, Tail);
            // The factor is -1 for the first tail and 1 for the second, which turns the notch
            // outwards on both sides.
            ribbon._tails[i].Transform.Scale = new Vector3(i * 2 - 1, 1, 1);
        }
        ribbon._band = Block.Add(ui, "Band", Vector2.Zero, 10, color, color, 3);
        ribbon.Label = new Ui(ribbon._band.Face.Object).Text("", Lettering.OnCapsule(16.5f));
        // Must come before SetTextRtl, or the first text would not size the band.
        ribbon.Label.Changed += ribbon.Fit;
        ribbon.Label.SetTextRtl(text);
        ribbon.Color = color;
        return ribbon;
    }

    void Fit()
    {
        // A text 100 wide gives a band of 140, with tails at -73.5 and 73.5.
        var width = Label.PreferredSize.X + 40;
        _band.Transform.SizeDelta = new Vector2(width, Height);
        for (var i = 0; i < _tails.Length; i++)
            _tails[i].At((i * 2 - 1) * (width / 2 + 3.5f), -6);
    }
}
