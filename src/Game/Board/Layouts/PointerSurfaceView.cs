using System;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.Layouts;

/// <summary>Turns what one finger does into points of a rectangle. While it is down, others are ignored.</summary>
public class PointerSurfaceView : Component, IPointerPress, IPointerDrag
{
    int? _activePointerId;

    public event Action<Vector2>? OnDown;

    public event Action<Vector2>? OnDragMoved;

    public event Action? OnUp;

    /// <summary>Once in every frame while the finger is down.</summary>
    public event Action? OnTick;

    /// <summary>In whose units the points are told.</summary>
    public Transform PointerSpace { get; internal set; } = null!;

    /// <summary>A surface that is switched off lets go of its finger without a word.</summary>
    public void SetInteractable(bool interactable) => Enabled = interactable;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_activePointerId != null || pointer.Button != PointerButton.Left)
            return;
        _activePointerId = pointer.Id;
        OnDown?.Invoke(pointer.In(PointerSpace));
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id == _activePointerId)
            OnDragMoved?.Invoke(pointer.In(PointerSpace));
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Id != _activePointerId || pointer.Button != PointerButton.Left)
            return;
        _activePointerId = null;
        OnUp?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (_activePointerId != null)
            OnTick?.Invoke();
    }

    protected override void OnDisabled() => _activePointerId = null;
}
