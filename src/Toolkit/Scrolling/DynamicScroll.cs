using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Scrolling;

/// <summary>
/// A list of any length whose rows may differ in size. Only those near the viewport exist, and it comes to rest at the
/// beginning of a row. For equal rows of one template the engine's <see cref="ScrollList"/> is simpler.
/// </summary>
public sealed class DynamicScroll : Component
{
    ItemVirtualizer _rows = null!;
    Transform _content = null!;
    ScrollView _view = null!;

    /// <summary>To be set in the template, as is whether it snaps.</summary>
    public bool IsHorizontal { get; set; }

    public float ItemSpacing { get; set; }

    /// <summary>How far beyond the viewport rows are kept ready, as a share of its size.</summary>
    public float BufferRatio { get; set; } = 0.5f;

    /// <summary>Whether the list comes to rest only where a row begins.</summary>
    public bool SnapToItem { get; set; } = true;

    public int ItemCount => _rows.ItemCount;

    public bool IsDragging => _view.IsDragging;

    public bool IsAnimating => _view.IsAnimating;

    /// <summary>How far the list has been scrolled, from 0 to 1.</summary>
    public float NormalizedPosition
    {
        get => IsHorizontal ? _view.NormalizedPosition.X : _view.NormalizedPosition.Y;
        set => _view.NormalizedPosition = new Vector2(value);
    }

    /// <summary>The motion itself, to tune it.</summary>
    public ScrollPhysics Physics => IsHorizontal ? _view.Horizontal : _view.Vertical;

    float Extent => IsHorizontal ? Transform.Size.X : Transform.Size.Y;

    /// <summary>Shows other rows, from the first one on.</summary>
    public void SetItems(IReadOnlyList<DynamicScrollItem> items)
    {
        _rows.SetItems(items, ItemSpacing);
        Fit();
        _view.Position = Vector2.Zero;
        ShowRows();
    }

    public void Clear() => SetItems([]);

    /// <summary>Brings the beginning of a row to that of the viewport, as far as the list reaches.</summary>
    public void ScrollTo(int index, bool animated)
    {
        if (IsDragging || index < 0 || index >= ItemCount)
            return;
        Physics.JumpTo(_rows.OffsetOf(index), animated);
        _view.Refresh();
    }

    /// <summary>Glides until the whole row can be seen, or its beginning where it is longer than the viewport.</summary>
    public void Reveal(int index)
    {
        if (IsDragging || index < 0 || index >= ItemCount)
            return;
        var (start, end) = (_rows.OffsetOf(index), _rows.EndOf(index));
        if (start < Physics.Position || end - start > Extent)
            Physics.JumpTo(start, isAnimated: true);
        else if (end > Physics.Position + Extent)
            Physics.JumpTo(end - Extent, isAnimated: true);
    }

    public void ScrollToTop(bool animated) => ScrollTo(0, animated);

    /// <summary>Gives a row another size; what is on the screen stays where it is.</summary>
    public void UpdateItemHeight(int index, float newHeight)
    {
        if (index < 0 || index >= ItemCount)
            return;
        var (extent, start) = (_rows.TotalExtent, _rows.OffsetOf(index));
        _rows.UpdateHeight(index, newHeight, ItemSpacing);
        var position = Physics.Position;
        Fit();
        if (start < position)
            Physics.JumpTo(position + _rows.TotalExtent - extent);
    }

    protected override void OnCreated()
    {
        _content = new SceneObject("Rows", Object).Transform;
        _rows = new ItemVirtualizer(_content, IsHorizontal);
        _view = Get<ScrollView>() ?? Add<ScrollView>();
        _view.Content = _content;
        _view.IsHorizontal = IsHorizontal;
        _view.IsVertical = !IsHorizontal;
        // Keys that come into the list choose its first or last row at once.
        _view.Scrolled += ShowRows;
        if (SnapToItem)
            Physics.NearestSnapResolver = stop => _rows.NearestOffset(stop, Extent);
    }

    protected override void OnResized() => Fit();

    // After the view has moved its content, and before anything is drawn.
    protected override void OnLateUpdate() => ShowRows();

    protected override void OnDisabled()
    {
        // Hidden with its screen, the list keeps its rows for when it comes back.
        if (Object.ActiveInHierarchy)
            _rows.DespawnAll();
    }

    void ShowRows() => _rows.Apply(Physics.Position, Extent, BufferRatio);

    void Fit()
    {
        _content.Size = IsHorizontal ? new Vector2(_rows.TotalExtent, Transform.Size.Y) : new Vector2(Transform.Size.X, _rows.TotalExtent);
        _view.Refresh();
    }
}
