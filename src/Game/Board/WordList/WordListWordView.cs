using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Trellan.Look;
using Velk.Board.Covers;

namespace Velk.Board.WordList;

/// <summary>A word of the list: open, covered, tinted by a hint, or found and struck.</summary>
public sealed class WordListWordView : Component, ISpawnable
{
    const float LineWidth = 2.2f;
    const float GrowTime = 0.1f;
    const float ShrinkTime = 0.15f;

    const float TintShade = 0.45f;

    static readonly Color FoundInk = Palette.SoftInk.WithAlpha(0.6f);

    Color _foundColor = Palette.SoftInk;
    Sequence? _punch;

    public Label Text { get; internal set; } = null!;

    public Shape FoundLine { get; internal set; } = null!;

    /// <summary>Peeps out from behind the word's first letter; for what events attach to it.</summary>
    public Picture CenterBackAddon { get; internal set; } = null!;

    /// <summary>The place behind the word's last letter.</summary>
    public Transform RightAddonParent { get; internal set; } = null!;

    public string PlainWord { get; private set; } = "";

    bool IsFound => FoundLine.Object.Active;

    public void SetWord(string word, float fontSize) => SetWord(word, fontSize, HiddenStyle.Open, new CoverPlan(word, []));

    public void SetWord(string word, float fontSize, HiddenStyle style, CoverPlan plan)
    {
        PlainWord = word;
        Text.Style = StyleOf(fontSize) with { Color = Text.Color };
        CoveredText.Show(Text, word, CoverRenderer.Render(word, style, plan));
    }

    /// <summary>The colour of the line through the word: that of its capsule.</summary>
    public void SetFoundColor(Color color) => FoundLine.Color = _foundColor = color;

    public void SetFound(bool isFound)
    {
        _punch?.Kill();
        Transform.Scale = Vector3.One;
        FoundLine.Object.Active = isFound;
        Text.Color = isFound ? FoundInk : Palette.Ink;
        if (!isFound)
            return;
        CoveredText.Show(Text, PlainWord, PlainWord);
        FoundLine.Color = _foundColor;
        FoundLine.Transform.SizeDelta = new Vector2(Text.PreferredSize.X, LineWidth);
    }

    /// <summary>The word's letters have just arrived.</summary>
    public void SetFoundAnimated(bool isFound)
    {
        SetFound(isFound);
        if (!isFound)
            return;
        FoundLine.Transform.ResizeTo(FoundLine.Transform.SizeDelta, Moves.CapsuleSwell).From(new Vector2(0, LineWidth));
        Swell();
    }

    /// <summary>Grows for a moment, so that the eye finds it.</summary>
    public void Swell()
    {
        _punch?.Kill();
        _punch = Tweens.Sequence()
            .Append(Transform.ScaleTo(1.25f, GrowTime).With(Eases.OutQuad))
            .Append(Transform.ScaleTo(1, ShrinkTime).With(Eases.InQuad));
        _punch.TiedTo(Object);
    }

    /// <summary>A hint shows letters of this word. Its colour is made so dark that it can be read on any sky.</summary>
    public void SetTintColor(Color color)
    {
        if (!IsFound)
            Text.Color = color.Times(TintShade);
    }

    public void SetAddon(IPictureSource? addon)
    {
        CenterBackAddon.Source = addon;
        CenterBackAddon.Object.Active = addon != null;
    }

    public void OnSpawn()
    {
        _foundColor = Palette.SoftInk;
        SetFound(false);
        SetAddon(null);
    }

    /// <summary>The letters keep their distance in proportion to their size.</summary>
    internal static TextStyle StyleOf(float fontSize)
    {
        var style = Lettering.WordList;
        return style with { Size = fontSize, Tracking = style.Tracking * fontSize / style.Size, HasTags = false };
    }

    public sealed class Pool : ObjectPool<WordListWordView>;
}
