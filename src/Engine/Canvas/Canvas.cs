using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>A surface for graphics. At the top of a scene it covers the screen; nested, it may set its own drawing order.</summary>
public sealed class Canvas : Component
{
    static readonly List<Canvas> Active = [];
    static int _created;

    readonly int _age = _created++;
    int _layer;
    int _order;
    bool _hasOwnOrder = true;
    bool _standsInWorld;
    Vector2 _reference = Screen.Reference;

    /// <summary>All canvases of a higher layer are drawn above those of the lower ones.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            _layer = value;
            Sort();
        }
    }

    /// <summary>Within a layer, canvases with a higher order are drawn above the others; of equal ones the younger.</summary>
    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            Sort();
        }
    }

    /// <summary>Whether a nested canvas is drawn at its own order, or simply among its neighbours.</summary>
    public bool HasOwnOrder
    {
        get => _hasOwnOrder;
        set
        {
            _hasOwnOrder = value;
            Sort();
        }
    }

    /// <summary>The screen size that the layout is drawn for; it always fits whole into the window.</summary>
    public Vector2 Reference
    {
        get => _reference;
        set
        {
            _reference = value;
            FitScreen();
        }
    }

    /// <summary>A canvas in the world keeps its own place and size and is seen through its camera.</summary>
    public bool StandsInWorld
    {
        get => _standsInWorld;
        set
        {
            _standsInWorld = value;
            FitScreen();
        }
    }

    public Camera? Camera { get; set; }

    /// <summary>Whether the pointer can meet anything on this canvas.</summary>
    public bool IsHittable { get; set; } = true;

    /// <summary>The canvases that show something now, lowest first.</summary>
    internal static List<Canvas> InOrder => Active;

    /// <summary>Whether it is drawn by itself and not among its neighbours.</summary>
    internal bool IsApart => _hasOwnOrder || !IsNested;

    internal Camera? Eye => _standsInWorld ? Camera : null;

    bool IsNested => Object.Parent?.GetInParents<Canvas>() != null;

    protected override void OnEnabled()
    {
        Screen.Resized += FitScreen;
        FitScreen();
        Sort();
    }

    protected override void OnDisabled()
    {
        Active.Remove(this);
        Screen.Resized -= FitScreen;
        Screen.Redraw();
    }

    void Sort()
    {
        Active.Remove(this);
        Screen.Redraw();
        if (!IsRunning || !IsApart)
            return;
        var index = Active.FindLastIndex(IsBelow) + 1;
        Active.Insert(index, this);
    }

    bool IsBelow(Canvas other) => (other._layer, other._order, other._age).CompareTo((_layer, _order, _age)) < 0;

    void FitScreen()
    {
        if (!IsRunning || _standsInWorld || IsNested)
            return;
        var pixels = (Vector2)Screen.Pixels;
        var scale = MathF.Min(pixels.X / _reference.X, pixels.Y / _reference.Y);
        Transform.Pivot = new Vector2(0.5f);
        Transform.Size = pixels / scale;
        Transform.Scale = new Vector3(scale / Screen.Scale, scale / Screen.Scale, 1);
        Transform.Position = Vector3.Zero;
    }
}
