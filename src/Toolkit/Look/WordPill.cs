using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows the word that is being drawn, in the capsule's colour and as wide as the word.</summary>
public sealed class WordPill : Component
{
    const float Height = 27;

    Block _block = null!;
    Caption _caption = null!;

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    public Color Color
    {
        get => _block.Face.Color;
        set
        {
            _block.Face.Color = value;
            _block.Edge.Color = value.Times(0.76f);
            _caption.Label.Style = Lettering.OnCapsule(value, 16.5f) with { Tracking = 1.5f };
        }
    }

    internal static WordPill Add(Ui ui, Color color, string word)
    {
        var block = Block.Add(ui, "WordPill", new Vector2(Height), Height / 2, color, color, 2.5f);
        var pill = block.Add<WordPill>();
        pill._block = block;
        pill._caption = Caption.Add(block, block.Face.Object, word, Lettering.OnCapsule(color, 16.5f), null, padding: 13, narrowestFit: Height);
        pill.Color = color;
        return pill;
    }
}
