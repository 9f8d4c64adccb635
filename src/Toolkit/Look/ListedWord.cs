using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A word to be found. Found, it fades behind a line in the capsule's colour.</summary>
public sealed class ListedWord : Component
{
    Label _label = null!;
    Shape _line = null!;

    public string Text
    {
        get => _label.Text;
        set => _label.Text = value;
    }

    /// <summary>The room it takes in a row.</summary>
    public float Width => _label.PreferredSize.X;

    /// <summary>Draws the line through the word, at once or as a stroke of the pen.</summary>
    public void Strike(Color color, bool isDrawn = true)
    {
        _line.Object.Active = true;
        _line.Color = color;
        _label.Color = Palette.SoftInk.WithAlpha(0.6f);
        if (isDrawn)
            _line.Transform.ResizeTo(_line.Transform.SizeDelta, Moves.CapsuleSwell).From(new Vector2(0, _line.Transform.SizeDelta.Y));
    }

    /// <summary>The word is to be found again.</summary>
    public void Clear()
    {
        _line.Object.Active = false;
        _label.Color = Palette.Ink;
    }

    internal static ListedWord Add(Ui ui, string text)
    {
        var word = ui.Add<ListedWord>();
        word.Transform.SizeDelta = Vector2.Zero;
        ui = new Ui(word.Object);
        word._label = ui.Text("", Lettering.WordList);
        word._line = ui.Form(Palette.Ink, 0, 2.2f, 1.1f).At(Corner.Left);
        word._line.Transform.Pivot = new Vector2(0, 0.5f);
        word._line.Object.Active = false;
        word._label.Changed += word.Fit;
        word.Text = text;
        return word;
    }

    void Fit()
    {
        _line.Transform.AnchoredPosition = new Vector2(-Width / 2, 0);
        _line.Transform.SizeDelta = _line.Transform.SizeDelta with { X = Width };
    }
}
