/*
 * Builds a pill-shaped button from a block, an icon and a label, and keeps its width in step with
 * the text. Setting Text changes the label, whose Changed event runs Fit, which sets the new
 * width.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>How much the player has of something; it grows to the right with the amount.</summary>
public sealed class Counter : Component
{
    const float Height = 30;
    const float TextStart = 31;

    Label _label = null!;
    float _end;

    public string Text
    {
        get => _label.Text;
        set => _label.SetTextRtl(value);
    }

    /// <summary>Where things that are won fly to.</summary>
    public Picture Icon { get; private set; } = null!;

    public Button Button { get; private set; } = null!;

    internal static Counter Add(Ui ui, string icon, string text, bool sells)
    {
        var block = Block.Add(ui, "Counter", new Vector2(Height), Height / 2, Palette.Paper, Palette.PaperEdge, 3);
        // With the pivot on the left edge, a change of width moves only the right end.
        block.Transform.Pivot = new Vector2(0, 0.5f);
        block.Transform.Turns = true;
        var counter = block.Add<Counter>();
        // Room after the text: the plus is 19 wide and centred 14 from the right end, so 29 leaves
        // 5.5 between them.
        counter._end = sells ? 29 : 15;

        var face = new Ui(block.Face.Object);
        counter.Icon = face.Icon(icon, 36).At(Corner.Left, 9, -0.5f);
        counter._label = face.Text(text, Lettering.Counter with { Align = TextAlign.Left }).At(Corner.Left, TextStart);
        counter._label.Changed += counter.Fit;
        Shape? plus = null;
        if (sells)
        {
            plus = face.Form(Hue.Fern.Face, 19, 19, 9.5f).At(Corner.Right, -14);
            face.Icon(Icons.Plus, 14).At(Corner.Right, -14).Source = Icons.Load(Icons.Plus, Color.White, Color.White);
        }
        counter.Button = block.Pressable(new PressMotion(block, Hue.Paper, dim: isDisabled =>
        {
            if (plus != null)
                plus.Color = isDisabled ? Hue.Fern.DisabledFace : Hue.Fern.Face;
        }));
        // The text was set before Fit was subscribed, so the first width is set by hand.
        counter.Fit();
        return counter;
    }

    /// <summary>
    /// With a plus, a text 40 wide gives 31 + 40 + 29 = 100.
    /// </summary>
    void Fit() => Transform.SizeDelta = new Vector2(TextStart + _label.PreferredSize.X + _end, Height);
}
