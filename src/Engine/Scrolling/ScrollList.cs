using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>
/// Fills a scroll view with rows of one height. Only as many rows exist as can be seen; those that leave at one end
/// come back at the other.
/// </summary>
public sealed class ScrollList : Component
{
    readonly List<Row> _rows = [];
    Func<SceneObject, Component> _make = null!;
    Action<Component, int> _fill = null!;
    SceneObject _content = null!;
    ScrollView _view = null!;

    public float RowHeight { get; set; } = 44;

    public float Spacing { get; set; }

    public int Count { get; private set; }

    float Step => RowHeight + Spacing;

    /// <summary>Shows so many rows, each made from the template and filled with what belongs to its number.</summary>
    public void Show<T>(int count, Template<T> template, Action<T, int> fill) where T : Component, new()
    {
        foreach (var row in _rows)
            row.Component.Object.Destroy();
        _rows.Clear();
        _make = template.Instantiate;
        _fill = (row, index) => fill((T)row, index);
        SetCount(count);
    }

    /// <summary>Shows another number of rows and fills all that can be seen again.</summary>
    public void SetCount(int count)
    {
        Count = count;
        _content.Transform.Size = new Vector2(Transform.Size.X, MathF.Max(0, count * Step - Spacing));
        _view.Refresh();
        Refresh();
    }

    /// <summary>Fills the rows that can be seen again, after what they show has changed.</summary>
    public void Refresh()
    {
        for (var i = 0; i < _rows.Count; i++)
            _rows[i].Index = -1;
        FillVisible();
    }

    /// <summary>Brings a row into sight.</summary>
    public void ScrollTo(int index, bool glides = true)
    {
        var top = index * Step;
        var nearest = Math.Clamp(_view.Position.Y, top + RowHeight - Transform.Size.Y, top);
        if (glides)
            _view.GlideTo(new Vector2(0, nearest));
        else
            _view.Position = new Vector2(0, nearest);
    }

    protected override void OnCreated()
    {
        _content = new SceneObject("Rows", Object);
        _view = Get<ScrollView>() ?? Add<ScrollView>();
        _view.Content = _content.Transform;
        _view.Scrolled += FillVisible;
    }

    protected override void OnResized()
    {
        if (Count > 0)
            SetCount(Count);
    }

    void FillVisible()
    {
        if (Count == 0 && _rows.Count == 0)
            return;
        var needed = Math.Min(Count, (int)MathF.Ceiling(Transform.Size.Y / Step) + 1);
        while (_rows.Count < needed)
            _rows.Add(new Row(_make(_content)));

        // Each row serves every so many numbers, so scrolling by one refills one.
        var first = Math.Clamp((int)MathF.Floor(_view.Position.Y / Step), 0, Math.Max(0, Count - needed));
        for (var i = 0; i < _rows.Count; i++)
            _rows[i].IsUsed = false;
        for (var index = first; index < first + needed; index++)
            Put(_rows[index % _rows.Count], index);
        for (var i = 0; i < _rows.Count; i++)
            _rows[i].Component.Object.Active = _rows[i].IsUsed;
    }

    void Put(Row row, int index)
    {
        row.IsUsed = true;
        if (row.Index == index)
            return;
        row.Index = index;
        var place = row.Component.Transform;
        place.AnchorMin = Vector2.UnitY;
        place.AnchorMax = Vector2.One;
        place.Pivot = new Vector2(0.5f, 1);
        place.SizeDelta = new Vector2(0, RowHeight);
        place.AnchoredPosition = new Vector2(0, -index * Step);
        _fill(row.Component, index);
    }

    sealed class Row(Component component)
    {
        public Component Component => component;

        public int Index { get; set; } = -1;

        public bool IsUsed { get; set; }
    }
}
