using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.Animation;

namespace Tervin.Trellan.Layouts;

/// <summary>
/// The way in which a popup comes and goes: its pieces slide and fade in, each from its own side. One movement for both
/// ways, pushed by the progress of the popup's opening.
/// </summary>
public sealed class AnimatedView : Component
{
    TweenWrapper? _wrapper;
    bool _isLeaving;
    float _progress;

    /// <summary>How far the popup was when it last turned round, and how much of the movement was seen then.</summary>
    (float Progress, float Shown) _turn;

    public List<AnimatedItemConfig> Items { get; } = [];

    public float BaseDistance { get; set; } = 60;

    public float OpeningDuration { get; set; } = 0.5f;

    public float ClosingDuration { get; set; } = 0.375f;

    public Ease Ease { get; set; } = Eases.InOutSine;

    public float CurrentT => _wrapper?.CurrentNormalizedTime ?? 0;

    /// <summary>The movement, made when it is first needed; the pieces then stand where they start.</summary>
    public TweenWrapper GetOpenCloseAnimation() => _wrapper ??= new TweenWrapper(BuildSequence());

    public void SnapTo(float progress) => GetOpenCloseAnimation().GoToNormalized(progress);

    public void Come(float progress)
    {
        Turn(isLeaving: false, progress);
        SnapTo(_turn.Progress == 1 ? 1 : float.Lerp(_turn.Shown, 1, (progress - _turn.Progress) / (1 - _turn.Progress)));
    }

    /// <summary>The same way back. What landed softly would hardly stir at first, so it hurries there.</summary>
    public void Leave(float progress)
    {
        Turn(isLeaving: true, progress);
        var left = _turn.Progress == 0 ? 0 : progress / _turn.Progress;
        SnapTo(_turn.Shown * left * left);
    }

    void Turn(bool isLeaving, float progress)
    {
        if (isLeaving != _isLeaving)
            (_isLeaving, _turn) = (isLeaving, (_progress, CurrentT));
        _progress = progress;
    }

    Sequence BuildSequence()
    {
        var sequence = Tweens.Sequence();
        sequence.TiedTo(Object);
        // A piece may swing beyond its place, but is never more than there.
        Ease fade = share => MathF.Min(1, Ease(share));
        foreach (var item in ResolveItems())
        {
            if (!item.Target.Object.Exists())
                continue;
            var group = item.Target.Object.Get<Group>() ?? item.Target.Object.Add<Group>();
            sequence.Insert(0, group.FadeTo(1, item.Duration).From(0).With(fade).After(item.Delay));
            if (item.StartScale != 1)
                sequence.Insert(0, item.Target.ScaleTo(1, item.Duration).From(new(item.StartScale, item.StartScale, 1)).With(Ease).After(item.Delay));
            if (item.Direction == Direction.InPlace)
                continue;
            var place = item.Target.AnchoredPosition;
            var distance = item.BaseDistanceOverride > 0 ? item.BaseDistanceOverride : BaseDistance;
            var start = place + item.Direction.ToVector() * distance * item.MoveFactor;
            sequence.Insert(0, item.Target.MoveTo(place, item.Duration).From(start).With(Ease).After(item.Delay));
        }
        return sequence;
    }

    /// <summary>What a piece says itself counts more than what the view says of it.</summary>
    List<AnimatedItemConfig> ResolveItems()
    {
        List<AnimatedItemConfig> items = [.. Items];
        foreach (var own in Object.AllInChildren<AnimatedItem>(includeInactive: true))
        {
            var index = items.FindIndex(item => item.Target == own.Transform);
            if (index >= 0)
                items[index] = own.ToConfig();
            else
                items.Add(own.ToConfig());
        }
        return items;
    }
}
