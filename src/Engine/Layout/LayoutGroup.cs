using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Arranges the objects directly below its own, whenever something that matters has changed.</summary>
public abstract class LayoutGroup : Component
{
    static readonly List<LayoutGroup> Active = [];
    static long _seenChange = -1;

    readonly List<Transform> _items = [];
    int _arranged;

    /// <summary>The room between the edges and the objects.</summary>
    public Border Padding { get; set; }

    /// <summary>Where the objects gather when there is room left: (0, 1) is the upper left, (0.5, 0.5) the middle.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>Makes the group as wide as its objects need.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>Makes the group as high as its objects need.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>The objects that take part, in order.</summary>
    private protected List<Transform> Items => _items;

    private protected Vector2 Inner => Transform.Size - PaddingSize;

    Vector2 PaddingSize => new(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);

    /// <summary>Arranges at once; otherwise it happens at the end of the frame.</summary>
    public void Arrange()
    {
        CollectItems();
        var content = Measure();
        var size = Transform.Size;
        var wanted = new Vector2(FitsWidth ? content.X + PaddingSize.X : size.X, FitsHeight ? content.Y + PaddingSize.Y : size.Y);
        if (wanted != size)
            Transform.Size = wanted;

        // While nothing else changes, the objects may be moved about freely.
        var inputs = HashInputs();
        if (inputs == _arranged)
            return;
        _arranged = inputs;
        Place(content);
    }

    internal static void ArrangeChanged()
    {
        if (_seenChange == Screen.Changes)
            return;
        for (var i = 0; i < Active.Count; i++)
        {
            // A group inside another is arranged by it.
            if (Active[i].Object.Parent?.Get<LayoutGroup>() is not { IsActive: true })
                Active[i].Arrange();
        }
        _seenChange = Screen.Changes;
    }

    /// <summary>Gives the objects their sizes and tells how much room they need together.</summary>
    private protected abstract Vector2 Measure();

    /// <summary>Puts the objects, whose sizes stand, in their places.</summary>
    private protected abstract void Place(Vector2 content);

    private protected abstract void AddSettings(ref HashCode inputs);

    protected override void OnEnabled()
    {
        Active.Add(this);
        _arranged = 0;
        Screen.Redraw();
    }

    protected override void OnDisabled() => Active.Remove(this);

    /// <summary>The size an object would like, or has.</summary>
    private protected static Vector2 PreferredSize(Transform item)
    {
        var owner = item.Object;
        if (owner.Get<LayoutItem>() is { KeepsSize: true })
            return item.Size;
        if (owner.Get<LayoutGroup>() is { IsActive: true } group)
        {
            group.Arrange();
            return item.Size;
        }
        return owner.Get<IPreferredSize>()?.PreferredSize ?? item.Size;
    }

    private protected static void Resize(Transform item, Vector2 size)
    {
        if (Vector2.DistanceSquared(item.Size, size) > 0.0001f)
            item.Size = size;
    }

    /// <summary>Places an object's upper left corner, measured from the group's, with y down.</summary>
    private protected static void Put(Transform item, Vector2 corner)
    {
        var size = item.Size;
        var pivot = new Vector2(item.Pivot.X, 1 - item.Pivot.Y);
        var place = corner + size * pivot;
        item.Pin(Vector2.UnitY, place with { Y = -place.Y }, size);
    }

    void CollectItems()
    {
        _items.Clear();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Active && children[i].Get<LayoutItem>() is not { IsIgnored: true })
                _items.Add(children[i].Transform);
        }
    }

    int HashInputs()
    {
        var inputs = new HashCode();
        inputs.Add(Transform.Size);
        inputs.Add(Padding);
        inputs.Add(Align);
        AddSettings(ref inputs);
        for (var i = 0; i < _items.Count; i++)
        {
            inputs.Add(_items[i]);
            inputs.Add(_items[i].Size);
        }
        return inputs.ToHashCode();
    }
}
