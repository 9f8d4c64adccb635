using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Shows a part of a larger content, which the wheel, a drag or a fling moves.</summary>
public sealed class ScrollView : Component, IPointerDrag, IPointerScroll
{
    /// <summary>How far one notch of the wheel goes, in units.</summary>
    const float Notch = 60;

    /// <summary>A press on content that moves faster than this stops it and means nothing else.</summary>
    const float FastestClick = 100;

    /// <summary>What stays visible beyond a piece that keys have brought into sight.</summary>
    const float Margin = 10;

    internal static readonly List<ScrollView> Active = [];

    Vector2 _pressed;

    /// <summary>What moves: an object directly below this one, as large as all there is to see.</summary>
    public Transform? Content { get; set; }

    /// <summary>How the content moves from side to side.</summary>
    public ScrollPhysics Horizontal { get; } = new();

    /// <summary>How the content moves up and down.</summary>
    public ScrollPhysics Vertical { get; } = new();

    public bool IsVertical { get; set; } = true;

    public bool IsHorizontal { get; set; }

    /// <summary>How far the content has been moved from its upper left corner; both numbers grow towards the end.</summary>
    public Vector2 Position
    {
        get => new(Horizontal.Position, Vertical.Position);
        set
        {
            Measure();
            Horizontal.JumpTo(value.X);
            Vertical.JumpTo(value.Y);
            Place();
        }
    }

    public Vector2 Limit
    {
        get
        {
            Measure();
            return new Vector2(Horizontal.End, Vertical.End);
        }
    }

    /// <summary>The content stands elsewhere than in the frame before.</summary>
    public event Action? Scrolled;

    /// <summary>Moves there in a short glide.</summary>
    public void GlideTo(Vector2 position)
    {
        Measure();
        Horizontal.JumpTo(position.X, isAnimated: true);
        Vertical.JumpTo(position.Y, isAnimated: true);
    }

    /// <summary>The position as a share of the way to the end.</summary>
    public Vector2 NormalizedPosition
    {
        get => Vector2.Clamp(Position / Vector2.Max(Limit, new Vector2(0.0001f)), Vector2.Zero, Vector2.One);
        set => Position = value * Limit;
    }

    public bool IsDragging => Vertical.Current == ScrollPhysics.State.Dragging || Horizontal.Current == ScrollPhysics.State.Dragging;

    public bool IsAnimating => Vertical.IsAnimating || Horizontal.IsAnimating;

    /// <summary>Whether nothing covers its middle.</summary>
    internal bool IsReachable => HitTest.Reaches(Object, Transform.ToWorld(Transform.Rect.Center));

    public void OnMayDrag(PointerEvent pointer)
    {
        if (MathF.Max(MathF.Abs(Horizontal.Velocity), MathF.Abs(Vertical.Velocity)) > FastestClick)
            pointer.PreventClick();
        _pressed = PlaceOf(pointer);
        Hold(Horizontal);
        Hold(Vertical);
    }

    // The way from the press to here counts too.
    public void OnBeginDrag(PointerEvent pointer)
    {
        Horizontal.BeginDrag(-_pressed.X, (float)Clock.RealTime);
        Vertical.BeginDrag(_pressed.Y, (float)Clock.RealTime);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var point = PlaceOf(pointer);
        if (IsHorizontal)
            Horizontal.Drag(-point.X, (float)Clock.RealTime);
        if (IsVertical)
            Vertical.Drag(point.Y, (float)Clock.RealTime);
        Place();
    }

    public void OnEndDrag(PointerEvent pointer) => LetGo();

