using System;
using System.Collections;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Takes the store's pictures of what is seen now. Held for a second, it turns pictures without a background on or off.</summary>
public sealed class ScreenShotButton : Component, IPointerPress, IPointerDrag
{
    const float PRESS_AND_HOLD_DUR = 1;
    const float SCALE_FACTOR = 1.3f;
    const float LongestTap = 0.5f;
    const int Pulses = 3;

    static readonly Color TransparentColor = new(0, 1, 0);

    Vector2 _holdingPointDiff;
    Vector2 _startingPoint;
    double _downInitTime;
    bool _isDragging;
    int? _pointerId;
    Routine? _press;
    Routine? _countdown;

    /// <summary>Green while pictures keep nothing behind the game.</summary>
    public Graphic Face { get; set; } = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_pointerId != null || _countdown is { IsRunning: true })
            return;
        _pointerId = pointer.Id;
        _downInitTime = Clock.RealTime;
        _startingPoint = Transform.AnchoredPosition;
        _holdingPointDiff = _startingPoint - PlaceOf(pointer);
        _press = StartRoutine(Press());
    }

    public void OnBeginDrag(PointerEvent pointer) => _isDragging = true;

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id == _pointerId)
            Transform.AnchoredPosition = PlaceOf(pointer) + _holdingPointDiff;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Id != _pointerId)
            return;
        EndPress();
        var isTap = !_isDragging && Clock.RealTime - _downInitTime <= LongestTap && Vector2.Distance(Transform.AnchoredPosition, _startingPoint) < 1e-5f;
        _isDragging = false;
        _pointerId = null;
        if (isTap)
            _countdown = StartRoutine(CaptureScreenshots());
    }

    protected override void OnEnabled() => ShowColor();

    protected override void OnDisabled()
    {
        EndPress();
        _pointerId = null;
        _isDragging = false;
    }

    IEnumerator Press()
    {
        for (float time = 0; time < PRESS_AND_HOLD_DUR; time += Clock.RealDelta)
        {
            Grow(1 + (SCALE_FACTOR - 1) * time);
            yield return null;
            if (_isDragging)
                break;
        }
        Grow(1);
        if (_isDragging)
            yield break;
        ScreenShotCapturer.IsTransparent = !ScreenShotCapturer.IsTransparent;
        ShowColor();
    }

    IEnumerator CaptureScreenshots()
    {
        var pulse = ScreenShotData.Instance.SecondsBeforeScreenShot / Pulses;
        for (var i = 0; i < Pulses; i++)
        {
            for (float time = 0; time < pulse; time += Clock.RealDelta)
            {
                Grow(1 + (SCALE_FACTOR - 1) * Math.Clamp(MathF.Sin(MathF.PI * time), 0, 1));
                yield return null;
            }
            Grow(1);
        }
        ScreenShotCapturer.CaptureScreenshots("def");
    }

    void EndPress()
    {
        _press?.Stop();
        Grow(1);
    }

    void Grow(float scale) => Transform.Scale = new Vector3(scale, scale, 1);

    void ShowColor() => Face.Color = (ScreenShotCapturer.IsTransparent ? TransparentColor : Color.White).WithAlpha(Face.Color.A);

    Vector2 PlaceOf(PointerEvent pointer) => pointer.In(Object.Parent!.Transform);
}
