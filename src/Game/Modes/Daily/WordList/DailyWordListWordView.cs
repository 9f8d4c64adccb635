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

    /// <param name="ui">Where the saying stands.</param>
    /// <param name="word">The word as the level writes it.</param>
    /// <param name="box">The room of the word in the saying, from its baseline up.</param>
    /// <param name="size">The size of the saying's letters.</param>
    internal static DailyWordListWordView Add(Ui ui, string word, Rect box, float size)
    {
        const float thickness = 2.2f;

        var view = ui.Add<DailyWordListWordView>(word);
        view.Word = word;
        view.Transform.SizeDelta = new Vector2(box.Width, box.Height);
        view.Transform.AnchoredPosition = box.Center;
        ui = new Ui(view.Object);
        // Spread over the whole word, so that each letter lands above its stroke.
        var length = MathF.Min(size * 0.46f, box.Width / word.Length * 0.68f);
        var pitch = word.Length > 1 ? (box.Width - 1 - length) / (word.Length - 1) : 0;
        for (var i = 0; i < word.Length; i++)
        {
            var stroke = ui.Form(Palette.Ink, length, thickness, thickness / 2);
            stroke.At(Corner.BottomLeft, 0.5f + length / 2 + i * pitch, -size * 0.1f);
            view._strokes.Add(stroke);
        }
        view._sun = ui.Icon(Icons.Sun, size * 1.02f).At(0, size * 0.13f);
        view._sun.Transform.Scale = Vector3.Zero;
        return view;
    }
}
