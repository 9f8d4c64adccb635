using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Modes.Daily;

/// <summary>What stands in the place of a missing word: a stroke for each letter, and the sun if this word carries it.</summary>
public sealed class DailyWordListWordView : Component
{
    const float RiseTime = 0.3f;
    const float SetTime = 0.2f;

    readonly List<Shape> _strokes = [];
    Picture _sun = null!;
    Tween? _sunTween;

    public string Word { get; private set; } = "";

    /// <summary>Where a collected sun leaves from.</summary>
    public Transform SunPlace => _sun.Transform;

    public void SetFound()
    {
        foreach (var stroke in _strokes)
            stroke.Object.Active = false;
        SetSunActive(false);
    }

    public void SetSunActive(bool active)
    {
        _sunTween?.Kill();
        _sunTween = _sun.Transform.ScaleTo(active ? 1 : 0, active ? RiseTime : SetTime).With(active ? Eases.OutBack : Eases.OutQuad);
    }

    public void HideSunInstantly()
    {
        _sunTween?.Kill();
        _sun.Transform.Scale = Vector3.Zero;
    }

    public void SetTintColor(Color color)
    {
        foreach (var stroke in _strokes)
            stroke.Color = color;
    }

    /// <param name="saying">Where the word is missing.</param>
    /// <param name="gap">Its place there.</param>
    /// <param name="word">The word as the level writes it.</param>
    internal static DailyWordListWordView Add(Label saying, TextLink gap, string word)
    {
        const float thickness = 2.2f;

        var text = saying.Layout;
        var (first, last, size) = (text[gap.First], text[gap.First + gap.Count - 1], text.Size);
        var left = MathF.Min(first.Left, last.Left);
        var width = MathF.Max(first.Right, last.Right) - left;

        var ui = new Ui(saying.Object);
        var view = ui.Add<DailyWordListWordView>(word);
        view.Word = word;
        view.Transform.SizeDelta = new Vector2(width, size);
        view.Transform.AnchoredPosition = new Vector2(left + width / 2, first.Baseline + size / 2);
        ui = new Ui(view.Object);
        // Spread over the word, so that each letter lands above its stroke. What lies between two words is wider than between two
        // strokes: else nobody could tell where one word ends.
        var margin = size * 0.18f;
        var room = width - 2 * margin;
        var distance = MathF.Min(size * 0.3f, room / word.Length * 0.42f);
        var length = (room - (word.Length - 1) * distance) / word.Length;
        for (var i = 0; i < word.Length; i++)
        {
            var stroke = ui.Form(Palette.Ink, length, thickness, thickness / 2);
            stroke.At(Corner.BottomLeft, margin + length / 2 + i * (length + distance), -size * 0.1f);
            view._strokes.Add(stroke);
        }
        view._sun = ui.Icon(Icons.Sun, size * 1.02f).At(0, size * 0.13f);
        view._sun.Transform.Scale = Vector3.Zero;
        return view;
    }
}
