using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows the word that is being drawn, in the capsule's colour and as wide as the word.</summary>
public sealed class WordPill : Component
{
    const float Height = 27;

    /// <summary>How long a word can still be read after the finger has let go.</summary>
    const float FoundPause = 0.5f;
    const float RefusedPause = 0.4f;

    const float FadeTime = 0.2f;

    Block _block = null!;
    Caption _caption = null!;
    Group _group = null!;

    /// <summary>The letters, for those who send them elsewhere.</summary>
    public Label Label => _caption.Label;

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
        }
    }

    /// <summary>A new word is begun.</summary>
    public void Appear()
    {
        Tweens.Kill(Object, complete: true);
        _group.Alpha = 1;
        Label.Object.Active = true;
        Object.Active = true;
    }

    /// <summary>The word was found: the pill jumps for joy and goes.</summary>
    public void Accept()
    {
        Transform.Jump();
        Leave(FoundPause);
    }

    /// <summary>There is no such word to find: the pill shakes its head and goes.</summary>
    public void Refuse()
    {
        Transform.ShakeHead();
        Leave(RefusedPause);
    }

    /// <summary>The pill goes without a word.</summary>
    public void Leave() => Leave(0);

    /// <summary>The letters have flown off.</summary>
    public void ReleaseLetters() => Label.Object.Active = false;

    internal static WordPill Add(Ui ui, Color color, string word)
    {
        var block = Block.Add(ui, "WordPill", new Vector2(Height), Height / 2, color, color, 2.5f);
        var pill = block.Add<WordPill>();
        pill._block = block;
        pill._group = block.Add<Group>();
        pill._caption = Caption.Add(block, block.Face.Object, word, Lettering.OnCapsule(16.5f) with { Tracking = 1.5f }, null, padding: 13, narrowestFit: Height);
        pill.Color = color;
        return pill;
    }

    void Leave(float pause) =>
        _group.FadeTo(0, FadeTime).With(Eases.InSine).After(pause).OnComplete(() => Object.Active = false);
}