    public void OnScroll(PointerEvent pointer)
    {
        Measure();
        var turn = Turned(pointer.Scroll) * Notch;
        if (IsVertical)
            Vertical.Glide(-turn.Y);
        if (IsHorizontal)
            Horizontal.Glide(IsVertical || turn.X != 0 ? turn.X : -turn.Y);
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
        if (!IsAnimating)
            return;
        Horizontal.Tick(Clock.RealDelta);
        Vertical.Tick(Clock.RealDelta);
        Place();
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled()
    {
        Active.Remove(this);
        LetGo();
    }

    /// <summary>Takes in at once that the content has another size.</summary>
    public void Refresh()
    {
        Measure();
        Place();
    }

    /// <summary>Glides until a piece of the content can be seen, with its whole row if that has room.</summary>
    internal void Reveal(Transform piece)
    {
        var row = piece;
        while (row.Object.Parent is { } above && above != Content?.Object)
            row = above.Transform;
        if (Content == null || row.Object.Parent == null)
            return;
        var (size, margin) = (Transform.Size, new Vector2(Margin));
        var (begin, end) = PlaceOf(row);
        if (end.X - begin.X > size.X + 1 || end.Y - begin.Y > size.Y)
            (begin, end) = PlaceOf(piece);
        GlideTo(Vector2.Clamp(Position, end + margin - size, begin - margin));
    }

    /// <summary>Glides on by so many views.</summary>
    internal void Turn(float views)
    {
        Measure();
        if (IsVertical)
            Vertical.Glide(views * Transform.Size.Y);
        else
            Horizontal.Glide(views * Transform.Size.X);
    }

    /// <summary>Ends a glide at once, where it leads.</summary>
    internal void Arrive()
    {
        Horizontal.Arrive();
        Vertical.Arrive();
        Place();
    }

    // What comes back from beyond its end, or goes to where a row begins, must arrive, also when the finger does nothing more.
    static void Hold(ScrollPhysics motion)
    {
        var mustArrive = motion.Current == ScrollPhysics.State.Elastic
            || (motion.Current == ScrollPhysics.State.Snapping && motion.NearestSnapResolver != null);
        if (!mustArrive)
            motion.Halt();
    }

    // Where a piece begins and ends, from the upper left corner of the content.
    (Vector2 Begin, Vector2 End) PlaceOf(Transform piece)
    {
        var lower = Content!.ToLocal(piece.ToWorld(new Vector2(piece.Rect.Left, piece.Rect.Bottom)));
        var upper = Content.ToLocal(piece.ToWorld(new Vector2(piece.Rect.Right, piece.Rect.Top)));
        var all = Content.Rect;
        return Transform.IsTurnedInside
            ? (new Vector2(all.Right - upper.X, all.Top - upper.Y), new Vector2(all.Right - lower.X, all.Top - lower.Y))
            : (new Vector2(lower.X - all.Left, all.Top - upper.Y), new Vector2(upper.X - all.Left, all.Top - lower.Y));
    }

    Vector2 PlaceOf(PointerEvent pointer) => Turned(pointer.In(Transform));

    // Where one reads from the right, the way to the end leads to the left.
    Vector2 Turned(Vector2 way) => Transform.IsTurnedInside ? way with { X = -way.X } : way;

    void LetGo()
    {
        Horizontal.EndDrag((float)Clock.RealTime);
        Vertical.EndDrag((float)Clock.RealTime);
    }

    void Measure()
    {
        if (Content == null)
            return;
        var room = Content.Size - Transform.Size;
        Horizontal.SetEnd(IsHorizontal ? room.X : 0);
        Vertical.SetEnd(IsVertical ? room.Y : 0);
    }

    void Place()
    {
        if (Content == null)
            return;
        var size = Content.Size;
        var corner = new Vector2(-Horizontal.Position, Vertical.Position);
        var place = corner + new Vector2(Content.Pivot.X, Content.Pivot.Y - 1) * size;
        if (Content.AnchorMin == Vector2.UnitY && Content.AnchorMax == Vector2.UnitY && Content.AnchoredPosition == place)
            return;
        Content.Pin(Vector2.UnitY, place, size);
        Scrolled?.Invoke();
    }
}
