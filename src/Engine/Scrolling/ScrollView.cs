using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Shows a part of a larger content, which the wheel, a drag or a fling moves.</summary>
public sealed class ScrollView : Component, IPointerDrag, IPointerScroll
{
    /// <summary>How far one notch of the wheel goes, in units.</summary>
    const float Notch = 60;

    ScrollMotion _x;
    ScrollMotion _y;
    Vector2 _lastPoint;

    /// <summary>What moves: an object directly below this one, as large as all there is to see.</summary>
    public Transform? Content { get; set; }

    public bool IsVertical { get; set; } = true;

    public bool IsHorizontal { get; set; }

    /// <summary>How far the content has been moved from its upper left corner; both numbers grow towards the end.</summary>
    public Vector2 Position
    {
        get => new(_x.Position, _y.Position);
        set
        {
            Measure();
            _x.JumpTo(value.X);
            _y.JumpTo(value.Y);
            Place();
        }
    }

    public Vector2 Limit
    {
        get
        {
            Measure();
            return new Vector2(_x.End, _y.End);
        }
    }

    /// <summary>The content stands elsewhere than in the frame before.</summary>
    public event Action? Scrolled;

    /// <summary>Moves there in a short glide.</summary>
    public void GlideTo(Vector2 position)
    {
        Measure();
        _x.GlideTo(position.X);
        _y.GlideTo(position.Y);
    }

    public void OnMayDrag(PointerEvent pointer)
    {
        if (_x.IsFast || _y.IsFast)
            pointer.PreventClick();
        _x.Halt();
        _y.Halt();
        _lastPoint = pointer.In(Transform);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        _x.Hold();
        _y.Hold();
    }

    public void OnDrag(PointerEvent pointer)
    {
        var point = pointer.In(Transform);
        var way = point - _lastPoint;
        _lastPoint = point;
        if (IsHorizontal)
            _x.Drag(-way.X);
        if (IsVertical)
            _y.Drag(way.Y);
        Place();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _x.Release();
        _y.Release();
    }

    public void OnScroll(PointerEvent pointer)
    {
        Measure();
        var turn = pointer.Scroll * Notch;
        if (IsVertical)
            _y.Turn(-turn.Y);
        if (IsHorizontal)
            _x.Turn(IsVertical || turn.X != 0 ? turn.X : -turn.Y);
    }

    protected override void OnCreated()
    {
        if (Get<Clip>() == null)
            Add<Clip>();
        // Gaps between the rows can be dragged too.
        if (Get<Graphic>() == null)
            Add<HitArea>();
        Place();
    }

    protected override void OnUpdate()
    {
        Measure();
        if (!_x.IsMoving && !_y.IsMoving)
            return;
        _x.Step(Clock.RealDelta);
        _y.Step(Clock.RealDelta);
        Place();
    }

    protected override void OnDisabled()
    {
        _x.Release();
        _y.Release();
    }

    /// <summary>Takes in at once that the content has another size.</summary>
    internal void Refresh()
    {
        Measure();
        Place();
    }

    void Measure()
    {
        if (Content == null)
            return;
        var room = Content.Size - Transform.Size;
        _x.SetEnd(IsHorizontal ? room.X : 0);
        _y.SetEnd(IsVertical ? room.Y : 0);
    }

    void Place()
    {
        if (Content == null)
            return;
        var size = Content.Size;
        var corner = new Vector2(-_x.Position, _y.Position);
        var place = corner + new Vector2(Content.Pivot.X, Content.Pivot.Y - 1) * size;
        if (Content.AnchorMin == Vector2.UnitY && Content.AnchorMax == Vector2.UnitY && Content.AnchoredPosition == place)
            return;
        Content.Pin(Vector2.UnitY, place, size);
        Scrolled?.Invoke();
    }
}
