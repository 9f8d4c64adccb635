using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Trellan.Look;

namespace Velk.Board.Flights;

/// <summary>Lets the letters of a word fly from one place to another.</summary>
public sealed class WordFoundFlightAnimator : Component
{
    const int ArcSampleCount = 16;
    const float HiddenTime = 0.1f;
    const float AppearTime = 0.08f;

    readonly List<Sequence> _activeSequences = [];

    public float FlightDuration { get; internal set; } = 0.5f;

    public Ease FlightEase { get; internal set; } = Eases.InOutQuad;

    /// <summary>How much of its ink a letter still has when it lands.</summary>
    public float ArrivalAlpha { get; internal set; } = 0.5f;

    public Color FlightColor { get; internal set; } = Palette.Ink;

    /// <summary>Above 1, letters come nearer to the player half way.</summary>
    public float MidFlightScale { get; internal set; } = 1;

    /// <summary>The last part of the way, on which letters fade.</summary>
    public float FadePortion { get; internal set; } = 1;

    /// <param name="letters">The letters of the word.</param>
    /// <param name="targetWorldFontSize">How large they are where they land.</param>
    /// <param name="letterStagger">The time between one start and the next.</param>
    /// <param name="arcHeight">The bend of their way; 0 for a straight one.</param>
    /// <param name="onLetterArrived">Told for each letter.</param>
    /// <param name="onLanded">Told once, with the last of them.</param>
    /// <param name="onEnded">Told after that, and also when the flight was broken off, for those who wait for it.</param>
    public void Animate(
        IReadOnlyList<FlyingLetter> letters, float targetWorldFontSize, float letterStagger, float arcHeight,
        Action<int>? onLetterArrived, Action? onLanded, Action? onEnded = null)
    {
        if (letters.Count == 0)
        {
            onLanded?.Invoke();
            onEnded?.Invoke();
            return;
        }
        // Measured in the overlay's own units, the flight goes on rightly when the window changes meanwhile.
        var overlay = new Ui(Object).Inside("Word");
        var sequence = Tweens.Sequence();
        sequence.TiedTo(overlay.Parent);
        for (var i = 0; i < letters.Count; i++)
        {
            var index = i;
            Insert(sequence, overlay, letters[i], i * letterStagger, targetWorldFontSize, arcHeight);
            if (onLetterArrived != null)
                sequence.Call(i * letterStagger + FlightDuration, () => onLetterArrived(index));
        }
        _activeSequences.Add(sequence);
        if (onLanded != null)
            sequence.OnComplete(onLanded);
        sequence.OnKill(() =>
        {
            _activeSequences.Remove(sequence);
            overlay.Parent.Destroy();
            onEnded?.Invoke();
        });
    }

    /// <summary>Ends every flight; nobody is told of a landing.</summary>
    public void KillAll()
    {
        foreach (var sequence in _activeSequences.ToArray())
            sequence.Kill();
    }

    void Insert(Sequence sequence, Ui overlay, FlyingLetter letter, double start, float targetWorldFontSize, float arcHeight)
    {
        var label = overlay.Text(letter.Letter, Lettering.BoardLetter(1) with { Size = letter.Template.Size });
        label.IsHittable = false;
        var (from, to) = (Transform.ToLocal(letter.Source), Transform.ToLocal(letter.Target));
        var scale = Transform.ToWorldMatrix.M11;
        var endScale = targetWorldFontSize / (scale * letter.Template.Size);
        label.Transform.AnchoredPosition = from;
        label.Transform.Scale = Vector3.One * (letter.Template.Transform.ToWorldMatrix.M11 / scale);

        if (arcHeight == 0)
            sequence.Insert(start, label.Transform.MoveTo(to, FlightDuration).With(FlightEase));
        else
            sequence.Insert(start, label.Transform.MoveAlong(FlightArc.Sample(letter.Source, letter.Target, arcHeight, ArcSampleCount), FlightDuration).With(FlightEase));

        if (MidFlightScale > 1)
        {
            var nearest = MathF.Max(label.Transform.Scale.X, endScale) * MidFlightScale;
            sequence.Insert(start, label.Transform.ScaleTo(nearest, FlightDuration / 2));
            sequence.Insert(start + FlightDuration / 2, label.Transform.ScaleTo(endScale, FlightDuration / 2));
        }
        else
        {
            sequence.Insert(start, label.Transform.ScaleTo(endScale, FlightDuration).With(FlightEase));
        }

        // Seen only when it has left its place, where it would darken the letter that stays.
        label.Color = FlightColor.WithAlpha(0);
        sequence.Insert(start + HiddenTime, label.FadeTo(1, AppearTime));
        var fade = MathF.Min(FlightDuration * Math.Clamp(FadePortion, 0, 1), FlightDuration - HiddenTime - AppearTime);
        sequence.Insert(start + FlightDuration - fade, label.FadeTo(ArrivalAlpha, fade).With(FlightEase));
        if (letter.TargetLetter != letter.Letter)
            sequence.Call(start + FlightDuration / 2, () => label.Text = letter.TargetLetter);
    }

    public sealed class Factory : ObjectFactory<WordFoundFlightAnimator>;
}
