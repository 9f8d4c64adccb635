using System;
using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Layouts;

/// <summary>Hides and shows one piece of a layout, and can lift it above a popup. A change of mind half way turns the movement round.</summary>
public sealed class LayoutItemAnimator
{
    readonly Transform _rect;
    readonly TweenWrapper _wrapper;
    Canvas? _overrideCanvas;
    Tween? _driver;
    float _driverTarget;

    public LayoutItemAnimator(string key, LayoutItemConfig config, float baseDistance, float closeDuration, Ease ease)
    {
        Key = key;
        (IsThereFirst, StaysUnderPopups) = (config.IsThereFirst, config.StaysUnderPopups);
        _rect = config.Rect;
        _wrapper = new TweenWrapper(BuildSequence(config, baseDistance, closeDuration, ease));
        _wrapper.AddCallback(new TweenBackwardEndCallback(() =>
        {
            _rect.Object.Active = false;
            SetCanvasOverrideEnabled(false);
        }));
    }

    public string Key { get; }

    /// <summary>Whether the piece stands from the first moment.</summary>
    public bool IsThereFirst { get; }

    public bool StaysUnderPopups { get; }

    /// <summary>0 is hidden, 1 is shown.</summary>
    public float CurrentT => _wrapper.CurrentNormalizedTime;

    public bool HasActiveDriver => _driver is { IsAlive: true };

    /// <summary>Follows somebody else's progress.</summary>
    public void DriveTo(float progress)
    {
        KillDriver();
        Show(progress);
    }

    /// <summary>Moves on from wherever the piece is, in the share of the time that is left to go.</summary>
    public void DriveTo(float target, float openDuration, float closeDuration, Ease ease)
    {
        if (!_rect.Object.Exists() || (HasActiveDriver ? _driverTarget : CurrentT) == target)
            return;
        KillDriver();
        var from = CurrentT;
        if (from == target)
            return;
        _driverTarget = target;
        var seconds = (from < target ? openDuration : closeDuration) * MathF.Abs(target - from);
        _driver = Tweens.Number(0, 1, seconds, share => Show(float.Lerp(from, target, Math.Clamp(share, 0, 1))))
            .With(ease).TiedTo(_rect.Object);
    }

    public void KillDriver()
    {
        var driver = _driver;
        _driver = null;
        driver?.Kill();
    }

    /// <summary>Calls once when the movement ends in any way; at once when there is none.</summary>
    public void RegisterDriverCompleted(Action onDone)
    {
        if (HasActiveDriver)
            _driver!.OnKill(onDone);
        else
            onDone();
    }

    /// <summary>Lifts the piece above every popup of its scene, or puts it back.</summary>
    public void SetCanvasOverrideEnabled(bool on)
    {
        if (on)
        {
            _rect.Object.Active = true;
            _overrideCanvas ??= _rect.Object.Get<Canvas>() ?? _rect.Object.Add<Canvas>();
            _overrideCanvas.Order = DrawingOrders.RaisedItem;
        }
        if (_overrideCanvas != null)
            _overrideCanvas.HasOwnOrder = on;
    }

    void Show(float progress)
    {
        // Also in a single step from one end to the other.
        if (progress > 0)
            _rect.Object.Active = true;
        _wrapper.GoToNormalized(progress);
    }

    Sequence BuildSequence(LayoutItemConfig config, float baseDistance, float seconds, Ease ease)
    {
        var group = _rect.Object.Get<Group>() ?? _rect.Object.Add<Group>();
        var place = _rect.AnchoredPosition;
        var distance = config.BaseDistanceOverride > 0 ? config.BaseDistanceOverride : baseDistance;
        var hidden = place + config.Direction.ToVector() * distance * config.MoveFactor;

        var sequence = Tweens.Sequence().Insert(0, group.FadeTo(1, seconds).From(0));
        if (config.Direction != Direction.InPlace)
            sequence.Insert(0, _rect.MoveTo(place, seconds).From(hidden).With(ease));
        sequence.TiedTo(_rect.Object);

        // To begin with, the piece stands where it belongs.
        _rect.AnchoredPosition = place;
        group.Alpha = 1;
        return sequence;
    }
}
